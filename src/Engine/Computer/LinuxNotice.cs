using System;
using System.ComponentModel;
using System.Diagnostics;
using System.Threading.Tasks;

namespace Tervin.Engine;

/// <summary>A notice of the Linux desktop.</summary>
public static class LinuxNotice
{
    /// <summary>What the desktop calls a click on the notice itself.</summary>
    const string Click = "default";

    /// <summary>Shows a notice. The task ends when it has gone, with whether it was clicked.</summary>
    public static Task<bool> Show(string title, string text, Action? clicked = null) => Task.Run(async () =>
    {
        // The text is markup there, the title is not.
        text = text.Replace("&", "&amp;").Replace("<", "&lt;");
        // Older desktops know no clicks and refuse to be asked for one.
        var answer = await Send("--app-name", App.Name, "--icon", "velk", "--action", $"{Click}={App.Name}", "--", title, text).ConfigureAwait(false)
            ?? await Send("--app-name", App.Name, "--", title, text).ConfigureAwait(false);
        if (answer is null)
            ConsoleLog.Write($"{title}: {text}");
        if (answer?.Trim() != Click)
            return false;
        clicked?.Invoke();
        return true;
    });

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
}
