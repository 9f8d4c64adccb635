using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization.Admob;

/// <summary>What the network's ads bring in: as it says when one is seen, and before that as the names of their sources promise.</summary>
static class AdmobRevenue
{
    public static AdInfo Unknown(string adUnit) => new(adUnit, "") { NetworkName = "unknown", NetworkPlacement = "unknown" };

    public static AdInfo GetLoadInfoFromResponse(string adUnit, AdmobResponse? response)
    {
        if (response?.Loaded is not { } loaded)
        {
            Log.Error(Tag.ADS, $"AdMob {(response == null ? "ResponseInfo" : "AdapterResponseInfo")} is null, cannot extract load info.");
            return Unknown(adUnit);
        }
        var (placement, revenue) = response.Adapters.Reverse().Select(ReadPrice).FirstOrDefault(static price => price.Placement != "", ("", 0));
        Log.Verbose(Tag.ADS, string.Create(CultureInfo.InvariantCulture, $"AdMob ad revenue parsed from placement name: {placement} | Revenue: {revenue}"));
        return new AdInfo(adUnit, "")
        {
            NetworkName = loaded.SourceName,
            NetworkPlacement = placement,
            CreativeId = loaded.InstanceId,
            LatencyMillis = loaded.LatencyMillis,
            Revenue = revenue,
        };
    }

    /// <param name="info">What was known when the ad was loaded.</param>
    /// <param name="format">What the reports call its kind.</param>
    /// <param name="value">Millionths of the currency for this one view; 0 when the network doesn't know.</param>
    /// <param name="currency">Such as "USD".</param>
    /// <param name="precision">How exact that is.</param>
    /// <param name="track">Hears the price of a thousand views.</param>
    public static void Report(AdInfo info, string format, long value, string currency, string precision, Action<float> track)
    {
        var ecpm = value / 1000.0;
        if (value == 0)
            (ecpm, currency, precision) = (info.Worth * 1000, "USD", "WF_Estimated");
        track((float)ecpm);

        var revenue = ecpm / 1000;
        Analytics.LogEvent(
            "Ad_Revenue",
            [
                new("ad_platform", "AdMob"), new("ad_source", info.NetworkName), new("ad_unit_name", info.AdUnitId), new("ad_format", format),
                new("value", revenue), new("currency", currency), new("precision", precision),
            ]);
        Analytics.LogAdImpressionEvent("AdMob", info.NetworkName, info.AdUnitId, format, revenue, currency);
        var location = GeoLocation.GetLocationData();
        AppsFlyer.LogAdRevenue(info.NetworkName, Mediations.Admob, revenue, currency, new Dictionary<string, string?> { ["Country"] = location.IsIPBased ? location.CountryCode : null });
    }

    /// <summary>A name such as "summer_2.5" promises so much for a thousand views.</summary>
    static (string Placement, double Revenue) ReadPrice(AdmobAdapter adapter)
    {
        var parts = adapter.InstanceName.Split('_');
        return parts.Length > 1 && double.TryParse(parts[^1], NumberStyles.Any, CultureInfo.InvariantCulture, out var ecpm)
            ? (adapter.InstanceName, ecpm / 1000)
            : ("", 0);
    }
}
