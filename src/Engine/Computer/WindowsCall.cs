using System;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>Brings back a minimised window of a Windows desktop. SDL leaves one minimised that has filled the screen.</summary>
static unsafe partial class WindowsCall
{
    const int Restore = 9;

    /// <summary>False where the desktop is another one.</summary>
    public static bool TryRestore(SDL_Window* window)
    {
        var handle = SDL_GetPointerProperty(SDL_GetWindowProperties(window), "SDL.window.win32.hwnd", 0);
        if (handle == 0)
            return false;
        ShowWindow(handle, Restore);
        return true;
    }

    [LibraryImport("user32.dll")]
    private static partial int ShowWindow(IntPtr window, int command);
}
