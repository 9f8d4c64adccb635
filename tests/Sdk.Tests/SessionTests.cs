/*
 * Checks how SessionTracker counts sessions, active days and time of play while the program is
 * paused, covered, asleep, closed or cut off. The clock belongs to the host: Start sets it, and
 * frames, Run and Skip move it on, so days pass without real waiting. All starts of a test share
 * one folder and one RecordedAnalytics, so counts carry on and Lines gathers the events of every
 * run. One Play covers a whole program from start to close, the other plays on in a running one.
 */
using System;
using System.IO;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class SessionTests : IDisposable
{
    /// <summary>
    /// This date has to be a Monday at noon, as the test of habits relies on the weekday and on 12
    /// * 60 minutes.
    /// </summary>
    static readonly DateTime Monday = new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);

    readonly string _folder = Directory.CreateTempSubdirectory("velk").FullName;
    readonly RecordedAnalytics _analytics = new();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_first_start_begins_the_first_session_and_day()
    {
        using var run = Start(Monday);

        Assert.True(SessionTracker.IsFirstOpen && SessionTracker.IsFirstSessionToday);
        Assert.Equal(["sessionCount = 1", "first_week_daily_login day=0 active_day=1"], _analytics.Lines.Take(2));
        Assert.Equal("06/15/2026 12:00:00", Preferences.GetText("QZL.FirstOpen"));
    }

    /// <summary>
    /// Exactly 1800 seconds away still belong to the same session; one more begins the next.
    /// </summary>
    [Theory]
    [InlineData(1800, 1)]
    [InlineData(1801, 2)]
    public void A_session_ends_with_half_an_hour_away(int seconds, int sessions)
    {
        using var run = Start(Monday);

        run.Host.Pause(true);
        // The return is noticed one frame later.
        run.Host.Skip(TimeSpan.FromSeconds(seconds - 1 / 60.0));
        run.Host.Pause(false);
        // This frame adds the 1/60 second that was left out of the skip, so the time away comes to
        // exactly 1800 or 1801 seconds.
        run.Host.Frames();

        Assert.Equal(sessions, SessionTracker.GetSessionCount());
        Assert.Equal(sessions == 2, SessionTracker.IsNewSession);
        Assert.False(SessionTracker.IsFirstOpen && sessions == 2);
    }

    /// <summary>
    /// Midnight does not count: 23 hours after Monday noon it is Tuesday, yet no new day has begun.
    /// After 30 days retention is still told, but the event of the first week is not.
    /// </summary>
    [Theory]
    [InlineData(23, "")]
    [InlineData(25, "retention_1,first_week_daily_login day=1 active_day=2")]
    [InlineData(24 * 30, "retention_30")]
    public void An_active_day_begins_with_the_first_session_after_each_24_hours(int hours, string events)
    {
        Play(Monday, 60);
        // The first run has told its own day, which must not mix with the events of the second.
        _analytics.Lines.Clear();

        using var run = Start(Monday.AddHours(hours));

        Assert.Equal(events, string.Join(',', _analytics.Lines.Where(line => line.StartsWith("retention") || line.StartsWith("first_week"))));
        // Within the same day the minute from the first run is still there; a new day starts from
        // zero.
        Assert.Equal(events == "", SessionTracker.DailyTimeSpent > 0);
    }

    [Theory]
    [InlineData("behind another window")]
    [InlineData("in front")]
    [InlineData("minimised")]
    [InlineData("asleep")]
    public void Each_evening_is_a_day_and_only_its_play_counts_wherever_the_window_spends_the_nights(string night)
    {
        using var run = Start(Monday);
        var days = 0;
        SessionTracker.AddNewDayListener(() => days++);

        // Twenty minutes of play and 23.8 hours of night make 24 hours and 8 minutes, so each
        // evening lies just past the end of the day before.
        for (var evening = 1; evening <= 5; evening++)
        {
            Play(run, minutes: 20);
            Assert.Equal((evening, evening), (SessionTracker.GetSessionCount(), SessionTracker.GetActiveDayCount()));

            if (night == "behind another window")
                run.Host.Focus(false);
            else if (night == "minimised")
                run.Host.Pause(true);
            // Sleep is one jump of the clock. In the other nights frames go on without a tap, and
            // that time must not count as play.
            if (night == "asleep")
                run.Host.Skip(TimeSpan.FromHours(23.8));
            else
                Pass(run, TimeSpan.FromHours(23.8));
            run.Host.Pause(false);
            run.Host.Focus(true);
        }

        // The last look at the board counts for a few minutes.
        Assert.InRange(SessionTracker.TotalTimeSpent, 5 * 20 * 60 - 60, 5 * 25 * 60);
        // The first day began with the start, before the listener was added, so five evenings tell
        // of four new days.
        Assert.Equal(4, days);
    }

    [Fact]
    public void Only_play_counts_and_an_ad_is_named_when_the_program_ended_behind_it()
    {
        using (var run = Start(Monday))
        {
            // Stops just short of 15 minutes. If the ten minutes behind the ad counted,
            // Active_Day_15 would come too early.
            Play(run, minutes: 14.99);
            AppPauseTracker.NotifyPause(PauseReason.Interstitial);
            Pass(run, TimeSpan.FromMinutes(10));
            Assert.DoesNotContain("Active_Day_15", _analytics.Lines);
            AppPauseTracker.NotifyResume(PauseReason.Interstitial);
            Play(run, minutes: 1);
            Assert.Single(_analytics.Lines, "Active_Day_15");
            // 14.99 minutes and one more are about 959 seconds, without the 600 behind the ad.
            Assert.InRange(SessionTracker.SessionLength, 955, 960);
            // No resume follows, so the program ends behind the ad and the next start names it.
            AppPauseTracker.NotifyPause(PauseReason.Interstitial);
        }

        using var next = Start(Monday.AddHours(1));

        Assert.Contains("user_force_quit screen=Interstitial", _analytics.Lines);
    }

    [Fact]
    public void Habits_weigh_the_last_ten_sessions_of_a_weekday_by_their_length()
    {
        using var run = Start(Monday);
        Assert.Equal(12 * 60, SessionTracker.GetTotalAvgSessionStartMinute());

        SessionHabits.Record(Monday, 500);
        SessionHabits.Record(Monday, 4);
        for (var i = 0; i < 9; i++)
            SessionHabits.Record(Monday.Date.AddHours(10), 10);
        // Nine sessions of weight 10 at 10:00 and one of weight 90 at 20:00 give (90 * 10 + 90 *
        // 20) / 180 = 15:00. The two at noon are older than these ten and must have dropped out,
        // or the weight of 500 would pull the result towards 12:00.
        SessionHabits.Record(Monday.Date.AddHours(20), 90);

        Assert.Equal(15 * 60, SessionTracker.GetAvgSessionStartMinute(DayOfWeek.Monday));
        Assert.Equal(0, SessionTracker.GetAvgSessionStartMinute(DayOfWeek.Tuesday));
    }

    [Fact]
    public void A_clock_that_was_years_ahead_does_not_end_the_counting()
    {
        // The clock goes nine years ahead, back, five years ahead and back again. The first open
        // follows it back to Monday, and each of the four starts still counts as a session.
        Play(Monday.AddYears(9), 1);
        Play(Monday, 1);
        Assert.Equal(Monday, SessionTracker.FirstOpen);
        Play(Monday.AddYears(5), 1);

        using var run = Start(Monday.AddDays(1));

        Assert.Equal((4, 3), (SessionTracker.GetSessionCount(), SessionTracker.GetActiveDayCount()));
    }

    [Fact]
    public void A_power_cut_takes_no_more_than_a_minute_of_play()
    {
        using var run = Start(Monday);
        Play(run, minutes: 20);
        Preferences.Save();

        run.CutPower();

        Assert.Equal(1, SessionTracker.GetSessionCount());
        // At most the last minute may be missing; the ten seconds above leave room for the frames
        // around it.
        Assert.InRange(SessionTracker.TotalTimeSpent, 19 * 60, 20 * 60 + 10);
    }

    [Fact]
    public void A_damaged_date_does_not_stop_the_counting()
    {
        Play(Monday, 1, () => Preferences.Set("QZL.AppKillDateTime", "yesterday"));

        using var run = Start(Monday.AddMinutes(1));
        run.Host.Run(3);

        // Only a minute lies between the two runs, so it is the unreadable date that makes the
        // second start a new session.
        Assert.Equal(2, SessionTracker.GetSessionCount());
        Assert.True(SessionTracker.SessionLength > 1);
    }

    /// <summary>
    /// What atTheEnd sets comes after Close, so nothing that closing stores can overwrite it.
    /// </summary>
    void Play(DateTime now, double seconds, Action? atTheEnd = null)
    {
        using var run = Start(now);
        run.Host.Run(seconds);
        run.Host.Close();
        atTheEnd?.Invoke();
    }

    // A tap now and then.
    static void Play(ProgramRun run, double minutes)
    {
        // The last round takes only what is left: 14.99 minutes are 14 whole ones and one of 0.99,
        // each with a tap at its start.
        for (; minutes > 0; minutes--)
        {
            run.Host.Tap(Vector2.Zero);
            Pass(run, TimeSpan.FromMinutes(Math.Min(minutes, 1)));
        }
    }

    // In the longest frames that count whole.
    static void Pass(ProgramRun run, TimeSpan time)
    {
        // Three frames make a second, and a part of a frame is rounded up to a whole one.
        for (var i = 0; i < time.TotalSeconds * 3; i++)
            run.Host.Frame(1 / 3.0);
    }

    ProgramRun Start(DateTime now) => new(folder: _folder, now: now, beforeStart: () => Analytics.Instance = _analytics);
}
