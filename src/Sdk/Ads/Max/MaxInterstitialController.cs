using System;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Interstitials of the network.</summary>
sealed class MaxInterstitialController : BaseInterstitialController
{
    readonly BaseMaxInterpreter _instance;
    readonly PreBid _preBid;
    string _adUnitId = "";

    public MaxInterstitialController(BaseMaxInterpreter instance, PreBid preBid)
    {
        (_instance, _preBid) = (instance, preBid);
        RefreshAdUnitIds();
        Follow(instance.Interstitial);
    }

    protected override bool InitializedInternal => _instance.IsInitialized;

    protected override bool IsReadyInternal => _instance.IsInterstitialReady(_adUnitId);

    public override void RefreshAdUnitIds()
    {
        _adUnitId = Ads.InterstitialMultipleMediation ? QuasselData.GetApplovinInterstitialMultiMediationAdUnit() : QuasselData.GetApplovinInterstitialAdUnit();
        _preBid.Ask(AdType.Inter, _adUnitId);
    }

    protected override void SetInitializationEventInternal(Action onInitialized) => _instance.Initialized += onInitialized;

    protected override void OnInitialized()
    {
        base.OnInitialized();
        if (FullscreenAdConfig.InterstitialConfig.DisableB2B)
            _instance.SetExtraParameter("disable_b2b_ad_unit_ids", _adUnitId);
    }

    protected override void RequestInternal() => _instance.LoadInterstitial(_adUnitId);

    protected override void ShowInternal() => _instance.ShowInterstitial(_adUnitId, App.Version);

    protected override void SetCeilingInternal(double ceiling) =>
        _instance.SetInterstitialExtraParameter(_adUnitId, MaxAdManager.PRICE_CEILING_KEY, ceiling.ToString(CultureInfo.InvariantCulture));
}
