using System;
using System.Globalization;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.Native;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Banners of the network, which brings a new one every few seconds by itself.</summary>
sealed class MaxBannerController : BaseBannerController
{
    readonly BaseMaxInterpreter _instance;
    readonly PreBid _preBid;
    string _adUnitId = "";

    public MaxBannerController(BaseMaxInterpreter instance, PreBid preBid)
    {
        (_instance, _preBid) = (instance, preBid);
        RefreshAdUnitIds();
        var events = instance.Banner;
        events.Loaded += info =>
        {
            OnLoaded(info.AdUnitId, info.NetworkName, Math.Max(0, info.Revenue), info.CreativeId, "Max mediation");
            OnImpressionTracked((float)(Math.Max(0, info.Revenue) * 1000), info.LatencyMillis);
        };
        events.LoadFailed += (_, reason) => OnFailedToLoad(reason);
        events.Clicked += info => OnClicked(info.NetworkName, info.NetworkPlacement, info.CreativeId, info.Revenue);
        events.Expanded += static () => Log.Info(Tag.BNR, "Expanded");
        events.Collapsed += static () => Log.Info(Tag.BNR, "Collapsed");
    }

    protected override bool InitializedInternal => _instance.IsInitialized;

    public override void RefreshAdUnitIds()
    {
        _adUnitId = Ads.BannerMultipleMediation ? QuasselData.GetApplovinBannerMultiMediationAdUnit() : QuasselData.GetApplovinBannerAdUnit();
        _preBid.Ask(AdType.Banner, _adUnitId);
    }

    protected override void SetInitializationEventInternal(Action onInitialized) => _instance.Initialized += onInitialized;

    protected override void CreateInternal()
    {
        if (BannerConfig.BannerShiftRange == 0)
            _instance.CreateBanner(_adUnitId, App.Version);
        else
            CreateShifted();
        _instance.SetBannerExtraParameter(_adUnitId, "adaptive_banner", BannerConfig.AdaptiveBanner ? "true" : "false");
    }

    protected override void DestroyInternal() => _instance.DestroyBanner(_adUnitId);

    // Meanwhile the network must not load one by itself.
    protected override void LoadInternal()
    {
        SetManualFlow(true);
        _instance.LoadBanner(_adUnitId);
        SetManualFlow(false);
    }

    protected override void ShowInternal() => _instance.ShowBanner(_adUnitId);

    protected override void HideInternal() => _instance.HideBanner(_adUnitId);

    protected override void SetCeilingInternal(double ceiling) =>
        _instance.SetBannerExtraParameter(_adUnitId, MaxAdManager.PRICE_CEILING_KEY, ceiling.ToString(CultureInfo.InvariantCulture));

    protected override void SetRefreshRateInternal(int refreshRate) =>
        _instance.SetBannerExtraParameter(_adUnitId, "ad_refresh_seconds", refreshRate.ToString(CultureInfo.InvariantCulture));

    void CreateShifted()
    {
        var room = NativeData.SafeArea.Size / Screen.Scale;
        var size = BannerConfig.AdaptiveBanner ? Size * (room.X / Size.X) : NativeData.IsTablet ? new Vector2(728, 90) : new Vector2(320, 50);
        var range = BannerConfig.BannerShiftRange;
        var shift = MathF.Round(Random.Shared.Next(-range, range + 1) / Screen.Scale);
        _instance.SetBannerWidth(_adUnitId, (int)MathF.Round(size.X));
        _instance.CreateBanner(_adUnitId, (room.X - size.X) / 2 + shift, room.Y - size.Y, App.Version);
    }

    void SetManualFlow(bool enabled)
    {
        foreach (var key in (string[])["disable_auto_retries", "disable_precache"])
            _instance.SetBannerExtraParameter(_adUnitId, key, enabled ? "true" : "false");
        _instance.SetBannerAutoRefresh(_adUnitId, !enabled);
    }
}
