using System;
using System.Collections.Generic;
using System.ComponentModel;
using System.Diagnostics;
using System.IO;
using System.Runtime.InteropServices;
using System.Threading.Tasks;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>A notice of the Linux desktop.</summary>
public static partial class LinuxNotice
{
    /// <summary>What the desktop calls a click on the notice itself.</summary>
    const string Click = "default";

    static readonly Dictionary<uint, Action?> Shown = [];

    /// <summary>Shows a notice of a program that has no window. The task ends when it has gone, with whether it was clicked.</summary>
    public static Task<bool> Show(string title, string text) => Task.Run(async () =>
    {
        text = Escape(text);
        // Older desktops know no clicks and refuse to be asked for one.
        var answer = await Send("--app-name", App.Name, "--icon", "velk", "--action", $"{Click}={App.Name}", "--", title, text).ConfigureAwait(false)
            ?? await Send("--app-name", App.Name, "--", title, text).ConfigureAwait(false);
        if (answer is null)
            ConsoleLog.Write($"{title}: {text}");
        return answer?.Trim() == Click;
    });

    /// <summary>Shows a notice by way of SDL: when it is clicked, SDL has the right to bring the window to the front.</summary>
    internal static void Show(string title, string text, Action? clicked)
    {
        SDL_SetStringProperty(SDL_GetGlobalProperties(), "SDL.notification.header_icon", Path.Combine(Resources.Folder, ProgramIcon.PathOf(64)));
        var notice = SDL_ShowNotification(title, Escape(text), 0, 0, 0);
        if (notice == 0)
            ConsoleLog.Write($"{title}: {text}");
        else
            Shown[notice] = clicked;
    }

    internal static void TakeBack()
    {
        foreach (var notice in Shown.Keys)
            SDL_RemoveNotification(notice);
        Shown.Clear();
    }

    internal static void OnClicked(in SDL_NotificationEvent click)
    {
        // Some desktops leave it there.
        SDL_RemoveNotification(click.which);
        if (Shown.Remove(click.which, out var clicked))
            clicked?.Invoke();
    }

    // The text is markup there, the title is not.
    static string Escape(string text) => text.Replace("&", "&amp;").Replace("<", "&lt;");

    // Arguments are handed over one by one, never as a command line, so that a text stays a text.
    static async Task<string?> Send(params string[] arguments)
    {
        try
        {
            using var sender = Process.Start(new ProcessStartInfo("notify-send", arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
            var answer = await sender.StandardOutput.ReadToEndAsync().ConfigureAwait(false);
            await sender.WaitForExitAsync().ConfigureAwait(false);
            return sender.ExitCode == 0 ? answer : null;
        }
        catch (Win32Exception)
        {
            return null;
        }
    }

    // The package that brings SDL does not know it yet.
    [LibraryImport("SDL3", StringMarshalling = StringMarshalling.Utf8)]
    private static partial uint SDL_ShowNotification(string title, string text, nint picture, nint buttons, int buttonCount);

    [LibraryImport("SDL3")]
    [return: MarshalAs(UnmanagedType.U1)]
    private static partial bool SDL_RemoveNotification(uint notice);
}
