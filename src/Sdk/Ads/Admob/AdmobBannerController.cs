/*
 * Drives one AdmobBannerView on behalf of the banner base class. CreateInternal builds the view,
 * ties its events and starts loading; each event is queued to the main thread and passed to the
 * base class's handlers. RefreshAdUnitIds only stores the id, so a new one reaches the network
 * with the next view that is created.
 */
using System;
using Tervin.Quassel.Core;
using Tervin.Quassel.Monetization.Max;
using Tervin.Quassel.Tools.Misc;

namespace Tervin.Quassel.Monetization.Admob;

/// <summary>Banners of the network, in one view that is made anew when there may be banners again.</summary>
sealed class AdmobBannerController : BaseBannerController
{
    string _adUnitId = "";
    AdmobBannerView? _bannerView;

    public AdmobBannerController() => RefreshAdUnitIds();

    protected override bool InitializedInternal => AdmobAdManager.IsInitialized;

    public override void RefreshAdUnitIds() =>
        _adUnitId = Ads.BannerMultipleMediation ? QuasselData.GetAdMobBannerMultiMediationAdUnit() : QuasselData.GetAdMobBannerAdUnit();

    protected override void SetInitializationEventInternal(Action onInitialized) => AdmobAdManager.AddSdkInitializedListener(onInitialized);

    protected override void CreateInternal()
    {
        // An old view must go first, since it would keep loading and reporting beside the new one.
        DestroyInternal();
        var view = _bannerView = new AdmobBannerView(_adUnitId);
        view.Loaded += () => MainThreadDispatcher.Enqueue(() => OnLoaded(InfoOf(view), flowSupported: false, "AdMob mediation"));
        view.LoadFailed += reason => MainThreadDispatcher.Enqueue(() => OnFailedToLoad(flowSupported: false, reason ?? "Unknown error"));
        view.Paid += (value, currency, precision) => MainThreadDispatcher.Enqueue(() => OnPaid(InfoOf(view), value, currency, precision));
        view.Clicked += () => MainThreadDispatcher.Enqueue(() => OnClicked(InfoOf(view)));
        view.Opened += () => MainThreadDispatcher.Enqueue(OnExpanded);
        view.Closed += () => MainThreadDispatcher.Enqueue(OnCollapsed);
        view.Load();
    }

    protected override void DestroyInternal()
    {
        _bannerView?.Destroy();
        _bannerView = null;
    }

    protected override void LoadInternal()
    {
        // CreateInternal already loads, so only a view that is there needs the call.
        if (_bannerView == null)
            CreateInternal();
        else
            _bannerView.Load();
    }

    protected override void ShowInternal() => _bannerView?.Show();

    protected override void HideInternal() => _bannerView?.Hide();

    protected override void SetCeilingInternal(double ceiling)
    {
    }

    protected override void SetRefreshRateInternal(int refreshRate)
    {
    }

    /// <summary>
    /// Reads the response when the queued event runs, not when it was raised. With no response the
    /// info is AdmobRevenue.Unknown, which still carries the ad unit.
    /// </summary>
    AdInfo InfoOf(AdmobBannerView view) => AdmobRevenue.GetLoadInfoFromResponse(_adUnitId, view.Response);

    /// <summary>
    /// The price for a thousand views comes back through the callback: 2500 millionths for one view
    /// are tracked as 2.5.
    /// </summary>
    void OnPaid(AdInfo info, long value, string currency, string precision) => AdmobRevenue.Report(
        info, MaxRevenueReport.FormatOf(AdType.Banner), value, currency, precision, ecpm => OnImpressionTracked(ecpm, info.LatencyMillis));
}
