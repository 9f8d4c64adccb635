/*
 * Plays one run with a day's pause and compares the names of all stored keys and reported events
 * with two fixed lists. The run goes through start, progress, pause, a skipped day, return and
 * close, and the two helpers then read the preferences and the analytics log from its folder. Both
 * comparisons are of whole sequences, so an added, missing or misplaced name fails the test as
 * well as a renamed one.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>
/// A key that is renamed starts a part of every player's life anew, and a report that stays away is missed months later. So one run
/// with a day's pause is held against everything that it leaves behind.
/// </summary>
public sealed class DayTests
{
    /// <summary>
    /// Must stay in ordinal order, since StoredKeys sorts that way. Upper case comes before lower
    /// case, so SKAdNetworkIAPRevenue stands before ScreenResolution and the key that begins with
    /// Qzl comes last. A dot comes before letters, so QZL.Session.* stands before QZL.SessionCount.
    /// </summary>
    const string Keys = """
        Online.InstallationId
        Online.PushToken
        QZL.ActiveDayCount
        QZL.ActivityTickEvent
        QZL.AppKillDateTime
        QZL.Appsflyer.Conversion
        QZL.Appsflyer.IdSet
        QZL.DailyTimeSpent
        QZL.FirstOpen
        QZL.FirstPurchaseEligibility
        QZL.FlowECPM.Inter
        QZL.FlowECPM.Rewarded
        QZL.FlowTime.Inter
        QZL.FlowTime.Rewarded
        QZL.Group
        QZL.KilledSessionLength
        QZL.LastSessionDateTime
        QZL.LastSuccessfulFetchVersion
        QZL.LastUserDay
        QZL.MissedInterstitialData
        QZL.OlderSessionDateTime
        QZL.OlderSessionLength
        QZL.Performance.AverageFPS
        QZL.Performance.SpikeCount
        QZL.Performance.TotalUnstableDuration
        QZL.Progress
        QZL.RemoteConfig.LastFetched
        QZL.SKAdNetworkIAPRevenue
        QZL.ScreenResolution
        QZL.Session.AdRevenue
        QZL.Session.AverageFPS
        QZL.Session.FirstLevel
        QZL.Session.IAPRevenue
        QZL.Session.InterDuration
        QZL.Session.LastScene
        QZL.Session.LevelDuration
        QZL.Session.SpikeCount
        QZL.Session.UnstableDuration
        QZL.SessionCount
        QZL.TempNoAds
        QZL.TervinID
        QZL.TotalOnlineTime
        QZL.TotalTimeSpent
        QZL.UserClass.Days
        QZL.UserClass.Revenue
        QZL.UserProperties
        QZL.Version.First
        QZL.Version.Last
        QZL.WatchedInterstitialData
        Qzl.Session.RewardedDuration
        """;

    /// <summary>
    /// In the order in which each name first appears in the log, not sorted. A change in the order
    /// of reports therefore shows up here too.
    /// </summary>
    const string Events = """
        device_id_hash
        first_week_daily_login
        screen_resolution
        af_id_set
        visual_prefs
        load_time
        user_id_set
        af_conversion
        Inter_Request
        Rewarded_Request
        activity_tick
        temp_no_ads_granted
        retention_1
        Session_Summary
        Inter_Attempt
        """;

    [Fact]
    public void A_day_leaves_the_same_keys_and_reports_as_ever()
    {
        using var run = new ProgramRun(beforeStart: static () =>
            Resources.Register("QuasselRemoteDefaults", """QZL_user_property_configs∫{"currentLevel": {"isProperty": true}}"""));
        run.Host.Run(20);
        UserData.SetTempNoAds(3);
        UserData.SetProgress(1);
        run.Host.Pause(true);
        // Whoever is away may never come back.
        Assert.Contains("QZL.Progress", StoredKeys(run));

        // The day passes during the pause, so the SDK meets the new date when it resumes.
        run.Host.Skip(TimeSpan.FromDays(1));
        run.Host.Pause(false);
        run.Host.Run(20);
        // The files are read after closing, so that what is written at the end is held against the
        // lists too.
        run.Host.Close();

        Assert.Equal(Keys.Split('\n'), StoredKeys(run));
        Assert.Equal(Events.Split('\n'), ReportedEvents(run));
    }

    /// <summary>
    /// Each entry is a line with tabs between its columns and the key in the second. The last line
    /// is no entry and is left out.
    /// </summary>
    static IEnumerable<string> StoredKeys(ProgramRun run) =>
        File.ReadLines(Path.Combine(run.Folder, "preferences")).SkipLast(1).Select(line => line.Split('\t')[1]).Order(StringComparer.Ordinal);

    /// <summary>
    /// A line's second word tells its kind and the third the event's name. Distinct keeps the first
    /// of each name, which makes the order that of first appearance.
    /// </summary>
    static IEnumerable<string> ReportedEvents(ProgramRun run) =>
        File.ReadLines(Path.Combine(run.Folder, "analytics.log"))
            .Select(line => line.Split(' '))
            .Where(words => words[1] == "event")
            .Select(words => words[2])
            .Distinct();
}
