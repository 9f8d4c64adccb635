using System;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Rewarded videos of the network.</summary>
sealed class MaxRewardedController : BaseRewardedController
{
    readonly BaseMaxInterpreter _instance;
    string _adUnitId = "";

    public MaxRewardedController(BaseMaxInterpreter instance)
    {
        _instance = instance;
        RefreshAdUnitIds();
        var events = instance.Rewarded;
        events.Loaded += info =>
            OnLoaded(info.AdUnitId, info.NetworkName, Math.Max(0, info.Revenue), info.LatencyMillis, info.CreativeId, "Max mediation");
        events.LoadFailed += (unit, reason) => OnFailedToLoad($"{unit} {reason}");
        events.Displayed += info =>
        {
            OnShown(info.AdUnitId, info.NetworkName);
            OnImpressionTracked((float)(Math.Max(0, info.Revenue) * 1000));
        };
        events.DisplayFailed += (info, reason) => OnFailedToPlay(info.AdUnitId, $"{info.AdUnitId} {info.NetworkName} {reason}");
        events.Clicked += info => OnClicked(info.NetworkName, info.NetworkPlacement, info.CreativeId, info.Revenue);
        events.Hidden += info => OnDismissed(info.NetworkName);
        events.RewardReceived += _ => OnReceivedReward();
    }

    protected override bool InitializedInternal => _instance.IsInitialized;

    protected override bool IsReadyInternal => _instance.IsRewardedAdReady(_adUnitId);

    public override void RefreshAdUnitIds() => _adUnitId = Ads.RewardedMultipleMediation
        ? QuasselData.GetApplovinRewardedMultiMediationAdUnit()
        : QuasselData.GetApplovinRewardedAdUnit();

    protected override void SetInitializationEventInternal(Action onInitialized) => _instance.Initialized += onInitialized;

    protected override void RequestInternal() => _instance.LoadRewardedAd(_adUnitId);

    protected override void ShowInternal() => _instance.ShowRewardedAd(_adUnitId, App.Version);

    protected override void SetCeilingInternal(double ceiling) =>
        _instance.SetRewardedAdExtraParameter(_adUnitId, MaxAdManager.PRICE_CEILING_KEY, ceiling.ToString(CultureInfo.InvariantCulture));
}
