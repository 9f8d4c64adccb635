/*
 * Turns the payments that the network tells of into reports for analytics, Facebook and AppsFlyer.
 * Follow subscribes to three kinds of ads, and each payment then runs through Log, which asks
 * FormatOf and PlaceOf how to describe it. For fullscreen ads these read shared static state when
 * the payment arrives, so the screen and the reason are those held at that moment, not values
 * carried by the payment.
 */
using System.Collections.Generic;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Reports what each view of an ad has brought in.</summary>
static class MaxRevenueReport
{
    /// <summary>
    /// Adds handlers and removes none, so a second call for the same network would report each
    /// payment twice.
    /// </summary>
    public static void Follow(BaseMaxInterpreter network)
    {
        network.Banner.RevenuePaid += static info => Log(info, AdType.Banner);
        network.Interstitial.RevenuePaid += static info => Log(info, AdType.Inter);
        network.Rewarded.RevenuePaid += static info => Log(info, AdType.Rewarded);
    }

    /// <summary>What the reports call a kind of ad. An interstitial may have been shown for a reward.</summary>
    public static string FormatOf(AdType adType) => adType switch
    {
        AdType.Banner => "Banner",
        AdType.Rewarded => "Rewarded Ad",
        _ => Ads.LastShownFullscreenAdType == AdType.RewardedInter ? "RewardedInter" : "Fullscreen",
    };

    /// <summary>Where and why the latest ad of a kind was shown; banners just stand there.</summary>
    public static EventParam[] PlaceOf(AdType adType) => adType switch
    {
        AdType.Banner => [],
        AdType.Rewarded => [new("screen", BaseRewardedController.ScreenName), new("reason", BaseRewardedController.Reason)],
        _ => [new("screen", BaseInterstitialController.ScreenName), new("reason", BaseInterstitialController.Reason)],
    };

    static void Log(AdInfo? info, AdType adType)
    {
        // A payment without any details is reported nowhere, as there is no ad unit or network to
        // name.
        if (info == null)
            return;
        // A view whose revenue is missing still goes out to each receiver, with the value 0.
        var revenue = info.Revenue ?? 0;
        // Core.Log has to be spelled out, since plain Log means the method inside this class.
        Core.Log.InfoSilent(Tag.ADS, "Tracked impression with placement name: " + info.Placement);
        Analytics.LogEvent(
            "Ad_Revenue",
            [
                new("ad_platform", "Max"), new("ad_source", info.NetworkName), new("ad_unit_name", info.AdUnitId), new("ad_format", FormatOf(adType)),
                new("value", revenue), new("currency", "USD"), new("precision", info.RevenuePrecision), .. PlaceOf(adType),
                new("creative_id", info.CreativeId),
            ]);
        FacebookSDK.LogAdImpression((float)revenue);
        Analytics.LogAdImpressionEvent("AppLovin", info.NetworkName, info.AdUnitId, info.AdFormat, revenue, "USD");
        AppsFlyer.LogAdRevenue(info.NetworkName, Mediations.Max, revenue, "USD", new Dictionary<string, string?> { ["Country"] = GeoLocation.GetLocationData().CountryCode });
    }
}
