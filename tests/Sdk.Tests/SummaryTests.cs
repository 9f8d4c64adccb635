/*
 * Plays short sessions on a headless program and reads back what was written to its report logs
 * and preferences. The tests set progress, add revenue and let simulated time pass, then compare
 * whole report lines, so the order and format of the fields matter. Cover and Away supply the two
 * kinds of interruption: an ad over the running game, and an absence during which the clock jumps.
 * The last test needs no program and checks the comparison tables for versions and times.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Monetization;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>What is told of whole sessions, of the first start and of levels on the way.</summary>
public sealed class SummaryTests
{
    [Fact]
    public void A_session_is_summed_up_when_the_next_one_begins()
    {
        using var run = new ProgramRun();
        Scenes.Load("Second");
        run.Host.Run(3);
        UserData.SetProgress(4);
        // Both ad calls pass 5, yet the summary expects value=0.005, the same as for a single
        // Inter call of 5 in the test of the night. The RewardedInter amount therefore does not
        // enter value.
        RevenueTracker.AddAdRevenue(5, AdType.Inter);
        RevenueTracker.AddAdRevenue(5, AdType.RewardedInter);
        RevenueTracker.AddIAPRevenue(4.5f);
        // The 300 seconds are reported as rewarded_dur=180, so long rewarded videos are cut off,
        // while the 30 seconds of the interstitial are reported in full.
        Cover(run, PauseReason.RewardedVideo, 300);
        Cover(run, PauseReason.Interstitial, 30);
        // The two ways to report a level add up: 60.5 + 30 gives level_dur=90.5.
        Analytics.LogLevelEndEvent("Normal", 4, success: true, duration: 60.5f);
        Analytics.LogCommonEvent(new LevelAdvancedEvent(LevelMode.Normal, 5, 30, success: true));
        run.Host.Run(1);
        // This one slow frame is the whole of spike=1 and unstable_dur=0.25. The far longer frames
        // made by Cover are not counted, because they pass during a pause.
        run.Host.Frame(0.25);
        run.Host.Run(3);
        run.Host.Close();
        run.Restart();
        Scenes.Load("Second");
        run.Host.Run(2);

        // Two absences enclose six seconds of play. The second summary expects a duration starting
        // with 5 or 6, which fits this stretch and not the two seconds before the first absence.
        Away(run, hours: 2);
        run.Host.Run(6);
        Away(run, hours: 2);
        run.Host.Run(1);

        var summaries = Reports.Of(run, "analytics.log", "event Session_Summary");
        Assert.Matches("^event Session_Summary value=0.005 value_iap=4.5 currency=USD dur=[0-9.]+ f_lvl=0 l_lvl=4 uday=1 inter_dur=30[0-9.]* rewarded_dur=180 level_dur=90.5 fps=5[0-9.]+ spike=1 unstable_dur=0.25$", summaries[0]);
        Assert.Matches("^event Session_Summary value=0 value_iap=0 currency=USD dur=[56][0-9.]* f_lvl=4 l_lvl=4 uday=1 inter_dur=0 rewarded_dur=0 level_dur=0 fps=(60|59.99[0-9]*) spike=0 unstable_dur=0$", summaries[1]);
        // The attribution log gets one event although there are several sessions: a session
        // without revenue leaves nothing there.
        Assert.Equal(["event Session_Summary af_revenue=0.005 af_currency=USD"], Reports.Of(run, "attribution.log", "event"));
    }

    [Theory]
    [InlineData("minimised")]
    [InlineData("behind another window")]
    [InlineData("asleep")]
    public void A_new_day_is_told_apart_wherever_the_window_spent_the_night(string night)
    {
        using var run = new ProgramRun();
        Scenes.Load("Second");
        Play(revenue: 5);
        // For "asleep" neither call changes anything, so the jump of the clock is the only sign of
        // the night. The 25 hours are more than a day, so the date changes whatever the hour of
        // the start.
        run.Host.Pause(night == "minimised");
        run.Host.Focus(night != "behind another window");
        run.Host.Skip(TimeSpan.FromHours(25));
        run.Host.Pause(false);
        run.Host.Focus(true);
        Play(revenue: 7);
        run.Host.Close();

        // Each day has its own entry, 5 as 0.005 and 7 as 0.007. Had the night gone unnoticed,
        // both amounts would belong to one day.
        Assert.Equal("[0.005,0.007]", Preferences.GetText("QZL.UserClass.Revenue"));
        Assert.Equal("0,0", Preferences.GetText("QZL.MissedInterstitialData"));
        Assert.Matches("value=0.005 .* fps=(60|59.99[0-9]*) ", Assert.Single(Reports.Of(run, "analytics.log", "event Session_Summary")));

        void Play(float revenue)
        {
            run.Host.Tap(Vector2.Zero);
            run.Host.Run(3);
            RevenueTracker.AddAdRevenue(revenue, AdType.Inter);
        }
    }

    [Fact]
    public void The_first_purchase_is_told_to_everybody_once()
    {
        using var run = new ProgramRun(beforeStart: static () => QuasselData.Instance.SKAdNetworkIAPRevenueThreshold = 0.99f);
        run.Host.Frames(10);
        // Ad revenue comes first and the purchase, which exactly meets the threshold, is made
        // twice; the three calls together must leave one event in each log.
        RevenueTracker.AddAdRevenue(2000, AdType.Inter);
        RevenueTracker.AddIAPRevenue(0.99f);
        RevenueTracker.AddIAPRevenue(0.99f);

        foreach (var report in (string[])["analytics.log", "attribution.log", "social.log"])
            Assert.Single(Reports.Of(run, report, "event first_iap_completed"));
    }

    [Fact]
    public void Signs_of_value_add_up_to_one_number_for_networks_that_take_no_more()
    {
        using var run = new ProgramRun(beforeStart: static () =>
        {
            var settings = QuasselData.Instance;
            (settings.IsSKANActive, settings.SKAdNetworkProgressThreshold, settings.SKAdNetworkRevenueLevels) = (true, 5, [0.1f, 0.5f]);
        });
        FastConversionTracker.InitProgressTracking();
        FastConversionTracker.InitTotalRevenueTracking();
        var values = "";
        foreach (var step in (Action[])
        [
            static () => UserData.SetProgress(4), static () => UserData.SetProgress(5), static () => UserData.SetProgress(6),
            static () => RevenueTracker.AddAdRevenue(100, AdType.Inter), static () => RevenueTracker.AddAdRevenue(500, AdType.Inter),
            static () => RevenueTracker.AddAdRevenue(500, AdType.Inter),
        ])
        {
            // The stored value is read after each step and adds one digit. Progress 4 gives 0, and
            // 5 and 6 give 1. Revenue of 100 leaves it at 1, the first 500 raises it to 9, and the
            // next 500 changes nothing.
            step();
            values += Preferences.GetInt("QZL.SKAdConversionValue");
        }

        Assert.Equal("011199", values);
    }

    [Fact]
    public void Levels_on_a_list_bring_a_report_of_the_room_that_the_program_takes()
    {
        using var run = new ProgramRun();
        QuasselData.Instance.ProgressiveReportLevels = [5, 20];
        run.Host.Frames(10);
        // The expected line wants player_prefs_bytes to begin with a digit other than 0, so the
        // preferences are written out before the report is made.
        Preferences.Save();
        // Of these levels only 5 is on the list, hence a single report with progress=5; passing to
        // 6 must not repeat it.
        foreach (var level in (int[])[4, 5, 6])
            UserData.SetProgress(level);

        Assert.Matches(
            "^event progressive_report player_prefs_bytes=[1-9].* app_bytes=[1-9].* watched_inter_ratio=1 active_day_count=1 .* progress=5 .* no_internet_ratio=0$",
            Assert.Single(Reports.Of(run, "analytics.log", "event progressive_report")));
    }

    [Fact]
    public void The_first_start_tells_how_the_display_is_set()
    {
        using var run = new ProgramRun();
        run.Host.Frames(10);
        Away(run, hours: 1);

        Assert.Equal(["event visual_prefs darkMode=off fontSize=0 displaySize=0"], Reports.Of(run, "analytics.log", "event visual_prefs"));
    }

    [Theory]
    [InlineData("<", "true,false,false")]
    [InlineData("<=", "true,true,false")]
    [InlineData(">", "false,false,true")]
    [InlineData(">=", "false,true,true")]
    [InlineData("==", "false,true,false")]
    [InlineData("!=", "true,false,true")]
    [InlineData("=", null)]
    public void Conditions_compare_versions_and_times(string sign, string? answers)
    {
        // Version gives Build as -1 when it is left out, so 1.2 sorts before 1.2.0, and 1.10 comes
        // last because parts compare as numbers. The days below become 2-1+2=3, 2+0+2=4 and
        // 10-1+2=11, the same order, so one row of answers serves both tables.
        Version[] versions = [new(1, 2), new(1, 2, 0), new(1, 10)];
        var times = versions.Select(static version => new DateTime(2026, 1, version.Minor + version.Build + 2)).ToArray();

        Assert.Equal(answers, Answers(BaseTestConfig.VersionComparisonFunctions.GetValueOrDefault(sign), versions));
        Assert.Equal(answers, Answers(BaseTestConfig.DateTimeComparisonFunctions.GetValueOrDefault(sign), times));

        // Every value is compared with the middle one as the right-hand side. A sign that has no
        // entry, such as "=", yields null instead of a list.
        static string? Answers<T>(Func<T, T, bool>? compare, T[] values) =>
            compare == null ? null : string.Join(',', values.Select(value => compare(value, values[1]) ? "true" : "false"));
    }

    static void Cover(HeadlessProgram run, PauseReason reason, double seconds)
    {
        AppPauseTracker.NotifyPause(reason);
        // The whole ad passes as one frame between pause and resume, so its length is exactly the
        // given seconds.
        run.Host.Frame(seconds);
        AppPauseTracker.NotifyResume(reason);
        run.Host.Frames(2);
    }

    static void Away(HeadlessProgram run, double hours)
    {
        run.Host.Pause(true);
        run.Host.Skip(TimeSpan.FromHours(hours));
        run.Host.Pause(false);
        run.Host.Frames(2);
    }
}
