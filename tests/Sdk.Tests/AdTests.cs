/*
 * Plays the part of a player who asks for ads, watches or leaves them, goes away and loses the
 * connection, and checks what the ad controllers answer, count and report. Each test starts a
 * program through the test screen with settings written as a name, the sign ∫ and JSON. An ad that
 * was shown stays open until Close ends it, and Close returns how many were watched, so tests add
 * that up or compare it with 0 and 1. Answers come through callbacks, some only after the host has
 * run on. Where reports matter, a recorder takes the place of the analytics after the start, so
 * that what the start itself reports is left out.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Monetization.Max;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class AdTests
{
    /// <summary>
    /// The name turns up again as screen=Somewhere in the expected revenue lines.
    /// </summary>
    static readonly ScreenInternal Somewhere = new("Somewhere");

    /// <summary>Enough for every kind of answer to come up.</summary>
    const int Rounds = 2000;

    /// <summary>
    /// xUnit makes a new instance of the class for every case, so no open ad is carried from one to
    /// the next.
    /// </summary>
    readonly TestScreen _screen = new();

    [Fact]
    public void A_video_pays_out_when_it_was_watched_and_closed()
    {
        using var run = _screen.Start();
        var answers = new List<RewardedAttemptResult>();
        Ads.RewardedVideo.Show(Somewhere, "test", answers.Add);
        // The button was pressed twice.
        Ads.RewardedVideo.Show(Somewhere, "test", answers.Add);
        // The second press is refused at once, while the first has no answer before its video is
        // closed.
        Assert.Equal([RewardedAttemptResult.NotReady], answers);
        Assert.True(AppPauseTracker.IsPausedInternally);

        _screen.Close(wasWatched: true);
        Assert.Equal(RewardedAttemptResult.Success, answers[^1]);
        Assert.False(AppPauseTracker.IsPaused);

        run.Host.Run(2);
        Ads.RewardedVideo.Show(Somewhere, "test", answers.Add);
        _screen.Close(wasWatched: false);
        // A success is there as soon as the video closes; for a video left early the test allows a
        // little over a second.
        run.Host.Run(1.1);
        Assert.Equal(RewardedAttemptResult.Aborted, answers[^1]);
    }

    [Fact]
    public void An_interstitial_stands_in_for_a_video_only_while_it_may_be_shown()
    {
        using var run = _screen.Start("""QZL_inter_config∫{"default": 600, "max_inter_per_session": 1}""", rewardedPlace: "");
        // Having bought freedom from ads does not stand in the way here, because the player asks
        // for this ad in return for a reward.
        UserData.SetNoAds();
        var answers = new List<RewardedAttemptResult>();
        Assert.True(Ads.RewardedInter.IsReady);

        Ads.RewardedInter.Show(Somewhere, "test", answers.Add);
        _screen.Close(wasWatched: true);
        run.Host.Run(3);
        // The one interstitial of the session is used up, and the 600 seconds between two have
        // hardly begun.
        Assert.False(Ads.RewardedInter.IsReady);
        Ads.RewardedInter.Show(Somewhere, "test", answers.Add);

        Assert.Equal([RewardedAttemptResult.Success, RewardedAttemptResult.NoFillFirstRequest], answers);
    }

    /// <summary>Whatever player, network and connection do: who asks for an ad gets one answer, and only a watched one is a success.</summary>
    [Theory]
    [InlineData("max")]
    [InlineData("dmax")]
    [InlineData("dxmax")]
    [InlineData("admob")]
    [InlineData("metica")]
    public void On_each_network_whoever_asks_for_an_ad_is_answered_once(string network)
    {
        // The short cooldown of 2 seconds lets many interstitials through and still refuses some.
        // The huge times for the background interstitial keep it from greeting the player after a
        // pause: nobody asked for such an ad, yet it would count as watched.
        using var run = _screen.Start($$"""
            QZL_inter_config∫{"default": 2}
            QZL_background_interstitial∫{"required_time": 2147483647, "maximum_required_time": 2147483647}
            {{OnlyFrom(network)}}
            """);
        // Makes sure that the rules took effect; otherwise every row might test the same network.
        Assert.StartsWith(network, Ads.RewardedVideo.GetType().Name, StringComparison.OrdinalIgnoreCase);
        // A fixed seed, so that a failure comes back on the next run.
        var random = new Random(1);
        var answers = new int[Rounds];
        var results = new Dictionary<string, int>();
        var watched = 0;
        for (var i = 0; i < answers.Length; i++)
        {
            // The callbacks may run in a later round. The loop variable is shared by all rounds,
            // so without this copy a late answer would be booked to the wrong request.
            var show = i;
            switch (random.Next(3))
            {
                case 0: Ads.Interstitial.Show(Somewhere, "test", result => Answer(show, "inter " + result)); break;
                case 1: Ads.RewardedVideo.Show(Somewhere, "test", result => Answer(show, "video " + result)); break;
                default: Ads.RewardedInter.Show(Somewhere, "test", result => Answer(show, "either " + result)); break;
            }
            // In about half of the rounds the ad stays open, so the next request meets one that is
            // still showing.
            if (random.Next(2) == 0)
                watched += _screen.Close(wasWatched: random.Next(3) > 0);
            // These hold from here into the next request: no fill in one of 10 rounds, a failure
            // to play in one of 20, no network in one of 20.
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
        // Ends an ad that the last round may have left open, and the two seconds after it let late
        // answers arrive before they are counted.
        watched += _screen.Close(wasWatched: false);
        run.Host.Run(2);

        Assert.All(answers, static count => Assert.Equal(1, count));
        // A success without a watched ad, or a watched ad without its success, makes the two sums
        // differ.
        Assert.Equal(watched, results.Where(result => result.Key.EndsWith("Success")).Sum(result => result.Value));
        // Every kind of answer must have come up, or this proves little.
        foreach (var result in (string[])["inter Success", "video Success", "either Success", "video Aborted", "inter Cooldown", "inter NoFill", "video NoConnectionWithFill", "inter FailedToPlay", "video FailedToPlay"])
            Assert.True(results.ContainsKey(result), $"{result} never happened: {string.Join(", ", results)}");

        // Counts per request to catch a second answer, and per kind to show that each one came up.
        void Answer(int show, string result)
        {
            answers[show]++;
            results[result] = results.GetValueOrDefault(result) + 1;
        }
    }

    /// <summary>
    /// The single entry of each list names no levels, so it holds for every player. The spacing
    /// matters too: another test puts more settings in by replacing pieces of this exact text.
    /// </summary>
    static string OnlyFrom(string network) =>
        $$"""QZL_mediation_rules∫{"b": [{"n": "{{network}}"}], "i": [{"n": "{{network}}"}], "r": [{"n": "{{network}}"}]}""";

    [Fact]
    public void A_network_that_rests_neither_counts_nor_answers_the_ads_of_its_successor()
    {
        using var run = _screen.Start(OnlyFrom("max"));
        // The dictionary is keyed by the name, so only the JSON behind the sign ∫ goes in.
        RemoteConfigPanel.ModifiedParametersDict["QZL_mediation_rules"] = OnlyFrom("dmax").Split('∫')[1];
        Ads.InitAdManagers();
        run.Host.Run(2);
        var analytics = new RecordedAnalytics();
        // The recorder comes in after the change of networks, so the lines counted below belong to
        // the one ad that follows. If the resting network still listened, each line would be there
        // twice.
        Analytics.Instance = analytics;

        Ads.Interstitial.Show(Somewhere, "test");
        _screen.Close(wasWatched: true);
        run.Host.Run(2);

        Assert.Single(analytics.Lines, static line => line.StartsWith("Inter_Impression"));
        Assert.Single(analytics.Lines, static line => line.StartsWith("Inter_Loaded"));
        Assert.Equal(1, SuperUser.InterStats.ImpressionCount);
    }

    /// <summary>The regular place pays 4 for a thousand views. Half as much again is asked of the other one, then less each time.</summary>
    [Theory]
    [InlineData("dmax", "i1", 6, "i1 i1 i1 i1 i1")]
    [InlineData("dmax", "i1", 4, "i i i i i")]
    [InlineData("dxmax", "i2", 6.5, "i i2 i2 i2 i2")]
    [InlineData("dxmax", "i2", 4.5, "i i i2 i2 i2")]
    [InlineData("dxmax", "i2", 4.2, "i i i i i")]
    public void Of_two_places_the_one_that_pays_more_is_seen(string network, string place, double ecpm, string seen)
    {
        // The prices must stand before the start, when the first ads are loaded. The empty entry
        // put in front of the interstitial rules must not keep the one behind it from being used.
        // A replacement that finds no match changes nothing and gives no error.
        using var run = _screen.Start(OnlyFrom(network).Replace("{\"b\"", "{\"drt\": 1, \"dcw\": 0, \"b\"").Replace("\"i\": [", "\"i\": [null, "), beforeStart: () =>
        {
            AdNetwork.SetPrice("i", 0.004);
            AdNetwork.SetPrice(place, ecpm / 1000);
        });
        var analytics = new RecordedAnalytics();
        Analytics.Instance = analytics;
        for (var i = 0; i < 5; i++)
        {
            Ads.Interstitial.Show(Somewhere, "test");
            run.Host.Frames(2);
            _screen.Close(wasWatched: true);
            // Whoever was refused is asked again a little later.
            run.Host.Run(15);
        }
        // Takes the place from each revenue line: the text between "ad_unit_name=" and the next
        // space.
        Assert.Equal(seen, string.Join(' ', analytics.Lines.Where(static line => line.StartsWith("Ad_Revenue")).Select(static line => line.Split("ad_unit_name=")[1].Split(' ')[0])));
    }

    /// <summary>Steps: "5" reaches a level, "+60" waits so many seconds, "away" comes back from elsewhere; then an interstitial is asked for.</summary>
    [Theory]
    [InlineData("", "Success")]
    [InlineData("\"min_level\": 20", "LowLevel")]
    [InlineData("\"min_level\": 20", "20 Success")]
    [InlineData("\"min_required_days\": 2", "InsufficientDays")]
    [InlineData("\"min_level\": 20, \"min_required_days\": 2, \"constraint_logic\": \"or\"", "20 Success")]
    [InlineData("\"first_session_skip\": true", "NoAdFirstSession away Success")]
    [InlineData("\"default\": 60", "Success +50 Cooldown +11 Success")]
    [InlineData("\"default\": 60, \"change\": -10, \"every_x_levels\": 20, \"minimum\": 30", "45 Success +35 Cooldown +6 Success")]
    [InlineData("\"level_interval\": 3", "5 Success 7 LevelCooldown 8 Success")]
    [InlineData("\"max_inter_per_session\": 2", "Success Success SessionLimit away Success")]
    public void Interstitials_keep_their_distance(string config, string steps)
    {
        using var run = _screen.Start($"QZL_inter_config∫{{{config}}}");
        foreach (var step in steps.Split(' '))
        {
            // Must be asked before the level is, for a number with a plus sign would also be read
            // as a level.
            if (step[0] == '+')
            {
                run.Host.Run(int.Parse(step));
            }
            else if (step == "away")
            {
                run.Host.Pause(true);
                // An hour away begins a new session, which lifts the limits of the last one.
                run.Host.Skip(TimeSpan.FromHours(1));
                run.Host.Pause(false);
                run.Host.Run(1);
                // Coming back may itself bring an ad, which has to be gone before the next
                // request.
                _screen.Close(wasWatched: true);
            }
            else if (int.TryParse(step, out var level))
            {
                UserData.SetProgress(level);
            }
            else
            {
                run.Host.Run(1.5);
                AdAttemptResult? answer = null;
                Ads.Interstitial.Show(Somewhere, "test", result => answer = result);
                _screen.Close(wasWatched: true);
                // If no answer came, the text is empty and the comparison fails.
                Assert.Equal(step, answer.ToString());
            }
        }
    }

    /// <summary>
    /// A null result means that no attempt is reported at all, unlike a refusal, which is reported
    /// with its reason.
    /// </summary>
    [Theory]
    [InlineData("\"required_time\": 60, \"maximum_required_time\": 60", 50, AdAttemptResult.Success)]
    [InlineData("\"required_time\": 60, \"maximum_required_time\": 60", 40, null)]
    [InlineData("\"timeout\": 100", 90, AdAttemptResult.Success)]
    [InlineData("\"timeout\": 100", 110, AdAttemptResult.BGTimeout)]
    [InlineData("\"restrictions\": [\"First\"]", 90, AdAttemptResult.SceneRestriction)]
    [InlineData("\"minimum_level\": 5", 90, AdAttemptResult.LowLevel)]
    public void Who_comes_back_may_be_greeted_by_an_ad(string config, int secondsAway, AdAttemptResult? result)
    {
        using var run = _screen.Start($"QZL_background_interstitial∫{{{config}}}");
        var analytics = new RecordedAnalytics();
        Analytics.Instance = analytics;

        run.Host.Pause(true);
        run.Host.Skip(TimeSpan.FromSeconds(secondsAway));
        run.Host.Pause(false);
        run.Host.Frames(3);

        // The status is the last word of the line and is written as the number of the enum value.
        // Without such a line Find returns null, which is what the row with null expects.
        Assert.Equal(result is { } status ? $"status={(int)status}" : null, analytics.Lines.Find(static line => line.StartsWith("Inter_Attempt"))?.Split(' ')[^1]);
        Assert.Equal(result == AdAttemptResult.Success ? 1 : 0, _screen.Close(wasWatched: true));
    }

    [Fact]
    public void A_screen_may_prepare_the_player_for_the_ad_on_coming_back()
    {
        using var run = _screen.Start("""QZL_background_interstitial∫{"pre_bg_inter_screen_enabled": true}""");
        DeveloperData.Instance.PreBackgroundInterPrefab = new Template<Preparation>("Preparation", static (screen, _) => screen.Add<Canvas>());
        Ads.Interstitial.SetBGInterScreenActive(true);
        run.Host.Pause(true);
        run.Host.Skip(TimeSpan.FromSeconds(90));
        run.Host.Pause(false);
        run.Host.Frames(3);
        // Nothing is open yet: the ad waits until the preparing screen is dismissed.
        Assert.Equal(0, _screen.Close(wasWatched: true));

        Scenes.Find<Preparation>()!.Dismiss();
        run.Host.Frames(3);
        Assert.Null(Scenes.Find<Preparation>());
        Assert.Equal(1, _screen.Close(wasWatched: true));
    }

    [Fact]
    public void Only_an_ad_that_would_have_come_counts_as_missed()
    {
        using var run = _screen.Start("""QZL_inter_config∫{"default": 60}""");
        Ads.Interstitial.Show(Somewhere, "test");
        _screen.Close(wasWatched: true);
        Network.IsReachable = false;
        run.Host.Run(6);
        Ads.Interstitial.Show(Somewhere, "test");
        // Only some six seconds have passed of the 60, so this ad would have been refused with a
        // network too, and the share stays at 1 of 1.
        Assert.Equal(1, PenaltyManager.GetWatchedInterstitialRatio());

        run.Host.Run(60);
        Ads.Interstitial.Show(Somewhere, "test");
        // Now the missing network alone stood in the way: 1 watched and 1 missed make 0.5.
        Assert.Equal(0.5f, PenaltyManager.GetWatchedInterstitialRatio());
    }

    /// <summary>
    /// A player called back keeps the banner controller and is refused interstitials for a while;
    /// one who buys gets the placeholder instead. If both apply, the purchase decides.
    /// </summary>
    [Theory]
    [InlineData(true, false, "MaxBannerController", AdAttemptResult.Reengagement)]
    [InlineData(false, true, "BannerVipPlaceholder", AdAttemptResult.NoAds)]
    [InlineData(true, true, "BannerVipPlaceholder", AdAttemptResult.NoAds)]
    public void Who_is_free_of_ads_may_still_watch_one_for_a_reward(bool isCalledBack, bool buys, string banner, AdAttemptResult refusal)
    {
        using var run = _screen.Start("""QZL_banner_config∫{"min_level": 0}""");
        if (isCalledBack)
            UserData.SetTempNoAds(1, NoAdsReason.Reengagement);
        if (buys)
            UserData.SetNoAds();

        Assert.Equal((banner, refusal), (Ads.Banner.GetType().Name, Ads.Interstitial.CanShow()));
        RewardedAttemptResult? answer = null;
        Ads.RewardedInter.Show(Somewhere, "test", result => answer = result);
        _screen.Close(wasWatched: true);
        Assert.Equal(RewardedAttemptResult.Success, answer);
    }

    [Fact]
    public void Revenue_is_reported_with_what_the_ad_was_for()
    {
        using var run = _screen.Start("""QZL_banner_config∫{"min_level": 0}""", rewardedPlace: "");
        var analytics = new RecordedAnalytics();
        Analytics.Instance = analytics;
        // Set after the start, so it touches only what is loaded from now on. The interstitial and
        // the banner that are already there keep their 0.005, while the interstitial loaded after
        // the first showing brings 0.
        AdNetwork.Revenue = 0;
        Assert.True(MaxRevenueRegistry.TryGetInterstitialRevenue("i", out var revenue));
        Assert.Equal(0.005, revenue);

        Ads.Interstitial.Show(Somewhere, "break");
        run.Host.Frames(2);
        // Showing the ad takes its price out of the registry.
        Assert.False(MaxRevenueRegistry.TryGetInterstitialRevenue("i", out _));
        _screen.Close(wasWatched: true);
        run.Host.Run(2);
        // One that brings nothing serves the player as well.
        Assert.True(Ads.RewardedInter.IsReady);
        Ads.RewardedInter.Show(Somewhere, "coins");
        run.Host.Frames(2);
        Ads.Banner.Show();
        run.Host.Frames(2);

        const string start = "Ad_Revenue ad_platform=Max ad_source=Test ad_unit_name=";
        // The lines come in the order of showing. The banner has neither screen nor reason, as
        // nobody named them for it.
        Assert.Equal(
            [
                start + "i ad_format=Fullscreen value=0.005 currency=USD precision=exact screen=Somewhere reason=break creative_id=test",
                start + "i ad_format=RewardedInter value=0 currency=USD precision=exact screen=Somewhere reason=coins creative_id=test",
                start + "b ad_format=Banner value=0.005 currency=USD precision=exact creative_id=test",
            ],
            analytics.Lines.Where(static line => line.StartsWith("Ad_Revenue")));
    }

    /// <summary>
    /// Stands for the screen shown before the ad. It keeps the callback it is given and passes the
    /// player's consent on through it.
    /// </summary>
    sealed class Preparation : Component, IPreBGInterScreen
    {
        Action? _onDismiss;

        public void Initialize(Action onDismiss) => _onDismiss = onDismiss;

        /// <summary>
        /// Needs Initialize to have run, for without the callback this throws.
        /// </summary>
        public void Dismiss() => _onDismiss!();
    }
}
