/*
 * Chooses, for interstitials and for rewarded videos, between the base class's component and one
 * that works with a second ad unit. The second unit is the entry at BidFloorIndex of the
 * configured list; without one, or with DoubleAdUnitDisabled, the base class takes over.
 * Subclasses may change the index and the controllers, while the choice itself is sealed.
 */
using System.Collections.Generic;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization.Max;

namespace Tervin.Quassel.Monetization;

/// <summary>Keeps two ads of each kind at hand, from two places at the network, and shows the better one.</summary>
class DmaxAdManager : MaxAdManager
{
    /// <summary>Which of the places that are being tried serves as the second one.</summary>
    protected virtual int BidFloorIndex => 0;

    public sealed override bool ActivateInterstitialComponent()
    {
        if (BidFloorUnit(QuasselData.GetApplovinInterstitialABTestAdUnits()) is not { } unit || Ads.MediationConfig.DoubleAdUnitDisabled)
            return base.ActivateInterstitialComponent();
        InterstitialComponent = CreateInterstitial(unit);
        return true;
    }

    public sealed override bool ActivateRewardedVideoComponent()
    {
        if (BidFloorUnit(QuasselData.GetApplovinRewardedABTestAdUnits()) is not { } unit || Ads.MediationConfig.DoubleAdUnitDisabled)
            return base.ActivateRewardedVideoComponent();
        RewardedVideoComponent = CreateRewarded(unit);
        return true;
    }

    protected virtual BaseInterstitialController CreateInterstitial(string bidFloorUnit) =>
        new DmaxInterstitialController(new MaxFormat(Instance, AdType.Inter), PreBid, bidFloorUnit);

    protected virtual BaseRewardedController CreateRewarded(string bidFloorUnit) =>
        new DmaxRewardedController(new MaxFormat(Instance, AdType.Rewarded), PreBid, bidFloorUnit);

    protected sealed override void PostInitialize()
    {
        // Goes by the configured units alone, so the parameters are set even while
        // DoubleAdUnitDisabled leaves the serving to the base class.
        List<string> units = [];
        if (BidFloorUnit(QuasselData.GetApplovinInterstitialABTestAdUnits()) is { } interstitial)
        {
            units.Add(interstitial);
            // Turns off the network's own retries for this unit, so that after a failure the ad
            // source's threshold decides when to ask again.
            Instance.SetInterstitialExtraParameter(interstitial, "disable_auto_retries", "true");
        }
        if (BidFloorUnit(QuasselData.GetApplovinRewardedABTestAdUnits()) is { } rewarded)
        {
            units.Add(rewarded);
            Instance.SetRewardedAdExtraParameter(rewarded, "disable_auto_retries", "true");
        }
        Instance.SetExtraParameter("disable_b2b_ad_unit_ids", string.Join(',', units));
    }

    /// <summary>
    /// Index 0 needs one entry and index 1 needs two; a shorter list gives null.
    /// </summary>
    string? BidFloorUnit(string[] units) => units.Length > BidFloorIndex ? units[BidFloorIndex] : null;
}
