using System;
using System.Collections;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization;

/// <summary>How each network of this build gets its ads: from the one that stands in for all of them.</summary>
static class TestAds
{
    public const string NetworkName = "Test";

    /// <summary>Calls with what one view of the ad brings once it is there, or with what is missing.</summary>
    public static void Load(string adUnit, double floor, Action<double> loaded, Action<string> failed) => Later(AdNetwork.LoadTime, () =>
    {
        if (AdNetwork.OfferFor(adUnit, floor) is { } revenue)
            loaded(revenue);
        else
            failed(adUnit == "" ? "No place" : "No fill");
    });

    /// <summary>Covers the game with an ad; false when that cannot be.</summary>
    public static bool Show(bool hasReward, Action<bool> closed)
    {
        if (AdNetwork.FailsToPlay || AdNetwork.Screen is not { } screen)
            return false;
        screen.Show(hasReward, closed);
        return true;
    }

    /// <summary>One banner after the other, until the routine is stopped. Each must have been seen before the next one comes.</summary>
    public static IEnumerator BringBanners(string adUnit, Func<bool> isVisible, Action<double> loaded, Action<double> seen, Action<string> failed)
    {
        while (true)
        {
            yield return Wait.RealSeconds(AdNetwork.LoadTime);
            if (AdNetwork.OfferFor(adUnit) is { } revenue)
            {
                loaded(revenue);
                yield return Wait.Until(isVisible);
                seen(revenue);
            }
            else
            {
                failed(adUnit == "" ? "No place" : "No fill");
            }
            yield return Wait.RealSeconds(AdNetwork.BannerTime);
            yield return Wait.While(static () => App.IsHeld);
        }
    }

    public static void Later(double seconds, Action action) => CoroutineManager.InvokeAfterSecondsRealtime(action, (float)seconds);
}
