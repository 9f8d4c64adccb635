/*
 * Checks what the analytics calls write, keep and hold back under different remote settings. Tests
 * of the whole path start a headless program, let frames pass until the service is up, log
 * something and read analytics.log or crashes.log through Reports. Two tests put a
 * RecordedAnalytics in place of Analytics.Instance instead and compare the calls that reach it.
 * Start lays down the remote values and the defaults before the program begins, since settings
 * that came later would miss the events of the start.
 */
using System;
using System.Globalization;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.GameData.Internal;
using Tervin.Quassel.Monetization;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class AnalyticsTests
{
    [Fact]
    public void What_is_reported_before_the_service_is_up_arrives_in_order_with_the_facts_that_travel_along()
    {
        // With this setting "level" is a property, its changes are events of their own, and its
        // value goes along with events whose name begins with "level_".
        using var run = Start("""
            "QZL_user_property_configs": {"level": {"isProperty": true, "logChanges": true, "targetEvents": ["level_*"]}}
            """);
        // Logged before a frame has run, so the event has to wait. The parameter whose value is
        // null is left out when it arrives: only count and flag are expected.
        Analytics.LogEvent("early", [new("count", 3), new("nothing", null), new("flag", true)]);
        run.Host.Frames(10);

        Analytics.SetUserProperty("level", 4);
        // The same value again writes a second property line, but no second UP_changed_level
        // event, because nothing has changed.
        Analytics.SetUserProperty("level", 4);
        Analytics.SetUserProperty("unwanted", "x");
        Analytics.LogLevelEndEvent("Normal", 4, success: false, duration: 2.5f);

        // Only the last five lines are compared in order, as the start writes lines of its own
        // before them. "unwanted" has no setting and ends up with an empty value. The failed level
        // is reported with status -1 and carries UP_level=4, as level_advanced fits "level_*".
        var lines = Reports.Of(run, "analytics.log");
        Assert.Contains("event early count=3 flag=True", lines);
        Assert.Equal(
            ["event UP_changed_level value=4", "property level=4", "property level=4", "property unwanted=", "event level_advanced mode=Normal id=4 status=-1 dur=2.5 UP_level=4"],
            lines[^5..]);
    }

    [Fact]
    public void What_a_start_finds_out_early_is_newer_than_what_was_kept()
    {
        // In the defaults the sign ∫ stands between the name of a setting and its value.
        const string configs = """QZL_user_property_configs∫{"early": {"isProperty": true}, "kept": {"isProperty": true}}""";
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        foreach (var number in (int[])[1, 2])
        {
            // Both runs share one folder, so the second finds what the first has kept. "early" is
            // set before each start, so the second run must answer 2 and not the kept 1. "kept" is
            // set in the first run only, and the second can know it only from the folder.
            using var run = new ProgramRun(folder: folder, beforeStart: () =>
            {
                Resources.Register("QuasselRemoteDefaults", configs);
                Analytics.SetUserProperty("early", number);
            });
            run.Host.Frames(10);
            if (number == 1)
                Analytics.SetUserProperty("kept", 1);

            Assert.Equal(($"{number}", "1"), (Analytics.GetUserProperty("early"), Analytics.GetUserProperty("kept")));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void What_nobody_catches_is_written_down_once()
    {
        using var run = new ProgramRun();
        run.Host.Frames(10);

        // Every frame of a broken piece fails anew.
        for (var i = 0; i < 3; i++)
            Tweens.Call(0, static () => throw new NotSupportedException("why"));
        // Gives the three delayed calls time to throw. They fail with the same exception, and a
        // single line in crashes.log is expected for them.
        run.Host.Frames(2);

        Assert.Single(Reports.Of(run, "crashes.log"), static line => line.Contains("why"));
    }

    [Theory]
    [InlineData(""" "QZL_user_property_configs": {"level": {"targetEvents": null}, "coins": null} """)]
    [InlineData(""" "QZL_user_property_configs": {"level": {"targetEvents": [null]}} """)]
    [InlineData(""" "QZL_event_param_rate_test_config": {"played": {"mode": null}} """)]
    [InlineData(""" "QZL_event_param_rate_test_config": {"played": {"mode": [null, {"value": null, "rate": 0}]}} """)]
    [InlineData(""" "QZL_event_param_rate_test_config": {"played": null} """)]
    public void Gaps_in_the_remote_values_keep_no_event_from_being_sent(string values)
    {
        // Each case has null where an object, a list or an entry could be. The event must still
        // arrive with its mode unchanged, so reading the settings may neither throw nor drop it.
        using var run = Start(values);
        run.Host.Frames(10);
        Analytics.LogEvent("played", [new("mode", "Daily")]);

        Assert.Contains("event played mode=Daily", Reports.Of(run, "analytics.log"));
    }

    [Fact]
    public void The_first_start_is_reported_whatever_share_of_the_players_sends_events()
    {
        // A default rate of 0 keeps "played" out of the log, yet the device_id_hash event of the
        // first start must be there exactly once.
        using var run = Start(""" "something": 1 """, """QZL_event_sample_rate∫{"default": 0}""");
        run.Host.Frames(10);
        Analytics.LogEvent("played");

        var lines = Reports.Of(run, "analytics.log");
        Assert.Single(lines, static line => line.StartsWith("event device_id_hash id="));
        Assert.DoesNotContain(lines, static line => line.StartsWith("event played"));
    }

    [Fact]
    public void Reports_look_the_same_in_every_country()
    {
        var own = CultureInfo.CurrentCulture;
        // Thai culture counts years in the Buddhist calendar, where 2026 is 2569, and the comma
        // would turn 2.5 into 2,5. Text formatted with the current culture would therefore fail
        // the pattern below in the date or in the number.
        CultureInfo.CurrentCulture = new CultureInfo("th-TH") { NumberFormat = { NumberDecimalSeparator = "," } };
        try
        {
            using var run = new ProgramRun(now: new DateTime(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc));
            run.Host.Frames(10);
            Analytics.LogEvent("played", [new("seconds", 2.5)]);
            // The host is closed before the file is read. The test reads the file itself because
            // the time stamp matters here, and the lines from Reports come without it.
            run.Host.Close();

            Assert.Matches("2026-06-15T12:00:00.[0-9]{3}Z event played seconds=2.5\n", File.ReadAllText(Path.Combine(run.Folder, "analytics.log")));
        }
        finally
        {
            // The culture belongs to the thread and not to the run, so it is put back even when
            // the test fails. Otherwise later tests could inherit it.
            CultureInfo.CurrentCulture = own;
        }
    }

    [Fact]
    public void A_fact_that_two_patterns_attach_to_an_event_disturbs_no_log()
    {
        // "played" fits both patterns, so the level is attached twice. The logged facts must name
        // UP_level once, and the doubled key must not make the logging fail.
        using var run = new ProgramRun(isDevelopment: true, beforeStart: static () =>
            Resources.Register("QuasselRemoteDefaults", """QZL_user_property_configs∫{"level": {"targetEvents": ["played", "p*"]}}"""));
        run.Host.Frames(10);
        Analytics.SetUserProperty("level", 4);
        Analytics.LogEvent("played");

        Assert.Contains("""QUASSEL/DATA: Event is logged: played ({"UP_level":"4"})""", run.SdkLines(LogKind.Ordinary));
    }

    [Fact]
    public void Development_builds_send_nothing()
    {
        // In a development build the event shows up in the ordinary log lines, while analytics.log
        // gets no event line.
        using var run = new ProgramRun(isDevelopment: true);
        run.Host.Frames(10);
        Analytics.LogEvent("secret");

        Assert.DoesNotContain(Reports.Of(run, "analytics.log"), static line => line.StartsWith("event"));
        Assert.Contains("QUASSEL/DATA: Event is logged: secret", run.SdkLines(LogKind.Ordinary));
    }

    /// <summary>
    /// A star at the front needs at least one character, so "_Reached_5" does not fit
    /// "*_Reached_*". A pattern without a star fits nothing here, not even the same name, and
    /// "a_b_b" is refused by "*_b" although it ends that way. Whoever changes the matching changes
    /// which events are sent.
    /// </summary>
    [Theory]
    [InlineData("level_start", "level_*", true)]
    [InlineData("Rewarded_Reached_5", "*_Reached_*", true)]
    [InlineData("_Reached_5", "*_Reached_*", false)]
    [InlineData("a_b_b", "*_b", false)]
    [InlineData("level", "level", false)]
    [InlineData("anything", "*", true)]
    public void Patterns_match_names_by_their_parts(string name, string pattern, bool matches) => Assert.Equal(matches, EventRate.CheckMatch(name, pattern));

    [Theory]
    [InlineData("level_start", false)]
    [InlineData("IAP", false)]
    [InlineData("Ignored", true)]
    [InlineData("Other", true)]
    public void A_share_of_the_players_sends_an_event(string name, bool isSent)
    {
        // A rate of 0 sends nothing and 100 sends everything, which keeps chance out of the test.
        // "IAP" fits its own entry and "I*", and its own 0 must win; "Ignored" falls under "I*",
        // and "Other" is left to the default.
        using var run = Start("""
            "QZL_event_sample_rate": {"level_*": 0, "IAP": 0, "I*": 100, "default": 100}
            """);
        run.Host.Frames(10);
        Analytics.LogEvent(name);

        // The line of an event without parameters ends in a space after the name, and whole lines
        // are compared, so the space belongs here.
        Assert.Equal(isSent, Reports.Of(run, "analytics.log").Contains($"event {name} "));
    }

    [Fact]
    public void Impressions_are_counted_and_some_are_milestones()
    {
        using var run = new ProgramRun();
        var analytics = new RecordedAnalytics();
        // The recorder is put in once the run exists, so the lines it holds come from the calls of
        // this test.
        Analytics.Instance = analytics;
        // Makes the second rewarded impression a milestone, so Rewarded_Reached_2 follows the
        // count 2 and nothing of the kind follows the count 1.
        QuasselData.Instance.FirebaseRewardedEventLevels = [2];

        for (var i = 0; i < 2; i++)
            Analytics.LogFullscreenAdImpressionEvent(AdType.Rewarded, 1, "Menu", "coins");
        // The revenue is that of one impression, a thousandth of the cpm: 2.5 becomes 0.0025.
        // Banners have a count of their own, which starts at 1 despite the two rewarded ads
        // before.
        Analytics.LogBannerImpressionEvent(2.5f, 10);

        Assert.Equal(2, Analytics.GetImpressionCount(AdType.Rewarded));
        Assert.Equal(
            [
                "Rewarded_Impression cpm=1 screen=Menu reason=coins", "RewardedSeen = 1",
                "Rewarded_Impression cpm=1 screen=Menu reason=coins", "RewardedSeen = 2", "Rewarded_Reached_2",
                "Banner_Impression cpm=2.5 revenue=0.0025 latency=10", "BannerSeen = 1",
            ],
            analytics.Lines);
    }

    [Fact]
    public void The_fields_of_a_typed_event_become_its_parameters()
    {
        using var run = new ProgramRun();
        var analytics = new RecordedAnalytics();
        Analytics.Instance = analytics;

        // Names and order of the parameters come from the event, and additional ones are put
        // behind them. A success of false becomes -1.
        Analytics.LogCommonEvent(new LevelAdvancedEvent(LevelMode.Normal, 12, 34.5f, success: false), new EventParam("extra", "x"));
        // Dates are written with the day first and without leading zeros, so 5 March 2024 is
        // 5/3/2024.
        Analytics.LogCommonEvent(new DailyMetaStartedEvent(new DateTime(2024, 3, 5)));
        Analytics.LogCommonEvent(new WheelSpinnedEvent(WheelSpecificReward.Lightning, 3));
        Analytics.LogCommonEvent(new ExperienceGainedEvent(10, LevelMode.Tournament, 7, 250));

        Assert.Equal(
            [
                "level_advanced mode=Normal id=12 dur=34.5 success=-1 extra=x", "daily_meta_started id=5/3/2024",
                "wheel_spinned rewardId=Lightning spinCount=3", "experience_gained amount=10 levelMode=Tournament levelId=7 final=250",
            ],
            analytics.Lines);
    }

    [Fact]
    public void Of_the_programs_own_events_crash_reports_hold_the_last_three()
    {
        using var run = new ProgramRun();
        run.Host.Frames(10);
        // Four values for three places: the newest stands under _1 and the older ones move up, so
        // "a" falls out. The last three lines are compared because they show the places after the
        // final value.
        foreach (var value in new[] { "a", "b", "c", "d" })
            Analytics.SetCustomKey("last_quassel_event", value);

        Assert.Equal(["key last_quassel_event_1=d", "key last_quassel_event_2=c", "key last_quassel_event_3=b"], Reports.Of(run, "crashes.log", "key last")[^3..]);
    }

    /// <summary>
    /// Callers pass the inside of a JSON object, and the braces are added here. The file is written
    /// inside the callback, so that DataFolder.Path is asked for while the run is being set up and
    /// the values are there before the program reads them.
    /// </summary>
    static ProgramRun Start(string file, string defaults = "") =>
        new(beforeStart: () =>
        {
            File.WriteAllText(Path.Combine(DataFolder.Path, "remote-config.json"), $"{{ {file} }}");
            Resources.Register("QuasselRemoteDefaults", defaults);
        });
}
