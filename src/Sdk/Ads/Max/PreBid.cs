/*
 * Ask looks up the bidder's slot for a kind of ad and starts Request as a coroutine, at most once
 * for each pair of kind and ad unit. Request waits for the bidder to be initialized, then asks it
 * for a banner or a video, passing the network's SetLocalExtraParameter as the way to hand over
 * the offer.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Gets one offer from outside for each place at the ad network, and hands it on to the network.</summary>
sealed class PreBid(BaseAmazonInterpreter bidder, BaseMaxInterpreter network)
{
    const int ShortPatience = 5;
    const int LongPatience = 10;

    readonly HashSet<(AdType, string)> _asked = [];

    public void Ask(AdType adType, string adUnit)
    {
        var slot = SlotOf(adType);
        // The slot is checked first, so a kind without one isn't marked as asked and a later call
        // can still succeed.
        if (slot != "" && _asked.Add((adType, adUnit)))
            CoroutineManager.Invoke(Request(adType, adUnit, slot));
    }

    static string SlotOf(AdType adType) => adType switch
    {
        AdType.Inter => QuasselData.GetAmazonMaxVideoInterstitialSlotUUID(),
        AdType.Rewarded => QuasselData.GetAmazonMaxRewardedSlotUUID(),
        _ when NativeData.IsTablet && QuasselData.GetAmazonMaxLeaderSlotUUID() is { Length: > 0 } leader => leader,
        _ => QuasselData.GetAmazonMaxBannerSlotUUID(),
    };

    IEnumerator Request(AdType adType, string adUnit, string slot)
    {
        var patience = adType == AdType.Rewarded ? LongPatience : ShortPatience;
        // The waits are 0, 1, 3, 7 and 15 seconds, 26 in all, with short patience, and up to 1013
        // in all for rewarded ads. When patience runs out, the request is made all the same.
        for (var tries = 0; tries < patience && !bidder.IsInitialized; tries++)
            yield return Wait.RealSeconds(MathF.Pow(2, tries) - 1);

        if (adType == AdType.Banner)
            bidder.RequestBanner(adUnit, slot, network.SetLocalExtraParameter, NativeData.IsTablet, Mediations.Max);
        else
            bidder.RequestVideoAd(adUnit, slot, network.SetLocalExtraParameter, Mediations.Max);
    }
}
