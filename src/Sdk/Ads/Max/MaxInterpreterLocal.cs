/*
 * Plays the part of an ad network on this computer, so that controllers go through their usual
 * steps. Loads come from TestAds, wait in _ready under their place id until Show takes them out,
 * and are told of through the events of their kind. Interstitials and rewarded videos share Load,
 * Show, _ready and _floors, so a place id must belong to one kind only. Banners share a single
 * routine and a single visibility flag, whatever their place.
 */
using System.Collections.Generic;
using System.Globalization;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Monetization.Max;

/// <summary>Speaks to the network that stands in for a real one on this computer.</summary>
class MaxInterpreterLocal : BaseMaxInterpreter
{
    readonly Dictionary<string, AdInfo> _ready = [];
    /// <summary>
    /// The least revenue for one view by place, not for a thousand; NoteFloor converts it.
    /// </summary>
    readonly Dictionary<string, double> _floors = [];
    bool _isInitialized;
    bool _isBannerVisible;
    AdInfo? _banner;
    Routine? _banners;

    public override bool IsInitialized => _isInitialized;

    public override void SetHasUserConsent(bool consent) => AdNetwork.HasConsent = consent;

    /// <summary>
    /// Told through Later, so that handlers added right after this call are still heard. The flag
    /// is set first, as a handler may ask IsInitialized.
    /// </summary>
    public override void InitializeSdk() => TestAds.Later(0, () =>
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
        // One banner routine runs at a time, so a new load replaces the one before.
        CoroutineManager.Stop(_banners);
        // Visibility is passed as a function, so the running routine sees later changes. Each
        // loaded ad is kept in _banner for the click to report.
        _banners = CoroutineManager.Invoke(TestAds.BringBanners(
            adUnitIdentifier,
            () => _isBannerVisible,
            revenue => Banner.Loaded?.Invoke(_banner = InfoOf(adUnitIdentifier, "BANNER", revenue)),
            revenue => TellPaid(Banner, InfoOf(adUnitIdentifier, "BANNER", revenue)),
            reason => Banner.LoadFailed?.Invoke(adUnitIdentifier, reason)));
    }

    public override void ShowBanner(string adUnitIdentifier)
    {
        _isBannerVisible = true;
        // The field is read at the click, so the click names the banner loaded last and not the
        // one present when this was called.
        AdNetwork.Screen?.ShowBanner(() => Banner.Clicked?.Invoke(_banner!));
    }

    public override void HideBanner(string adUnitIdentifier)
    {
        _isBannerVisible = false;
        AdNetwork.Screen?.HideBanner();
    }

    public override void SetBannerExtraParameter(string adUnitIdentifier, string key, string value)
    {
        // Other keys have no effect here. The value must be a whole number, or Parse throws.
        if (key == "ad_refresh_seconds")
            AdNetwork.BannerTime = int.Parse(value, CultureInfo.InvariantCulture);
    }

    public override bool IsInterstitialReady(string adUnitIdentifier) => _ready.ContainsKey(adUnitIdentifier);

    public override void LoadInterstitial(string adUnitIdentifier) => Load(adUnitIdentifier, Interstitial, "INTER");

    public override void ShowInterstitial(string adUnitIdentifier, string placement) => Show(adUnitIdentifier, Interstitial, hasReward: false);

    public override void SetInterstitialExtraParameter(string adUnitIdentifier, string key, string value) => NoteFloor(adUnitIdentifier, key, value);

    public override bool IsRewardedAdReady(string adUnitIdentifier) => _ready.ContainsKey(adUnitIdentifier);

    public override void LoadRewardedAd(string adUnitIdentifier) => Load(adUnitIdentifier, Rewarded, "REWARDED");

    public override void ShowRewardedAd(string adUnitIdentifier, string placement) => Show(adUnitIdentifier, Rewarded, hasReward: true);

    public override void SetRewardedAdExtraParameter(string adUnitIdentifier, string key, string value) => NoteFloor(adUnitIdentifier, key, value);

    protected virtual void TellPaid(AdEvents events, AdInfo info) => events.RevenuePaid?.Invoke(info);

    void NoteFloor(string adUnit, string key, string value)
    {
        // Ceilings are ignored. A floor of 2.5 for a thousand views is kept as 0.0025 for one.
        if (key == MaxAdManager.PRICE_FLOOR_KEY)
            _floors[adUnit] = double.Parse(value, CultureInfo.InvariantCulture) / 1000;
    }

    /// <summary>
    /// A place without a noted floor loads with 0 as its least revenue.
    /// </summary>
    void Load(string adUnit, AdEvents events, string format) => TestAds.Load(
        adUnit,
        _floors.GetValueOrDefault(adUnit),
        revenue =>
        {
            var info = InfoOf(adUnit, format, revenue);
            // A place holds one ad: while one waits, a new one is dropped and Loaded is not
            // raised.
            if (_ready.TryAdd(adUnit, info))
                events.Loaded?.Invoke(info);
        },
        reason => events.LoadFailed?.Invoke(adUnit, reason));

    void Show(string adUnit, AdEvents events, bool hasReward)
    {
        // The ad is taken out before the screen is asked, so it is used up even when TestAds
        // refuses. Without an ad the screen is not asked at all.
        if (!_ready.Remove(adUnit, out var info) || !TestAds.Show(hasReward, Close))
        {
            // The failure has to name a place: the ad just removed if the screen refused it, or a
            // bare one if none was loaded.
            var lost = info ?? new AdInfo(adUnit, "");
            TestAds.Later(0, () => events.DisplayFailed?.Invoke(lost, "It cannot be shown"));
            return;
        }
        events.Displayed?.Invoke(info);
        // Whoever asked for the ad has noted by then what it was for.
        TestAds.Later(0, () => TellPaid(events, info));

        void Close(bool wasWatched)
        {
            // The reward is told before Hidden, so it is known when the ad closes. An interstitial
            // raises none, even when watched to its end.
            if (hasReward && wasWatched)
                events.RewardReceived?.Invoke(info);
            events.Hidden?.Invoke(info);
        }
    }

    /// <summary>
    /// LoadTime is in seconds, so 1.5 becomes a latency of 1500 milliseconds.
    /// </summary>
    static AdInfo InfoOf(string adUnit, string format, double revenue) => new(adUnit, format)
    {
        NetworkName = TestAds.NetworkName,
        CreativeId = "test",
        Revenue = revenue,
        RevenuePrecision = "exact",
        LatencyMillis = (long)(AdNetwork.LoadTime * 1000),
    };
}
