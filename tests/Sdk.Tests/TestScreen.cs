using System;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>Shows ads to a test, which decides how each of them ends.</summary>
sealed class TestScreen : IAdScreen
{
    (bool HasReward, Action<bool> Closed)? _open;

    public bool IsBannerVisible => TouchBanner != null;

    /// <summary>Touches the banner, if there is one.</summary>
    public Action? TouchBanner { get; private set; }

    public void Show(bool hasReward, Action<bool> closed)
    {
        Assert.Null(_open);
        _open = (hasReward, closed);
    }

    /// <summary>Starts a program whose ads come here; the player is new and has all kinds of them.</summary>
    public ProgramRun Start(string config = "", string rewardedPlace = "r", Action? beforeStart = null)
    {
        var run = new ProgramRun(beforeStart: () =>
        {
            Resources.Register(nameof(QuasselData), new QuasselData
            {
                ApplovinAndroidBannerAdUnitId = "b",
                ApplovinAndroidInterstitialAdUnitId = "i",
                ApplovinAndroidRewardedAdUnitId = rewardedPlace,
                ApplovinAndroidInterstitialABTestAdUnitId = "i1,i2",
                ApplovinAndroidRewardedABTestAdUnitId = "r1,r2",
                AdMobAndroidBannerAdUnitId = "b",
                AdMobAndroidInterstitialAdUnitId = "i",
                AdMobAndroidRewardedAdUnitId = rewardedPlace,
                MeticaAppID = "test",
                MeticaAPIKey = "test",
            });
            Resources.Register("QuasselRemoteDefaults", config);
            AdNetwork.Screen = this;
            beforeStart?.Invoke();
        });
        run.Host.Run(3);
        return run;
    }

    /// <summary>Returns how many successes follow: one for a watched video or any interstitial.</summary>
    public int Close(bool wasWatched)
    {
        if (_open is not var (hasReward, closed))
            return 0;
        _open = null;
        closed(wasWatched);
        return wasWatched || !hasReward ? 1 : 0;
    }

    public void ShowBanner(Action touched) => TouchBanner = touched;

    public void HideBanner() => TouchBanner = null;
}
