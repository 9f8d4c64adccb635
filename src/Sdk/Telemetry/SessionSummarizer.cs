/*
 * Gathers the figures of a session in Preferences, so that they survive a restart in the middle of
 * it. Init connects the listeners: revenue, ad time and level time are added up as they come,
 * while performance figures are overwritten with the latest ones. When the next session starts,
 * LogSummary sends the figures and resets them for the session that begins. Init must therefore
 * run before the events it listens for, or they go uncounted.
 */
using System;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>
/// Sums up each session, across restarts, in one event that is sent when the next one begins: what it brought in, how long ads and
/// levels took, how smoothly the game ran.
/// </summary>
public static class SessionSummarizer
{
    const string SESSION_FIRST_LEVEL_KEY = "QZL.Session.FirstLevel";
    const string SESSION_AD_REVENUE_KEY = "QZL.Session.AdRevenue";
    const string SESSION_IAP_REVENUE_KEY = "QZL.Session.IAPRevenue";
    const string INTER_DURATION_KEY = "QZL.Session.InterDuration";
    const string REWARDED_DURATION_KEY = "Qzl.Session.RewardedDuration";
    const string LEVEL_DURATION_KEY = "QZL.Session.LevelDuration";
    const string AVERAGE_FPS_KEY = "QZL.Session.AverageFPS";
    const string UNSTABLE_DURATION_KEY = "QZL.Session.UnstableDuration";
    const string SPIKE_COUNT_KEY = "QZL.Session.SpikeCount";
    const string EventName = "Session_Summary";
    /// <summary>
    /// The two limits keep a single ad from adding more than this many seconds, however long its
    /// pause was.
    /// </summary>
    const float LongestInterstitial = 120;
    const float LongestRewardedVideo = 180;
    const float SecondsBetweenReports = 5;

    internal static void Init()
    {
        // Set only when missing, since a restart may fall within a session whose first level is
        // already known. After that, LogSummary moves it on.
        if (!Preferences.Has(SESSION_FIRST_LEVEL_KEY))
            Preferences.Set(SESSION_FIRST_LEVEL_KEY, UserData.GetProgress());
        RevenueTracker.AddRevenueAddedListener(AddSessionRevenue);
        AppPauseTracker.AddPersistentPauseReasonChangedListener(CalculateAdDuration);
        AppPauseTracker.AddPersistentPauseStateChangedListener(static paused =>
        {
            // A session without a hitch has frames, too.
            if (paused)
                SavePerformanceMetrics();
        });
        FPSTracker.AddStabilityChangedListener(static _ => SavePerformanceMetrics());
        Analytics.AddEventSentListener("level_advanced", AddLevelDuration);
        // Stores the last performance figures while they still belong to the ending session;
        // LogSummary reads only what is stored.
        SessionTracker.AddSessionEndListener(SavePerformanceMetrics);
        SessionTracker.AddSessionStartListener(LogSummary);
        // Covers a session that is already new when Init runs, whose start the listener above may
        // have come too late to hear.
        if (SessionTracker.IsNewSession)
            LogSummary();
    }

    /// <summary>
    /// Shows the figures without taking them, so reading the log changes nothing in the next
    /// summary. The session length here has the ad time added, while the event sends the previous
    /// length as the tracker gives it.
    /// </summary>
    internal static string GetServiceLog() => FormattableString.Invariant(
        $"""
        current level: {UserData.GetProgress()}
        active day count: {SessionTracker.GetActiveDayCount()}
        session length: {SessionTracker.SessionLength + Preferences.GetFloat(INTER_DURATION_KEY) + Preferences.GetFloat(REWARDED_DURATION_KEY)}
        session first level: {Preferences.GetInt(SESSION_FIRST_LEVEL_KEY)}
        session ad revenue: {Preferences.GetFloat(SESSION_AD_REVENUE_KEY)}
        session iap revenue: {Preferences.GetFloat(SESSION_IAP_REVENUE_KEY)}
        session interstitial duration: {Preferences.GetFloat(INTER_DURATION_KEY)}
        session rewarded duration: {Preferences.GetFloat(REWARDED_DURATION_KEY)}
        session level duration: {Preferences.GetFloat(LEVEL_DURATION_KEY)}
        average fps: {Preferences.GetFloat(AVERAGE_FPS_KEY)}
        spike count: {Preferences.GetInt(SPIKE_COUNT_KEY)}
        total unstable duration: {Preferences.GetFloat(UNSTABLE_DURATION_KEY)}
        """);

    static void AddSessionRevenue(RevenueType type, float revenue)
    {
        // Amounts of an unknown type go into neither sum.
        if (type is RevenueType.Banner or RevenueType.Inter or RevenueType.Rewarded)
            Add(SESSION_AD_REVENUE_KEY, revenue);
        else if (type == RevenueType.IAP)
            Add(SESSION_IAP_REVENUE_KEY, revenue);
    }

    static void CalculateAdDuration(PauseReason pauseReason, bool isAdded)
    {
        // Counts when the reason goes away, as only then is the length of the pause known.
        if (isAdded)
            return;
        // An interstitial pause of 200 seconds adds 120, a rewarded one of 200 adds 180, and one
        // of 30 adds 30 in either case. Other reasons add nothing.
        var seconds = AppPauseTracker.TimeSinceLastInternalPause;
        if (pauseReason == PauseReason.RewardedVideo)
            Add(REWARDED_DURATION_KEY, Math.Min(seconds, LongestRewardedVideo));
        else if (pauseReason == PauseReason.Interstitial)
            Add(INTER_DURATION_KEY, Math.Min(seconds, LongestInterstitial));
    }

    /// <summary>
    /// Replaces the stored values instead of adding to them, so it may be called any number of
    /// times in a session.
    /// </summary>
    static void SavePerformanceMetrics()
    {
        Preferences.Set(AVERAGE_FPS_KEY, (float)FPSTracker.AverageFPS);
        Preferences.Set(SPIKE_COUNT_KEY, FPSTracker.SpikeCount);
        Preferences.Set(UNSTABLE_DURATION_KEY, (float)FPSTracker.TotalUnstableDuration);
    }

    static void AddLevelDuration(EventParam[] eventParams)
    {
        // A float from the game, a long or a double from a typed event.
        if (Array.Find(eventParams, static parameter => parameter.Key == Analytics.LEVEL_DURATION_PARAM_KEY).Value is { } seconds)
            Add(LEVEL_DURATION_KEY, Convert.ToSingle(seconds, CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// Each figure is read and set to zero in one go by TakeFloat, so a second call would send
    /// zeros. The first session ever has none before it to sum up.
    /// </summary>
    static void LogSummary()
    {
        if (SessionTracker.IsFirstSessionEver)
            return;
        var level = UserData.GetProgress();
        // Taken into a variable because two events need it; taking it again for the second would
        // give 0.
        var adRevenue = TakeFloat(SESSION_AD_REVENUE_KEY);
        Analytics.LogEvent(
            EventName,
            [
                new("value", adRevenue), new("value_iap", TakeFloat(SESSION_IAP_REVENUE_KEY)), new("currency", "USD"),
                new("dur", SessionTracker.PreviousSessionLength), new("f_lvl", Preferences.GetInt(SESSION_FIRST_LEVEL_KEY)), new("l_lvl", level),
                new("uday", SessionTracker.GetActiveDayCount()), new("inter_dur", TakeFloat(INTER_DURATION_KEY)),
                new("rewarded_dur", TakeFloat(REWARDED_DURATION_KEY)), new("level_dur", TakeFloat(LEVEL_DURATION_KEY)),
                new("fps", TakeFloat(AVERAGE_FPS_KEY)), new("spike", Preferences.GetInt(SPIKE_COUNT_KEY)), new("unstable_dur", TakeFloat(UNSTABLE_DURATION_KEY)),
            ]);
        // The level reached now closes the old session and opens the new one, so both use the
        // value read at the top.
        Preferences.Set(SESSION_FIRST_LEVEL_KEY, level);
        // The spike count is an int and is read without being taken, so it needs its own reset.
        Preferences.Set(SPIKE_COUNT_KEY, 0);
        // Sent after a delay, by when the stored revenue is already zero or belongs to the new
        // session; the closure keeps the old amount. Rounding to five places turns 0.0123456 into
        // 0.01235.
        CoroutineManager.InvokeAfterSecondsRealtime(
            () => AppsFlyer.LogEvent(EventName, [new("af_revenue", Math.Round((double)adRevenue, 5)), new("af_currency", "USD")]), SecondsBetweenReports);
    }

    static void Add(string key, float amount) => Preferences.Set(key, Preferences.GetFloat(key) + amount);

    static float TakeFloat(string key)
    {
        var value = Preferences.GetFloat(key);
        Preferences.Set(key, 0f);
        return value;
    }
}
