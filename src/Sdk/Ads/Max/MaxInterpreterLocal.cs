using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Speaks to the network that stands in for a real one on this computer.</summary>
class MaxInterpreterLocal : BaseMaxInterpreter
{
    const string Network = "Test";

    readonly HashSet<string> _ready = [];
    bool _isInitialized;
    bool _isBannerVisible;
    Routine? _banners;

    public override bool IsInitialized => _isInitialized;

    public override void InitializeSdk() => Later(0, () =>
    {
        _isInitialized = true;
        Initialized?.Invoke();
    });

    public override void CreateBanner(string adUnitIdentifier, string placement) => LoadBanner(adUnitIdentifier);

    public override void DestroyBanner(string adUnitIdentifier)
    {
        HideBanner(adUnitIdentifier);
        CoroutineManager.Stop(_banners);
    }

    public override void LoadBanner(string adUnitIdentifier)
    {
        CoroutineManager.Stop(_banners);
        _banners = CoroutineManager.Invoke(BringBanners(adUnitIdentifier));
    }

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

    public override void SetBannerExtraParameter(string adUnitIdentifier, string key, string value)
    {
        if (key == "ad_refresh_seconds")
            AdNetwork.BannerTime = int.Parse(value, CultureInfo.InvariantCulture);
    }

    public override bool IsInterstitialReady(string adUnitIdentifier) => _ready.Contains(adUnitIdentifier);

    public override void LoadInterstitial(string adUnitIdentifier) => Load(adUnitIdentifier, Interstitial);

    public override void ShowInterstitial(string adUnitIdentifier, string placement) => Show(adUnitIdentifier, Interstitial, hasReward: false);

    public override bool IsRewardedAdReady(string adUnitIdentifier) => _ready.Contains(adUnitIdentifier);

    public override void LoadRewardedAd(string adUnitIdentifier) => Load(adUnitIdentifier, Rewarded);

    public override void ShowRewardedAd(string adUnitIdentifier, string placement) => Show(adUnitIdentifier, Rewarded, hasReward: true);

    /// <summary>One after the other, until the place is given up. Each must have been seen before the next one comes.</summary>
    IEnumerator BringBanners(string adUnit)
    {
        while (true)
        {
            yield return Wait.RealSeconds(AdNetwork.LoadTime);
            if (HasAd(adUnit, Banner))
            {
                var info = InfoOf(adUnit, Banner);
                Banner.Loaded?.Invoke(info);
                yield return Wait.Until(() => _isBannerVisible);
                Banner.RevenuePaid?.Invoke(info);
            }
            yield return Wait.RealSeconds(AdNetwork.BannerTime);
            yield return Wait.While(static () => App.IsHeld);
        }
    }

    void Load(string adUnit, MaxAdEvents events) => Later(AdNetwork.LoadTime, () =>
    {
        if (HasAd(adUnit, events) && _ready.Add(adUnit))
            events.Loaded?.Invoke(InfoOf(adUnit, events));
    });

    static bool HasAd(string adUnit, MaxAdEvents events)
    {
        if (AdNetwork.HasFill && AdNetwork.Screen != null && adUnit != "")
            return true;
        events.LoadFailed?.Invoke(adUnit, adUnit == "" ? "No place" : "No fill");
        return false;
    }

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
        // Whoever asked for the ad has noted by then what it was for.
        Later(0, () => events.RevenuePaid?.Invoke(info));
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
