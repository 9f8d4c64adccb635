/*
 * Turns each paid view of a banner, interstitial or rewarded video into reports for analytics,
 * Facebook and AppsFlyer. Follow subscribes to the three formats of the SDK and hands each payment
 * to the main thread, where Report checks it and sends it on. Follow never unsubscribes, so a
 * second call with the same SDK would report each payment twice.
 */
using System.Collections.Generic;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization.Max;
using Tervin.Quassel.Tools;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Monetization.Metica;

/// <summary>Reports what each view has brought in, and what the service forgot to say.</summary>
static class MeticaRevenueReport
{
    public static void Follow(MeticaSdk sdk)
    {
        // MeticaSdk raises this on a pool thread and blocks until the handlers return, so they
        // only enqueue; a handler that waited for the main thread could hang it.
        sdk.Banner.RevenuePaid += static info => MainThreadDispatcher.Enqueue(() => Report(info, AdType.Banner));
        sdk.Interstitial.RevenuePaid += static info => MainThreadDispatcher.Enqueue(() => Report(info, AdType.Inter));
        sdk.Rewarded.RevenuePaid += static info => MainThreadDispatcher.Enqueue(() => Report(info, AdType.Rewarded));
    }

    static void Report(AdInfo? info, AdType adType)
    {
        // A missing revenue is noted but still reported further down, while a missing info ends
        // the report.
        if (info?.Revenue == null)
            Analytics.LogEvent("metica_null_field", [new("field", info == null ? "adInfo" : "revenue"), new("ad_type", adType.ToString().ToLowerInvariant())]);
        if (info == null)
            return;
        Log.InfoSilent(Tag.ADS, "Tracked impression with placement name: " + info.NetworkPlacement);
        List<EventParam> parameters =
        [
            new("ad_platform", "Max"), new("ad_source", info.NetworkName), new("ad_unit_name", info.AdUnitId),
            new("ad_format", MaxRevenueReport.FormatOf(adType)),
        ];
        // An unknown revenue is left out of Ad_Revenue, whereas the calls below need a number and
        // get 0.
        if (info.Revenue != null)
            parameters.Add(new("value", info.Revenue));
        Analytics.LogEvent(
            "Ad_Revenue",
            [.. parameters, new("currency", "USD"), .. MaxRevenueReport.PlaceOf(adType), new("creative_id", info.CreativeId == "" ? "null" : info.CreativeId)]);

        var (network, revenue) = (info.NetworkName == "" ? "unknown" : info.NetworkName, info.Revenue ?? 0);
        FacebookSDK.LogAdImpression((float)revenue);
        Analytics.LogAdImpressionEvent("AppLovin", network, info.AdUnitId, info.AdFormat, revenue, "USD");
        AppsFlyer.LogAdRevenue(network, Mediations.Max, revenue, "USD", new Dictionary<string, string?> { ["Country"] = GeoLocation.GetLocationData().CountryCode });
    }
}
