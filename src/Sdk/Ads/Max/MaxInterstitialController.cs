using System;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Interstitials of the network.</summary>
sealed class MaxInterstitialController : BaseInterstitialController
{
    readonly BaseMaxInterpreter _instance;
    string _adUnitId = "";

    public MaxInterstitialController(BaseMaxInterpreter instance)
    {
        _instance = instance;
        RefreshAdUnitIds();
        var events = instance.Interstitial;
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
    }

    protected override bool InitializedInternal => _instance.IsInitialized;

    protected override bool IsReadyInternal => _instance.IsInterstitialReady(_adUnitId);

    public override void RefreshAdUnitIds() => _adUnitId = Ads.InterstitialMultipleMediation
        ? QuasselData.GetApplovinInterstitialMultiMediationAdUnit()
        : QuasselData.GetApplovinInterstitialAdUnit();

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
