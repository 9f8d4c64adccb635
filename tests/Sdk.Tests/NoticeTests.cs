/*
 * Checks reminders and messages: when a planned reminder appears, what opens or removes it, how
 * permission is asked for, what is written for the system's timer, and how push messages and their
 * token reach listeners. Most tests plan a reminder a minute or two ahead, set whether the window
 * is paused or focused, and let the time run past it. The host's Services then show which notices
 * lie on the desktop.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Platform.Dialogs;
using Tervin.Platform.Notices;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class NoticeTests
{
    static readonly DateTime Noon = new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void A_reminder_comes_to_whoever_is_away_and_only_a_click_opens_it()
    {
        using var run = new ProgramRun(now: Noon);
        var opened = 0;
        NotificationManager.AddIntentListener("saying", () => opened++, overrideExisting: false);
        var time = Clock.Now.AddMinutes(1);
        NotificationManager.CreateSingleNotification("A", "played on", time, "saying");
        NotificationManager.CreateSingleNotification("A", "away", time.AddMinutes(1), "saying");
        var cancelled = NotificationManager.CreateSingleNotification("A", "cancelled", time.AddMinutes(1), "saying");
        NotificationManager.CancelNotification(cancelled);
        // The first reminder falls due after 60 seconds, while the player is still there, and is
        // not shown. The second is due after 120, when the window has lost its focus.
        run.Host.Run(70);
        run.Host.Focus(false);
        run.Host.Run(60);
        Assert.Equal(["A: away"], run.Host.Services.LyingNotices);

        // Some desktops bring the window to the front before they tell of the click.
        run.Host.Focus(true);
        // Coming back must not open anything, and the notice must still take a click this short
        // time later.
        run.Host.Run(0.1);
        Assert.Equal(0, opened);
        run.Host.Services.ClickNotice!();
        run.Host.Run(0.1);
        Assert.Equal((1, 1), (opened, run.Host.Services.Raisings));
        // Whoever listens a moment later hears of it, too.
        NotificationManager.AddIntentListener("saying", () => opened += 10, overrideExisting: false);
        // The new listener gets the kept intent at once and adds 10. The first one is not called
        // again, or the sum would be 12.
        Assert.Equal(11, opened);
    }

    [Theory]
    [InlineData("comes back to a window that was put aside")]
    [InlineData("comes back to a window that stood behind others")]
    [InlineData("closes the program")]
    public void A_reminder_leaves_the_desktop_once_the_player(string does)
    {
        using var run = new ProgramRun(now: Noon);
        NotificationManager.CreateSingleNotification("A", "B", Clock.Now.AddMinutes(1), "x");
        var isAside = does.Contains("aside");
        // In the first case the window is paused but keeps its focus; in the other two it is not
        // paused but has lost it. Either is enough for the reminder to appear.
        run.Host.Pause(isAside);
        run.Host.Focus(isAside);
        run.Host.Run(70);
        Assert.Single(run.Host.Services.LyingNotices);

        if (does.StartsWith("closes"))
            run.Host.Close();
        run.Host.Pause(false);
        run.Host.Focus(true);
        // The notice is not removed at the very moment of the return, so the test gives it two
        // seconds.
        run.Host.Run(2);
        Assert.Empty(run.Host.Services.LyingNotices);
    }

    [Theory]
    [InlineData(true, NotificationStatus.Accepted, 1)]
    [InlineData(false, NotificationStatus.Declined, 0)]
    public void The_player_is_asked_once_where_reminders_outlive_the_program(bool answer, NotificationStatus expected, int notices)
    {
        using var run = new ProgramRun(now: Noon);
        Assert.Equal(NotificationStatus.Accepted, NotificationManager.GetPermissionStatus());
        // Permission counts as given until reminders can outlive the program; from here on it is
        // undetermined until the player answers.
        NoticeCenter.LeavesPlan = true;
        var screen = new Screen();
        SystemDialog.Screen = screen;
        // The order of the answers matters: yes is 0 and no is 1, as the test presses them below.
        NoticeCenter.Question = answered => new("", "", [new("yes", () => answered(true)), new("no", () => answered(false))], Field: null, CanBeLeft: true);
        NotificationManager.RequestPermission(callback: null, openSettingsIfDeclined: false);
        run.Host.Run(1);
        Assert.Equal(NotificationStatus.Undetermined, NotificationManager.GetPermissionStatus());
        screen.Dialog!.Answers[answer ? 0 : 1].Press();
        run.Host.Run(1);
        Assert.Equal(expected, NotificationManager.GetPermissionStatus());

        NotificationManager.CreateSingleNotification("A", "B", Clock.Now.AddMinutes(1), "x");
        run.Host.Pause(true);
        run.Host.Run(70);
        Assert.Equal(notices, run.Host.Services.Notices.Count);
    }

    [Fact]
    public void The_timer_starts_the_program_wherever_it_lies()
    {
        var service = ReminderTimer.Service(["/home/a b/100%/$x/Velk"]);
        // In a systemd unit a percent sign begins a specifier and is doubled in both lines. A
        // dollar sign is doubled only in ExecStart, where variables are expanded, and the quotes
        // there hold the path with its space together.
        Assert.Contains("\nConditionPathExists=/home/a b/100%%/$x/Velk\n", service);
        Assert.Contains("\nExecStart=\"/home/a b/100%%/$$x/Velk\" --remind\n", service);
        Assert.Contains("\nOnCalendar=2026-06-15 12:00:00\n", ReminderTimer.Timer([Noon]));
    }

    [Fact]
    public void The_token_for_messages_stays_and_reaches_whoever_asks_for_it()
    {
        using var run = new ProgramRun();
        var tokens = new List<string>();
        PushNotificationManager.AddTokenReceivedEventListenerPersistent(tokens.Add);
        run.Host.Run(1);
        run.Restart();
        run.Host.Run(1);
        PushNotificationManager.AddTokenReceivedEventListenerPersistent(tokens.Add);
        // Each of the two registrations hears the token once, and the restart must not bring a new
        // one.
        Assert.Equal(2, tokens.Count);
        Assert.Equal(tokens[0], tokens[1]);
        Assert.DoesNotContain(tokens[0], run.Log);

        var data = "";
        PushNotificationManager.AddNotificationListener(message => data = message["a"]);
        PushService.Deliver(new PushMessage(new Dictionary<string, string> { ["a"] = "b" }, "test", WasOpened: false));
        Assert.Equal("b", data);
    }

    /// <summary>
    /// Keeps the dialog instead of drawing it, so that the test can press its answers.
    /// </summary>
    sealed class Screen : IDialogScreen
    {
        public SystemDialog? Dialog { get; private set; }

        public void Show(SystemDialog dialog) => Dialog = dialog;

        public void TellCopied()
        {
        }

        public void TellSaved()
        {
        }
    }
}
