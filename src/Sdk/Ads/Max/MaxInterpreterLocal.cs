using System;
using System.Collections.Generic;
using Tervin.Platform;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Speaks to the network that stands in for a real one on this computer.</summary>
sealed class MaxInterpreterLocal : BaseMaxInterpreter
{
    const string Network = "Test";

    readonly HashSet<string> _ready = [];
    bool _isInitialized;
    string? _banner;
    bool _isBannerVisible;

    public override bool IsInitialized => _isInitialized;

    public override void InitializeSdk() => Later(0, () =>
    {
        _isInitialized = true;
        Initialized?.Invoke();
    });

    public override void CreateBanner(string adUnitIdentifier, string placement)
    {
        _banner = adUnitIdentifier;
        LoadBanner(adUnitIdentifier);
    }

    public override void DestroyBanner(string adUnitIdentifier)
    {
        HideBanner(adUnitIdentifier);
        _banner = null;
    }

    public override void LoadBanner(string adUnitIdentifier) => Load(adUnitIdentifier, Banner, () =>
    {
        if (_banner != adUnitIdentifier)
            return false;
        Later(AdNetwork.BannerTime, () =>
        {
            if (_isBannerVisible)
                LoadBanner(adUnitIdentifier);
        });
        return true;
    });

    public override void ShowBanner(string adUnitIdentifier)
    {
        _isBannerVisible = true;
        AdNetwork.Screen?.ShowBanner();
    }

    public override void HideBanner(string adUnitIdentifier)
    {
        _isBannerVisible = false;
        AdNetwork.Screen?.HideBanner();
    }

    public override bool IsInterstitialReady(string adUnitIdentifier) => _ready.Contains(adUnitIdentifier);

    public override void LoadInterstitial(string adUnitIdentifier) => Load(adUnitIdentifier, Interstitial, () => _ready.Add(adUnitIdentifier));

    public override void ShowInterstitial(string adUnitIdentifier, string placement) => Show(adUnitIdentifier, Interstitial, hasReward: false);

    public override bool IsRewardedAdReady(string adUnitIdentifier) => _ready.Contains(adUnitIdentifier);

    public override void LoadRewardedAd(string adUnitIdentifier) => Load(adUnitIdentifier, Rewarded, () => _ready.Add(adUnitIdentifier));

    public override void ShowRewardedAd(string adUnitIdentifier, string placement) => Show(adUnitIdentifier, Rewarded, hasReward: true);

    /// <param name="take">Keeps the ad; false when nobody wants it any more.</param>
    void Load(string adUnit, MaxAdEvents events, Func<bool> take) => Later(AdNetwork.LoadTime, () =>
    {
        if (!AdNetwork.HasFill || AdNetwork.Screen == null || adUnit == "")
            events.LoadFailed?.Invoke(adUnit, adUnit == "" ? "No place" : "No fill");
        else if (take())
            events.Loaded?.Invoke(InfoOf(adUnit, events));
    });

    void Show(string adUnit, MaxAdEvents events, bool hasReward)
    {
        var info = InfoOf(adUnit, events);
        if (!_ready.Remove(adUnit) || AdNetwork.FailsToPlay || AdNetwork.Screen is not { } screen)
        {
            Later(0, () => events.DisplayFailed?.Invoke(info, "It cannot be shown"));
            return;
        }
        screen.Show(hasReward, wasWatched =>
        {
            if (hasReward && wasWatched)
                events.RewardReceived?.Invoke(info);
            events.Hidden?.Invoke(info);
        });
        events.Displayed?.Invoke(info);
        events.RevenuePaid?.Invoke(info);
    }

    MaxAdInfo InfoOf(string adUnit, MaxAdEvents events) => new(adUnit, events == Banner ? "BANNER" : events == Interstitial ? "INTER" : "REWARDED")
    {
        NetworkName = Network,
        CreativeId = "test",
        Revenue = AdNetwork.Revenue,
        RevenuePrecision = "exact",
        LatencyMillis = (long)(AdNetwork.LoadTime * 1000),
    };

    static void Later(double seconds, Action action) => CoroutineManager.InvokeAfterSecondsRealtime(action, (float)seconds);
}
