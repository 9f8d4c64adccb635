using System;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>The network's own choice for one place.</summary>
class MaxAdSource(MaxFormat format, PreBid preBid) : SingleAdSource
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
        AdUnitId = format.AdType == AdType.Rewarded
            ? Ads.RewardedMultipleMediation ? QuasselData.GetApplovinRewardedMultiMediationAdUnit() : QuasselData.GetApplovinRewardedAdUnit()
            : Ads.InterstitialMultipleMediation ? QuasselData.GetApplovinInterstitialMultiMediationAdUnit() : QuasselData.GetApplovinInterstitialAdUnit();
        preBid.Ask(format.AdType, AdUnitId);
    }

    public override void SetRequestEventsInternal()
    {
        format.Events.Loaded += OnLoaded;
        format.Events.LoadFailed += OnLoadFailed;
    }

    public override void UnsetRequestEventsInternal()
    {
        format.Events.Loaded -= OnLoaded;
        format.Events.LoadFailed -= OnLoadFailed;
    }

    public override void SetEventsInternal()
    {
        format.Events.Displayed += OnDisplayed;
        format.Events.DisplayFailed += OnDisplayFailed;
        format.Events.Clicked += Reports.OnClicked;
        format.Events.Hidden += OnHidden;
        format.Events.RewardReceived += OnRewardReceived;
    }

    public override void UnsetEventsInternal()
    {
        format.Events.Displayed -= OnDisplayed;
        format.Events.DisplayFailed -= OnDisplayFailed;
        format.Events.Clicked -= Reports.OnClicked;
        format.Events.Hidden -= OnHidden;
        format.Events.RewardReceived -= OnRewardReceived;
    }

    public override void ShowInternal() => format.Show(AdUnitId);

    public override void SetCeilingInternal(double ceiling) => format.SetPrice(AdUnitId, MaxAdManager.PRICE_CEILING_KEY, ceiling);

    public override void SetFloorInternal(double floor) => format.SetPrice(AdUnitId, MaxAdManager.PRICE_FLOOR_KEY, floor);

    protected override void Load() => format.Load(AdUnitId);

    protected virtual void OnDisplayed(AdInfo info)
    {
        Reports.OnShown(info.AdUnitId, FlowSupported, info.NetworkName);
        Reports.OnImpressionTracked((float)(info.Worth * 1000));
    }

    void OnLoaded(AdInfo info) => TellLoaded(info, FlowSupported, Mediation);

    void OnLoadFailed(string adUnit, string reason) => TellFailedToLoad(FlowSupported, $"{adUnit} {reason}");

    void OnDisplayFailed(AdInfo info, string reason) => Reports.OnFailedToPlay(info.AdUnitId, FlowSupported, $"{info.AdUnitId} {info.NetworkName} {reason}");

    void OnHidden(AdInfo info) => Reports.OnDismissed(info.NetworkName);

    void OnRewardReceived(AdInfo info) => Reports.OnReceivedReward();
}
