/*
 * Opens a new test ad for each Show, 6 seconds long with a reward and 5 without. The banner is
 * made on demand, then hidden and shown again instead of being rebuilt.
 */
using System;
using Tervin.Engine;
using Tervin.Platform;

namespace Tervin.Trellan.StandIns;

/// <summary>Shows the test network's ads: each says what it is.</summary>
public sealed class AdScreen : IAdScreen
{
    const float RewardedTime = 6;
    const float InterstitialTime = 5;

    TestBanner? _banner;

    public void Show(bool hasReward, Action<bool> closed) => TestAd.Open(hasReward ? RewardedTime : InterstitialTime, hasReward, closed);

    public void ShowBanner(Action touched)
    {
        if (!_banner.Exists())
            _banner = TestBanner.Open();
        // Set on each call, so that a reused banner answers its latest caller.
        _banner!.Touched = touched;
        _banner.Object.Active = true;
    }

    public void HideBanner()
    {
        if (_banner.Exists())
            _banner.Object.Active = false;
    }
}
