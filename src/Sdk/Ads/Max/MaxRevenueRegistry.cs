/*
 * Holds what the ad last loaded at each ad unit is worth, one table for interstitials and one for
 * rewarded ads. Initialize hooks both tables to the network's events: a load writes an entry, and
 * showing the ad, or failing to, removes it. Loads before that call are missed.
 */
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Knows for each place at the network what the ad that is loaded there brings in, whoever had it loaded.</summary>
static class MaxRevenueRegistry
{
    static readonly Dictionary<string, double> _Interstitial = [];
    static readonly Dictionary<string, double> _Rewarded = [];

    static MaxRevenueRegistry() => App.Ended += static () =>
    {
        _Interstitial.Clear();
        _Rewarded.Clear();
    };

    public static void Initialize(BaseMaxInterpreter network)
    {
        Follow(network.Interstitial, _Interstitial);
        Follow(network.Rewarded, _Rewarded);
    }

    public static bool TryGetInterstitialRevenue(string adUnitId, out double revenue) => _Interstitial.TryGetValue(adUnitId, out revenue);

    public static bool TryGetRewardedRevenue(string adUnitId, out double revenue) => _Rewarded.TryGetValue(adUnitId, out revenue);

    static void Follow(AdEvents events, Dictionary<string, double> revenues)
    {
        // A new load at the same place overwrites the old worth. An ad without a reported revenue
        // is stored as 0, so a lookup still finds it.
        events.Loaded += info => revenues[info.AdUnitId] = info.Worth;
        events.Displayed += info => revenues.Remove(info.AdUnitId);
        events.DisplayFailed += (info, _) => revenues.Remove(info.AdUnitId);
    }
}
