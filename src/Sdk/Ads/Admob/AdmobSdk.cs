using System;
using System.Globalization;
using System.Threading.Tasks;
using Tervin.Platform;

namespace Tervin.Quassel.Monetization.Admob;

/// <summary>Stands in for the network that hands out its ads as objects. It calls back on threads of its own.</summary>
static class AdmobSdk
{
    /// <summary>Calls when it has started, with the names of its parts and how each of them is.</summary>
    public static void Initialize(Action<(string Adapter, string State)[]> completed) =>
        TestAds.Later(0, () => CallBack(() => completed([(TestAds.NetworkName, "Ready")])));

    /// <summary>Calls with the ad, or with what went wrong.</summary>
    public static void Load(string adUnit, bool hasReward, Action<AdmobAd?, string?> completed) => TestAds.Load(
        adUnit,
        floor: 0,
        revenue => CallBack(() => completed(new AdmobAd(adUnit, hasReward, revenue), null)),
        reason => CallBack(() => completed(null, reason)));

    /// <summary>Opens the makers' look behind the ads, which the stand-in lacks.</summary>
    public static void OpenAdInspector(Action<string?> closed) => closed("The test network has no inspector");

    public static AdmobResponse ResponseFor(string adUnit, double revenue)
    {
        var name = string.Create(CultureInfo.InvariantCulture, $"{adUnit}_{revenue * 1000}");
        var adapter = new AdmobAdapter(TestAds.NetworkName, "test", name, (long)(AdNetwork.LoadTime * 1000));
        return new AdmobResponse(adapter, [adapter]);
    }

    /// <summary>The game waits, so that each run is like the last.</summary>
    public static void CallBack(Action action) => Task.Run(action).Wait();
}
