using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>
/// Calls a window of an X11 desktop to the front, from wherever it is. SDL waits there for a minimised window to appear, and on another
/// workspace that never happens.
/// </summary>
static unsafe partial class X11Call
{
    const string Library = "libX11.so.6";
    const int ClientMessage = 33;

    /// <summary>Both kinds of listeners that a window manager can be.</summary>
    const nint WindowManager = 1 << 19 | 1 << 20;

    /// <summary>On the player's behalf: a program's own wish might only make its entry in the taskbar blink.</summary>
    const nint ByPlayer = 2;

    /// <summary>False where the desktop is another one.</summary>
    public static bool TryReach(SDL_Window* window)
    {
        var properties = SDL_GetWindowProperties(window);
        var display = SDL_GetPointerProperty(properties, "SDL.window.x11.display", 0);
        if (display == 0)
            return false;
        var message = new Message
        {
            Type = ClientMessage,
            Window = (nint)SDL_GetNumberProperty(properties, "SDL.window.x11.window", 0),
            Kind = XInternAtom(display, "_NET_ACTIVE_WINDOW", onlyIfExists: 0),
            Format = 32,
            Source = ByPlayer,
        };
        XSendEvent(display, XDefaultRootWindow(display), propagate: 0, WindowManager, &message);
        XFlush(display);
        return true;
    }

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport(Library)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(Library)]
    private static partial int XSendEvent(nint display, nint window, int propagate, nint listeners, Message* message);

    [LibraryImport(Library)]
    private static partial int XFlush(nint display);

    /// <summary>In the order in which the desktop reads it; it takes any event to be as long as the longest.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    struct Message
    {
        public int Type;
        public nint Serial;
        public int IsSent;
        public nint Display;
        public nint Window;
        public nint Kind;
        public int Format;
        public nint Source;
    }
}
