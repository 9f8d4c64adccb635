using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>
/// Knows when a Wayland desktop shows nothing of the window. SDL hears of it only where the desktop draws the title bar, which GNOME
/// doesn't; but every desktop says when it is time for the next picture, and stays silent while nobody would see it.
/// </summary>
static unsafe partial class WaylandSight
{
    const string Library = "libwayland-client.so.0";
    const uint TellNextFrame = 3;
    const uint Commit = 6;

    /// <summary>Seconds between two questions.</summary>
    const double Pause = 1;

    /// <summary>Seconds. A busy desktop may take its time.</summary>
    const double Patience = 2;

    static readonly nint* Listener = Listen();
    static double _askedAt;
    static bool _isAsked;

    /// <summary>Whether the window is out of sight. With the keys it is only where no screen shows it, and never while somebody plays.</summary>
    public static bool IsLost(SDL_Window* window)
    {
        if (App.HasFocus && Input.IdleTime < Patience)
            return _isAsked = false;
        var now = Pacer.Moment();
        if (!_isAsked && now - _askedAt > Pause)
        {
            _askedAt = now;
            Ask(SDL_GetPointerProperty(SDL_GetWindowProperties(window), "SDL.window.wayland.surface", 0));
        }
        return _isAsked && now - _askedAt > Patience;
    }

    /// <summary>The window closes: whoever starts anew must not wait for an answer that it was still owed.</summary>
    public static void Forget() => _isAsked = false;

    static void Ask(nint surface)
    {
        if (surface == 0)
            return;
        _isAsked = true;
        nint answer = 0;
        var kind = NativeLibrary.GetExport(NativeLibrary.Load(Library), "wl_callback_interface");
        AddListener(Create(surface, TellNextFrame, &answer, kind), Listener, 0);
        Send(surface, Commit, null);
    }

    static nint* Listen()
    {
        var listener = (nint*)NativeMemory.Alloc((nuint)sizeof(nint));
        *listener = (nint)(delegate* unmanaged[Cdecl]<nint, nint, uint, void>)&OnAnswered;
        return listener;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void OnAnswered(nint data, nint answer, uint time)
    {
        _isAsked = false;
        Destroy(answer);
    }

    [LibraryImport(Library, EntryPoint = "wl_proxy_marshal_array_constructor")]
    private static partial nint Create(nint proxy, uint request, nint* values, nint kind);

    [LibraryImport(Library, EntryPoint = "wl_proxy_marshal_array")]
    private static partial void Send(nint proxy, uint request, nint* values);

    [LibraryImport(Library, EntryPoint = "wl_proxy_add_listener")]
    private static partial int AddListener(nint proxy, nint* listener, nint data);

    [LibraryImport(Library, EntryPoint = "wl_proxy_destroy")]
    private static partial void Destroy(nint proxy);
}
