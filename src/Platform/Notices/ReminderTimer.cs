using System;
using System.Collections.Generic;
using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Text;
using System.Text.Json;
using Tervin.Engine;

namespace Tervin.Platform.Notices;

/// <summary>
/// Leaves reminders with the user's systemd for the time in which the program is closed: a timer that starts it with
/// <see cref="Option"/>, just to show what is due.
/// </summary>
public static class ReminderTimer
{
    public const string Option = "--remind";

    /// <summary>Starts the program for a reminder that was clicked; its intent follows.</summary>
    public const string ClickedOption = "--reminded";

    const string Unit = "velk-reminders";
    const string PlanName = "reminders";

    public static bool IsSupported => OperatingSystem.IsLinux() && DataFolder.IsOwn && Directory.Exists("/run/systemd/system");

    static string Config => Folder("XDG_CONFIG_HOME", ".config", "systemd/user");

    static string TimerFile => Path.Combine(Config, Unit + ".timer");

    static string ServiceFile => Path.Combine(Config, Unit + ".service");

    static string Link => Path.Combine(Config, "timers.target.wants", Unit + ".timer");

    /// <summary>Without it, a login would make up for nothing that was missed.</summary>
    static string Stamp => Path.Combine(Folder("XDG_DATA_HOME", ".local/share", "systemd/timers"), $"stamp-{Unit}.timer");

    static string PlanFile => Path.Combine(DataFolder.Path, PlanName);

    /// <summary>Writes the plan. The computer may be shutting down: what counts is on the disk before anybody is told.</summary>
    internal static void Leave(IEnumerable<Notice> notices)
    {
        var now = Clock.Now;
        var plan = notices.Select(notice => notice.NextAfter(now) is { } next ? notice with { FireTime = next } : null).OfType<Notice>().OrderBy(static notice => notice.FireTime).ToList();
        if (plan.Count == 0)
            return;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Link)!);
            Directory.CreateDirectory(Path.GetDirectoryName(Stamp)!);
            File.WriteAllText(PlanFile, JsonSerializer.Serialize(plan.Select(static notice => new Entry(notice.Title, notice.Text, notice.FireTime, notice.Intent))));
            File.WriteAllText(ServiceFile, Service(OwnProgram.Command));
            File.WriteAllText(TimerFile, Timer(plan.Select(static notice => notice.FireTime)));
            File.Delete(Link);
            File.CreateSymbolicLink(Link, TimerFile);
            File.WriteAllText(Stamp, "");
            Tell("enable", "--now", Unit + ".timer");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ConsoleLog.Warning($"Nobody can remind while the program is closed: {exception.Message}");
        }
    }

    /// <summary>Removes the timer and all that belongs to it, and withdraws what still lies on the desktop.</summary>
    internal static void TakeBack()
    {
        if (!File.Exists(TimerFile) && !File.Exists(PlanFile))
            return;
        try
        {
            foreach (var file in new[] { Link, TimerFile, ServiceFile, Stamp, PlanFile })
                File.Delete(file);
            // Ends the helper that waits for a click, and with it its notice.
            Tell("stop", Unit + ".timer", Unit + ".service");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            ConsoleLog.Warning($"The reminders' timer cannot be removed: {exception.Message}");
        }
    }

    /// <summary>What the timer starts: shows what is due, after a long absence only the latest, and opens the program for who clicks it.</summary>
    /// <param name="program">The program's name.</param>
    public static void Remind(string program)
    {
        var file = Path.Combine(DataFolder.Usual(program), PlanName);
        if (!File.Exists(file) || JsonSerializer.Deserialize<List<Entry>>(File.ReadAllText(file)) is not { } plan)
            return;
        var due = plan.FindLast(entry => entry.At <= DateTime.Now);
        plan.RemoveAll(entry => entry.At <= DateTime.Now);
        File.WriteAllText(file, JsonSerializer.Serialize(plan));
        if (due == null || !LinuxNotice.Show(due.Title, due.Text).Result)
            return;
        using var started = Process.Start(new ProcessStartInfo(OwnProgram.Command[0], [.. OwnProgram.Command[1..], ClickedOption, due.Intent]));
    }

    public static string Timer(IEnumerable<DateTime> times)
    {
        var text = new StringBuilder("[Unit]\nDescription=Reminders of Velk\n\n[Timer]\nPersistent=true\nAccuracySec=1s\n");
        foreach (var time in times)
            text.Append(CultureInfo.InvariantCulture, $"OnCalendar={time:yyyy-MM-dd HH:mm:ss}\n");
        return text.Append("\n[Install]\nWantedBy=timers.target\n").ToString();
    }

    // A program that was deleted must not fail every morning, and one that a click has opened outlives the service.
    public static string Service(string[] command) =>
        $"[Unit]\nDescription=Reminders of Velk\nConditionPathExists={Escape(command[^1])}\n\n"
        + $"[Service]\nType=exec\nKillMode=process\nExecStart={string.Join(' ', command.Select(Quote))} {Option}\n";

    // A per cent sign and a dollar mean something there.
    static string Escape(string text) => text.Replace("%", "%%");

    static string Quote(string text) => $"\"{Escape(text).Replace("\\", "\\\\").Replace("\"", "\\\"").Replace("$", "$$")}\"";

    static string Folder(string variable, string usual, string rest) => Path.Combine(
        Environment.GetEnvironmentVariable(variable) is { Length: > 0 } chosen ? chosen : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), usual), rest);

    // Nobody waits for it: it takes a fifth of a second, and without it the plan holds from the next login on.
    static void Tell(params string[] arguments)
    {
        try
        {
            using var told = Process.Start(new ProcessStartInfo("systemctl", ["--user", "--quiet", .. arguments]) { RedirectStandardError = true });
        }
        catch (Win32Exception)
        {
        }
    }

    sealed record Entry(string Title, string Text, DateTime At, string Intent);
}
