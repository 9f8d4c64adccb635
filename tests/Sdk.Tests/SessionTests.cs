using System;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class SessionTests : IDisposable
{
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
        run.Host.Frames();

        Assert.Equal(sessions, SessionTracker.GetSessionCount());
        Assert.Equal(sessions == 2, SessionTracker.IsNewSession);
        Assert.False(SessionTracker.IsFirstOpen && sessions == 2);
    }

    [Theory]
    [InlineData(23, "")]
    [InlineData(25, "retention_1,first_week_daily_login day=1 active_day=2")]
    [InlineData(24 * 30, "retention_30")]
    public void An_active_day_begins_with_the_first_session_after_each_24_hours(int hours, string events)
    {
        Play(Monday, 60);
        _analytics.Lines.Clear();

        using var run = Start(Monday.AddHours(hours));

        Assert.Equal(events, string.Join(',', _analytics.Lines.Where(line => line.StartsWith("retention") || line.StartsWith("first_week"))));
        Assert.Equal(events == "", SessionTracker.DailyTimeSpent > 0);
    }

    [Fact]
    public void Only_play_counts_and_an_ad_is_named_when_the_program_ended_behind_it()
    {
        using (var run = Start(Monday))
        {
            run.Host.Run(899);
            AppPauseTracker.NotifyPause(PauseReason.Interstitial);
            run.Host.Run(600);
            Assert.DoesNotContain("Active_Day_15", _analytics.Lines);
            AppPauseTracker.NotifyResume(PauseReason.Interstitial);
            run.Host.Run(60);
            Assert.Single(_analytics.Lines, "Active_Day_15");
            Assert.InRange(SessionTracker.SessionLength, 955, 960);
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
        SessionHabits.Record(Monday.Date.AddHours(20), 90);

        Assert.Equal(15 * 60, SessionTracker.GetAvgSessionStartMinute(DayOfWeek.Monday));
        Assert.Equal(0, SessionTracker.GetAvgSessionStartMinute(DayOfWeek.Tuesday));
    }

    [Fact]
    public void A_damaged_date_does_not_stop_the_counting()
    {
        Play(Monday, 1, () => Preferences.Set("QZL.AppKillDateTime", "yesterday"));

        using var run = Start(Monday.AddMinutes(1));
        run.Host.Run(3);

        Assert.Equal(2, SessionTracker.GetSessionCount());
        Assert.True(SessionTracker.SessionLength > 1);
    }

    void Play(DateTime now, double seconds, Action? atTheEnd = null)
    {
        using var run = Start(now);
        run.Host.Run(seconds);
        run.Host.Close();
        atTheEnd?.Invoke();
    }

    ProgramRun Start(DateTime now) => new(folder: _folder, now: now, beforeStart: () => Analytics.Instance = _analytics);
}
