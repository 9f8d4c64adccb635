/*
 * Ties one place of the network to the reports that a controller hears. RefreshAdUnitIds has to
 * come first, as loading, readiness, prices and showing all use the id it picks. Calls go out
 * through the format, which knows whether the place is rewarded, and the network's answers come
 * back through the IMaxListener methods. Results of loads pass through the base class, which
 * clears its mark of a running load; the rest goes straight to Reports.
 */
using System;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>The network's own choice for one place.</summary>
class MaxAdSource(MaxFormat format, PreBid preBid) : SingleAdSource, IMaxListener
{
    /// <summary>The place that it serves.</summary>
    public string AdUnitId { get; private set; } = "";

    public override bool InitializedInternal => format.Network.IsInitialized;

    public override bool IsReadyInternal => format.IsReady(AdUnitId);

    protected MaxFormat Format => format;

    protected virtual bool FlowSupported => true;

    protected virtual string Mediation => "Max mediation";

    public override void SetInitializationEventInternal(Action onInitialized) => format.Network.Initialized += onInitialized;

    public override void RefreshAdUnitIds()
    {
        // Two questions choose among four ids: the kind of ad, then whether that kind runs with
        // several mediations. A rewarded format with RewardedMultipleMediation off takes
        // GetApplovinRewardedAdUnit; any other kind is treated as an interstitial.
        AdUnitId = format.AdType == AdType.Rewarded
            ? Ads.RewardedMultipleMediation ? QuasselData.GetApplovinRewardedMultiMediationAdUnit() : QuasselData.GetApplovinRewardedAdUnit()
            : Ads.InterstitialMultipleMediation ? QuasselData.GetApplovinInterstitialMultiMediationAdUnit() : QuasselData.GetApplovinInterstitialAdUnit();
        preBid.Ask(format.AdType, AdUnitId);
    }

    public override void SetRequestEventsInternal() => format.FollowLoads(this);

    public override void UnsetRequestEventsInternal() => format.UnfollowLoads(this);

    public override void SetEventsInternal() => format.FollowAds(this);

    public override void UnsetEventsInternal() => format.UnfollowAds(this);

    public override void ShowInternal() => format.Show(AdUnitId);

    public override void SetCeilingInternal(double ceiling) => format.SetPrice(AdUnitId, MaxAdManager.PRICE_CEILING_KEY, ceiling);

    public override void SetFloorInternal(double floor) => format.SetPrice(AdUnitId, MaxAdManager.PRICE_FLOOR_KEY, floor);

    public void OnLoaded(AdInfo info) => TellLoaded(info, FlowSupported, Mediation);

    public void OnLoadFailed(string adUnit, string reason) => TellFailedToLoad(FlowSupported, $"{adUnit} {reason}");

    public virtual void OnDisplayed(AdInfo info)
    {
        Reports.OnShown(info.AdUnitId, FlowSupported, info.NetworkName);
        // The view is priced from the display event, not from RevenuePaid. Worth is for one view,
        // so 0.004 is reported as 4.
        Reports.OnImpressionTracked((float)(info.Worth * 1000));
    }

    public void OnDisplayFailed(AdInfo info, string reason) => Reports.OnFailedToPlay(info.AdUnitId, FlowSupported, $"{info.AdUnitId} {info.NetworkName} {reason}");

    public void OnClicked(AdInfo info) => Reports.OnClicked(info);

    public void OnHidden(AdInfo info) => Reports.OnDismissed(info.NetworkName);

    public void OnRewardReceived(AdInfo info) => Reports.OnReceivedReward();

    protected override void Load() => format.Load(AdUnitId);
}
