using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Threading;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>
/// Knows when the Wayland desktop has ended, as after a log-out. SDL then asks the program to end, but where it waits for the desktop
/// at that moment, it may wait for ever.
/// </summary>
static unsafe partial class LostDesktop
{
    const short HungUp = 0x10;

    /// <summary>Milliseconds between two looks.</summary>
    const int Pause = 5000;

    /// <summary>So many looks in a row leave an ordinary end all the time that it may take.</summary>
    const int Patience = 4;

    static readonly Timer Watch = new(static _ => Look());
    static int _connection = -1;
    static int _looks;

    /// <summary>Whether the window can never be shown again. A desktop that is only slow is still there.</summary>
    public static bool IsGone
    {
        get
        {
            var connection = new Connection { File = _connection };
            return _connection >= 0 && Poll(&connection, 1, 0) > 0 && (connection.State & HungUp) != 0;
        }
    }

    public static void Begin()
    {
        var display = SDL_GetPointerProperty(SDL_GetGlobalProperties(), "SDL.video.wayland.wl_display", 0);
        if (display == 0)
            return;
        (_connection, _looks) = (GetFile(display), 0);
        Watch.Change(Pause, Pause);
    }

    public static void End()
    {
        Watch.Change(Timeout.Infinite, Timeout.Infinite);
        _connection = -1;
    }

    static void Look()
    {
        _looks = IsGone ? _looks + 1 : 0;
        if (_looks >= Patience)
            Process.GetCurrentProcess().Kill();
    }

    [LibraryImport("libwayland-client.so.0", EntryPoint = "wl_display_get_fd")]
    private static partial int GetFile(nint display);

    [LibraryImport("libc", EntryPoint = "poll")]
    private static partial int Poll(Connection* connections, nuint count, int milliseconds);

    [StructLayout(LayoutKind.Sequential)]
    struct Connection
    {
        public int File;
        public short Asked;
        public short State;
    }
}
