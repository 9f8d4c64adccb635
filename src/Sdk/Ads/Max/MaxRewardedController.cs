using System;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Rewarded videos of the network.</summary>
sealed class MaxRewardedController : BaseRewardedController
{
    readonly BaseMaxInterpreter _instance;
    readonly PreBid _preBid;
    string _adUnitId = "";

    public MaxRewardedController(BaseMaxInterpreter instance, PreBid preBid)
    {
        (_instance, _preBid) = (instance, preBid);
        RefreshAdUnitIds();
        Follow(instance.Rewarded);
        instance.Rewarded.RewardReceived += _ => OnReceivedReward();
    }

    protected override bool InitializedInternal => _instance.IsInitialized;

    protected override bool IsReadyInternal => _instance.IsRewardedAdReady(_adUnitId);

    public override void RefreshAdUnitIds()
    {
        _adUnitId = Ads.RewardedMultipleMediation ? QuasselData.GetApplovinRewardedMultiMediationAdUnit() : QuasselData.GetApplovinRewardedAdUnit();
        _preBid.Ask(AdType.Rewarded, _adUnitId);
    }

    protected override void SetInitializationEventInternal(Action onInitialized) => _instance.Initialized += onInitialized;

    protected override void RequestInternal() => _instance.LoadRewardedAd(_adUnitId);

    protected override void ShowInternal() => _instance.ShowRewardedAd(_adUnitId, App.Version);

    protected override void SetCeilingInternal(double ceiling) =>
        _instance.SetRewardedAdExtraParameter(_adUnitId, MaxAdManager.PRICE_CEILING_KEY, ceiling.ToString(CultureInfo.InvariantCulture));
}
