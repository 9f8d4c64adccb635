using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Reports what each view of an ad has brought in.</summary>
static class MaxRevenueReport
{
    public static void Follow(BaseMaxInterpreter network)
    {
        network.Banner.RevenuePaid += static info => Log(info, "Banner", []);
        network.Interstitial.RevenuePaid += static info => Log(
            info,
            Ads.LastShownFullscreenAdType == AdType.RewardedInter ? "RewardedInter" : "Fullscreen",
            [new("screen", BaseInterstitialController.ScreenName), new("reason", BaseInterstitialController.Reason)]);
        network.Rewarded.RevenuePaid += static info => Log(
            info, "Rewarded Ad", [new("screen", BaseRewardedController.ScreenName), new("reason", BaseRewardedController.Reason)]);
    }

    static void Log(MaxAdInfo info, string format, EventParam[] place)
    {
        Core.Log.InfoSilent(Tag.ADS, "Tracked impression with placement name: " + info.Placement);
        Analytics.LogEvent(
            "Ad_Revenue",
            [
                new("ad_platform", "Max"), new("ad_source", info.NetworkName), new("ad_unit_name", info.AdUnitId), new("ad_format", format),
                new("value", info.Revenue), new("currency", "USD"), new("precision", info.RevenuePrecision), .. place,
                new("creative_id", info.CreativeId),
            ]);
        FacebookSDK.LogAdImpression((float)info.Revenue);
        Analytics.LogAdImpressionEvent("AppLovin", info.NetworkName, info.AdUnitId, info.AdFormat, info.Revenue, "USD");
        AppsFlyer.LogAdRevenue(info.NetworkName, Mediations.Max, info.Revenue, "USD", GeoLocation.GetLocationData().CountryCode);
    }
}
