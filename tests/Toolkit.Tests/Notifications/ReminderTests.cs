/*
 * Checks when reminders reach a player who has left the game. The clock starts at the noon named
 * below, and the tests leave, come back and skip through hours or days. RemindersAfter moves the
 * time on and returns the notices gathered so far.
 */
using System;
using Tervin.Trellan.General.Notifications;
using Xunit;

namespace Velk.Tests.Toolkit.Notifications;

public sealed class ReminderTests : IDisposable
{
    // 15 June 2026, a Monday, at noon.
    readonly ToolkitRun _run = new();

    /// <summary>
    /// Built only for its effect: the installer sets up the reminders, which needs the run that the
    /// field has already started.
    /// </summary>
    public ReminderTests() => _ = new SceneServices(typeof(NotificationsProjectInstaller));

    public void Dispose() => _run.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_leaves_is_reminded_at_the_planned_times_and_each_time_only_once(bool isPutAside)
    {
        // Leaving twice must not plan everything twice, so the first round of reminders has to be
        // withdrawn on return.
        foreach (var isAway in new[] { true, false, true })
        {
            // Otherwise the window only stays behind others.
            if (isPutAside)
                _run.Host.Pause(isAway);
            _run.Host.Focus(!isAway);
        }
        Assert.Equal(0, RemindersAfter(TimeSpan.FromHours(8)));
        Assert.Equal(1, RemindersAfter(TimeSpan.FromHours(2)));
        Assert.Equal(5, RemindersAfter(TimeSpan.FromDays(7)));
        Assert.Equal(6, RemindersAfter(TimeSpan.FromDays(2)));
    }

    [Fact]
    public void Whoever_comes_back_in_time_hears_of_no_long_absence()
    {
        _run.Host.Pause(true);
        _run.Host.Skip(TimeSpan.FromDays(5));
        // Lets the notices of the five days arrive before the return; Clear then removes them from
        // the count.
        _run.Host.Run(2);
        _run.Host.Pause(false);
        _run.Host.Pause(true);
        _run.Host.Services.Notices.Clear();
        // Three days of reminders for each morning and evening; the eighth day counts anew.
        Assert.Equal(5, RemindersAfter(TimeSpan.FromDays(6)));
    }

    /// <summary>
    /// Returns the total since the last Clear, not the number within this span. It goes hour by
    /// hour and runs the host after each, so that notices come due one after another and not in one
    /// leap.
    /// </summary>
    int RemindersAfter(TimeSpan time)
    {
        for (var hour = 0; hour < time.TotalHours; hour++)
        {
            _run.Host.Skip(TimeSpan.FromHours(1));
            _run.Host.Run(1.1);
        }
        return _run.Host.Services.Notices.Count;
    }
}
