/*
 * Builds the analytics events for ad requests, loads, attempts, impressions and clicks, with the
 * ad type as the start of most names. Impressions do more than log: they raise a stored count per
 * type through CountImpression and mirror it in a user property. For rewarded videos and
 * interstitials that count then goes to LogMilestone, which tells up to three services when a
 * configured number is reached.
 */
using System;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization;

namespace Tervin.Quassel.GameData;

// What happens to advertisements, from the request to the click.
public static partial class Analytics
{
    /// <summary>How many ads of a kind this player has seen.</summary>
    public static int GetImpressionCount(AdType adType) => Instance.GetImpressionCount(adType);

    public static void LogAdImpressionEvent(string platform, string source, string adUnitName, string format, double? value, string currency) =>
        Instance.LogAdImpressionEvent(platform, source, adUnitName, format, value, currency);

    /// <summary>
    /// The result is any enum, sent as a number, so interstitials and rewarded videos can share
    /// this with their own result types.
    /// </summary>
    public static void LogInterAdAttemptEvent(AdType adType, string screenName, string reason, Enum result) =>
        LogEvent($"{adType}_Attempt", [new("screen", screenName), new("reason", reason), new("status", Number(result))]);

    public static void LogRewardedAdAttemptEvent(AdType adType, string screenName, string reason, Enum result) =>
        LogInterAdAttemptEvent(adType, screenName, reason, result);

    public static void LogAdRequestEvent(AdType adType, double ceilingRef) => LogEvent($"{adType}_Request", [new("ceiling", ceilingRef)]);

    public static void LogAdLoadedEvent(AdType adType, string network, double revenue, double latencyMillis) =>
        LogEvent($"{adType}_Loaded", [new("network", network), new("revenue", revenue), new("latency", latencyMillis)]);

    public static void LogFullscreenAdImpressionEvent(AdType adType, float cpm, string screen, string reason)
    {
        LogEvent($"{adType}_Impression", [new("cpm", cpm), new("screen", screen), new("reason", reason)]);
        // The count already includes this view, so the first one is compared with the milestones
        // as 1.
        var count = CountImpression(adType);
        var settings = QuasselData.Instance;
        if (adType == AdType.Rewarded)
            LogMilestone(adType, count, settings.FirebaseRewardedEventLevels, settings.FacebookRewardedEventLevels, settings.AppsflyerRewardedEventLevels);
        else if (adType == AdType.Inter)
            LogMilestone(adType, count, settings.FirebaseInterstitialEventLevels, settings.FacebookInterstitialEventLevels, settings.AppsflyerInterstitialEventLevels);
    }

    public static void LogBannerImpressionEvent(float cpm, long latencyMillis)
    {
        // The cpm is for a thousand views, so a cpm of 2.5 gives a revenue of 0.0025 for this one.
        LogEvent("Banner_Impression", [new("cpm", cpm), new("revenue", cpm / 1000), new("latency", latencyMillis)]);
        CountImpression(AdType.Banner);
    }

    /// <summary>
    /// Shares the full-screen event's fields; the type makes it Banner_Clicked.
    /// </summary>
    public static void LogBannerClickEvent(string network, string placementName, string creativeId, double revenue) =>
        LogFullscreenAdClickEvent(AdType.Banner, network, placementName, creativeId, revenue);

    public static void LogFullscreenAdClickEvent(AdType adType, string network, string placementName, string creativeId, double revenue) =>
        LogEvent($"{adType}_Clicked", [new("network", network), new("placement", placementName), new("creative", creativeId), new("revenue", revenue)]);

    /// <summary>
    /// Each call raises the count, so it must run just once per impression.
    /// </summary>
    static int CountImpression(AdType adType)
    {
        var count = Instance.IncreaseImpressionCount(adType);
        SetUserProperty($"{adType}Seen", (long)count);
        return count;
    }

    /// <summary>
    /// Only an exact match counts, so a milestone is logged as the count arrives at it and not
    /// afterwards. With 10 in all three lists, the tenth interstitial sends Inter_Reached_10 to
    /// analytics and inter_reached_10 to the other two. An empty list turns its service off.
    /// </summary>
    static void LogMilestone(AdType adType, int count, int[] analytics, int[] social, int[] attribution)
    {
        var reached = $"{adType}_Reached_{count}";
        if (Array.IndexOf(analytics, count) >= 0)
            LogEvent(reached);
        if (Array.IndexOf(social, count) >= 0)
            FacebookSDK.LogEvent(reached.ToLowerInvariant());
        if (Array.IndexOf(attribution, count) >= 0)
            AppsFlyer.LogEvent(reached.ToLowerInvariant());
    }
}
