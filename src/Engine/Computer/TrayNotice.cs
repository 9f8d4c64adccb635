/*
 * Puts an icon with a balloon beside the clock for an SDL window by passing the Windows shell a
 * filled structure, and removes it from a delayed task. Both calls to the shell name the same
 * window handle and icon number, which is how the second finds what the first added. Without a
 * Win32 handle nothing happens.
 */
using System;
using System.Runtime.InteropServices;
using System.Threading.Tasks;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>A balloon beside the clock of a Windows desktop. Its icon comes and goes with it.</summary>
static unsafe partial class TrayNotice
{
    const int Id = 1;
    const int Seconds = 10;
    const int Add = 0;
    const int Delete = 2;
    const int HasIcon = 2;
    const int HasTip = 4;
    const int HasBalloon = 16;
    const int ApplicationIcon = 32512;

    public static void Show(SDL_Window* window, string title, string text)
    {
        var handle = SDL_GetPointerProperty(SDL_GetWindowProperties(window), "SDL.window.win32.hwnd", 0);
        if (handle == 0)
            return;
        // The flags tell the shell which fields to read: 2 | 4 | 16 gives 22, for icon, tip and
        // balloon.
        var notice = new Balloon { Size = sizeof(Balloon), Window = handle, Id = Id, Flags = HasIcon | HasTip | HasBalloon, Icon = LoadIcon(0, ApplicationIcon) };
        Write(notice.Tip, 128, App.Name);
        Write(notice.Text, 256, text);
        Write(notice.Title, 64, title);
        Shell_NotifyIcon(Add, &notice);
        Task.Delay(TimeSpan.FromSeconds(Seconds)).ContinueWith(_ =>
        {
            // Built anew because the first structure lives on the stack of Show, which has
            // returned by now.
            var gone = new Balloon { Size = sizeof(Balloon), Window = handle, Id = Id };
            Shell_NotifyIcon(Delete, &gone);
        }, TaskScheduler.Default);
    }

    static void Write(char* place, int room, string text)
    {
        // Keeps one place for the closing zero, which the zeroed structure supplies: 300
        // characters in a room of 256 become 255.
        text = text.Length < room ? text : text[..(room - 1)];
        text.CopyTo(new Span<char>(place, room));
    }

    [LibraryImport("shell32.dll", EntryPoint = "Shell_NotifyIconW")]
    private static partial int Shell_NotifyIcon(int message, Balloon* notice);

    [LibraryImport("user32.dll", EntryPoint = "LoadIconW")]
    private static partial IntPtr LoadIcon(IntPtr module, IntPtr name);

    /// <summary>In the order in which the desktop reads it.</summary>
    [StructLayout(LayoutKind.Sequential)]
    struct Balloon
    {
        public int Size;
        public IntPtr Window;
        public int Id;
        public int Flags;
        public int Message;
        public IntPtr Icon;
        public fixed char Tip[128];
        public int State;
        public int StateMask;
        public fixed char Text[256];
        public int Version;
        public fixed char Title[64];
        public int InfoFlags;
        public Guid Item;
        public IntPtr BalloonIcon;
    }
}
