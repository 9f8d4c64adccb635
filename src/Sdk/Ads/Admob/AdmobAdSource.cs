/*
 * Loads and shows fullscreen ads, interstitial or rewarded by the type it is given, and holds the
 * newest in _ad. Load asks AdmobSdk for one; OnLoadCompleted stores it, ties its events to Reports
 * and tells that it is ready; ShowInternal plays it; End drops it once it has closed or failed.
 * Events are queued to the main thread first, so _ad is changed only there.
 */
using System;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization.Max;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Monetization.Admob;

/// <summary>One ad of the network at a time. What that tells comes on any thread and is taken to the main one.</summary>
sealed class AdmobAdSource(AdType adType) : SingleAdSource
{
    const string Mediation = "AdMob mediation";

    string _adUnitId = "";
    AdmobAd? _ad;

    public override bool InitializedInternal => AdmobAdManager.IsInitialized;

    /// <summary>
    /// An ad can be shown once: Show marks it used, so this turns false while the ad is still on
    /// the screen.
    /// </summary>
    public override bool IsReadyInternal => _ad is { CanShow: true };

    public override void SetInitializationEventInternal(Action onInitialized) => AdmobAdManager.AddSdkInitializedListener(onInitialized);

    public override void RefreshAdUnitIds() => _adUnitId = adType == AdType.Rewarded
        ? Ads.RewardedMultipleMediation ? QuasselData.GetAdMobRewardedMultiMediationAdUnit() : QuasselData.GetAdMobRewardedAdUnit()
        : Ads.InterstitialMultipleMediation ? QuasselData.GetAdMobInterstitialMultiMediationAdUnit() : QuasselData.GetAdMobInterstitialAdUnit();

    public override void ShowInternal() => _ad?.Show(() => MainThreadDispatcher.Enqueue(Reports.OnReceivedReward));

    protected override void Load() => AdmobSdk.Load(
        _adUnitId, adType == AdType.Rewarded, (ad, error) => MainThreadDispatcher.Enqueue(() => OnLoadCompleted(ad, error)));

    void OnLoadCompleted(AdmobAd? ad, string? error)
    {
        if (ad == null || error != null)
        {
            TellFailedToLoad(flowSupported: false, error ?? "Unknown error");
            return;
        }
        // One that is on the screen still has to tell how it ends.
        if (_ad is { CanShow: true })
            _ad.Destroy();
        _ad = ad;
        // The handlers below keep this info, so a report about this ad names its own source even
        // after a newer ad has taken its place.
        var info = AdmobRevenue.GetLoadInfoFromResponse(_adUnitId, ad.Response);
        ad.Opened += () => MainThreadDispatcher.Enqueue(() => Reports.OnShown(info.AdUnitId, flowSupported: false, info.NetworkName));
        ad.Paid += (value, currency, precision) => MainThreadDispatcher.Enqueue(() =>
            AdmobRevenue.Report(info, MaxRevenueReport.FormatOf(adType), value, currency, precision, Reports.OnImpressionTracked));
        ad.Clicked += () => MainThreadDispatcher.Enqueue(() => Reports.OnClicked(info));
        ad.Closed += () => MainThreadDispatcher.Enqueue(() => End(ad, () => Reports.OnDismissed(info.NetworkName)));
        ad.FailedToShow += reason => MainThreadDispatcher.Enqueue(() =>
            End(ad, () => Reports.OnFailedToPlay(info.AdUnitId, flowSupported: false, reason ?? "Unknown error")));
        // Told last, so that a listener that shows the ad at once finds its events tied.
        TellLoaded(info, flowSupported: false, Mediation);
    }

    /// <summary>The ad must be gone before the report, which asks for the next one.</summary>
    void End(AdmobAd ad, Action report)
    {
        ad.Destroy();
        // A newer ad may have been loaded while this one was on the screen, and that one must
        // stay.
        if (_ad == ad)
            _ad = null;
        report();
    }
}
