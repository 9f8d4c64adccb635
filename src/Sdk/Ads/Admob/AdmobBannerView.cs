using System;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization.Admob;

/// <summary>A place for banners at the lower edge, which are renewed by themselves. It tells on any thread what becomes of them.</summary>
sealed class AdmobBannerView(string adUnit)
{
    Routine? _banners;
    bool _isVisible;

    public event Action? Loaded;

    public event Action<string?>? LoadFailed;

    public event Action<long, string, string>? Paid;

    public event Action? Clicked;

    /// <summary>What is behind the banner covers the game.</summary>
    public event Action? Opened;

    public event Action? Closed;

    public AdmobResponse? Response { get; private set; }

    public void Load()
    {
        CoroutineManager.Stop(_banners);
        _banners = CoroutineManager.Invoke(TestAds.BringBanners(
            adUnit,
            () => _isVisible,
            revenue =>
            {
                Response = AdmobSdk.ResponseFor(adUnit, revenue);
                AdmobSdk.CallBack(() => Loaded?.Invoke());
            },
            revenue => AdmobSdk.CallBack(() => Paid?.Invoke((long)Math.Round(revenue * 1_000_000), "USD", "Precise")),
            reason => AdmobSdk.CallBack(() => LoadFailed?.Invoke(reason))));
    }

    public void Show()
    {
        _isVisible = true;
        AdNetwork.Screen?.ShowBanner(Click);
    }

    public void Hide()
    {
        _isVisible = false;
        AdNetwork.Screen?.HideBanner();
    }

    public void Destroy()
    {
        Hide();
        CoroutineManager.Stop(_banners);
        Loaded = null;
        LoadFailed = null;
        Paid = null;
        Clicked = Opened = Closed = null;
    }

    // Behind a test ad there is nothing to see.
    void Click() => AdmobSdk.CallBack(() =>
    {
        Clicked?.Invoke();
        Opened?.Invoke();
        Closed?.Invoke();
    });
}
