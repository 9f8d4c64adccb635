using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class AdTests
{
    static readonly ScreenInternal Somewhere = new("Somewhere");

    readonly TestScreen _screen = new();

    [Fact]
    public void A_video_pays_out_when_it_was_watched_and_closed()
    {
        using var run = Start();
        var answers = new List<RewardedAttemptResult>();
        Ads.RewardedVideo.Show(Somewhere, "test", answers.Add);
        // The button was pressed twice.
        Ads.RewardedVideo.Show(Somewhere, "test", answers.Add);
        Assert.Equal([RewardedAttemptResult.NotReady], answers);
        Assert.True(AppPauseTracker.IsPausedInternally);

        _screen.Close(wasWatched: true);
        Assert.Equal(RewardedAttemptResult.Success, answers[^1]);
        Assert.False(AppPauseTracker.IsPaused);

        run.Host.Run(2);
        Ads.RewardedVideo.Show(Somewhere, "test", answers.Add);
        _screen.Close(wasWatched: false);
        run.Host.Run(1.1);
        Assert.Equal(RewardedAttemptResult.Aborted, answers[^1]);
    }

    /// <summary>Whatever player, network and connection do: who asks for an ad gets one answer, and only a watched one is a success.</summary>
    [Fact]
    public void Ten_thousand_times_an_ad_is_asked_for_and_answered_once()
    {
        using var run = Start("""QZL_inter_config∫{"default": 2}""");
        var random = new Random(1);
        var answers = new int[10_000];
        var results = new Dictionary<string, int>();
        var watched = 0;
        for (var i = 0; i < answers.Length; i++)
        {
            var show = i;
            switch (random.Next(3))
            {
                case 0: Ads.Interstitial.Show(Somewhere, "test", result => Answer(show, "inter " + result)); break;
                case 1: Ads.RewardedVideo.Show(Somewhere, "test", result => Answer(show, "video " + result)); break;
                default: Ads.RewardedInter.Show(Somewhere, "test", result => Answer(show, "either " + result)); break;
            }
            if (random.Next(2) == 0)
                watched += _screen.Close(wasWatched: random.Next(3) > 0);
            AdNetwork.HasFill = random.Next(10) > 0;
            AdNetwork.FailsToPlay = random.Next(20) == 0;
            Network.IsReachable = random.Next(20) > 0;
            if (random.Next(50) == 0)
            {
                run.Host.Pause(true);
                run.Host.Skip(TimeSpan.FromSeconds(random.Next(4000)));
                run.Host.Pause(false);
            }
            run.Host.Frames(random.Next(120));
        }
        _screen.Close(wasWatched: false);
        run.Host.Run(2);

        Assert.All(answers, static count => Assert.Equal(1, count));
        Assert.Equal(watched, results.Where(result => result.Key.EndsWith("Success")).Sum(result => result.Value));
        // Every kind of answer must have come up, or this proves little.
        foreach (var result in (string[])["inter Success", "video Success", "either Success", "video Aborted", "inter Cooldown", "inter NoFill", "video NoConnectionWithFill", "inter FailedToPlay", "video FailedToPlay"])
            Assert.True(results.ContainsKey(result), $"{result} never happened: {string.Join(", ", results)}");

        void Answer(int show, string result)
        {
            answers[show]++;
            results[result] = results.GetValueOrDefault(result) + 1;
        }
    }

    ProgramRun Start(string config = "")
    {
        var run = new ProgramRun(beforeStart: () =>
        {
            Resources.Register(nameof(QuasselData), new QuasselData
            {
                ApplovinIOSBannerAdUnitId = "b",
                ApplovinIOSInterstitialAdUnitId = "i",
                ApplovinIOSRewardedAdUnitId = "r",
            });
            Resources.Register("QuasselRemoteDefaults", config);
            AdNetwork.Screen = _screen;
        });
        run.Host.Run(3);
        return run;
    }

    sealed class TestScreen : IAdScreen
    {
        (bool HasReward, Action<bool> Closed)? _open;

        public bool IsBannerVisible { get; private set; }

        public void Show(bool hasReward, Action<bool> closed)
        {
            Assert.Null(_open);
            _open = (hasReward, closed);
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

        public void ShowBanner() => IsBannerVisible = true;

        public void HideBanner() => IsBannerVisible = false;
    }
}
