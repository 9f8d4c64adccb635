/*
 * Listens to the player's progress and, at the levels listed in QuasselData, gathers storage
 * sizes, play time, ad counts and connection figures into one event. LogSummary reads the sizes
 * first and gives up if the platform supplies none for the program or for its preferences. The
 * listener stays subscribed, since the list can hold several levels.
 */
using System;
using System.Collections.Generic;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.GameData.Internal;

/// <summary>Sends a report when the player reaches certain levels: how much room the program takes by then, and how it is used.</summary>
public static class ProgressiveReportLogger
{
    internal static void Init() => UserData.AddProgressListener(OnProgressAction);

    static void OnProgressAction(int progress)
    {
        // Only a listed level itself counts: with 10 and 20 in the list, progress 15 sends
        // nothing.
        if (Array.IndexOf(QuasselData.Instance.ProgressiveReportLevels, progress) >= 0)
            LogSummary();
    }

    static void LogSummary()
    {
        // Each group of three is dropped only if all of it is 0, so sizes of 50, 0 and 0 still
        // lead to a report.
        var (app, data, cache) = (NativeData.AppSize, NativeData.DataSize, NativeData.CacheSize);
        var (all, prefs, count) = (NativeData.AllPlayerPrefsFileSize, NativeData.PlayerPrefsFileSize, NativeData.PlayerPrefsCount);
        // A platform that cannot tell says 0.
        if ((app, data, cache) == (0, 0, 0) || (all, prefs, count) == (0, 0, 0))
            return;

        List<EventParam> parameters =
        [
            new("player_prefs_bytes", prefs), new("all_player_prefs_bytes", all), new("player_prefs_count", count),
            new("app_bytes", app), new("data_bytes", data), new("cache_bytes", cache),
            new("watched_inter_ratio", PenaltyManager.GetWatchedInterstitialRatio()),
            new("active_day_count", SessionTracker.GetActiveDayCount()), new("total_time_spent", SessionTracker.TotalTimeSpent),
            new("progress", UserData.GetProgress()),
            new("banner_ad_count", Analytics.GetImpressionCount(AdType.Banner)), new("inter_ad_count", Analytics.GetImpressionCount(AdType.Inter)),
            new("rewarded_ad_count", Analytics.GetImpressionCount(AdType.Rewarded)), new("no_internet_ratio", ConnectionTracker.GetOfflineRatio()),
        ];
        var (substitute, substituteCount) = (NativeData.SubstitutePlayerPrefsFileSize, NativeData.SubstitutePlayerPrefsCount);
        // These two parameters are left out when both are 0; if either has a value, both are sent.
        if ((substitute, substituteCount) != (0, 0))
            parameters.AddRange([new("substitute_player_prefs_bytes", substitute), new("substitute_player_prefs_count", substituteCount)]);
        Analytics.LogEvent("progressive_report", [.. parameters]);
    }
}
