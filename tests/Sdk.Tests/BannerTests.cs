/*
 * Checks when a banner is on the screen, how much room the layout keeps for it, what is reported
 * about it and where it stands. The tests of the whole path start a program through TestScreen
 * with a banner setting, change the surroundings and let time run before they look. The tests of
 * the place build MaxBannerController themselves on a NetworkOfPlaces, which notes where each
 * banner is created. There the order of Initialize, Deactivate and InitializeSdk decides whether a
 * banner is created at all.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Monetization.Max;
using Tervin.Quassel.Tools;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class BannerTests
{
    readonly TestScreen _screen = new();

    [Theory]
    [InlineData("")]
    [InlineData(", \"blocker\": null, \"background\": null")]
    [InlineData(", \"shift\": true, \"shift_range\": 2147483647")]
    public void The_layout_makes_room_for_the_banner_while_there_may_be_one(string config)
    {
        // A case that adds settings brings its own leading comma, since min_level always comes
        // first.
        using var run = _screen.Start($"QZL_banner_config∫{{\"min_level\": 0{config}}}");
        var heard = new List<float>();
        BottomArea.AddPersistentListener((height, _) => heard.Add(height));
        // About 0.0966 of the height, where 375 and 667 are the window size that the test returns
        // to later. The result is compared exactly, so putting the factors in another order could
        // fail by a rounding.
        const float room = 375f / 320 * 55 / 667;
        Assert.False(_screen.IsBannerVisible);

        Expect(() => Ads.Banner.Show(), room, isVisible: true);
        // Without a connection the banner goes but its room stays, so the layout does not jump
        // when it comes back. The same holds after Hide. The room is given up only in the wide
        // window and for players without ads.
        Expect(() => Network.IsReachable = false, room, isVisible: false);
        Expect(() => Network.IsReachable = true, room, isVisible: true);
        Expect(() => run.Host.Resize(1200, 800), 0, isVisible: false);
        Expect(() => run.Host.Resize(375, 667), room, isVisible: true);
        Expect(() => Ads.Banner.Hide(), room, isVisible: false);
        Expect(UserData.SetNoAds, 0, isVisible: false);
        // Shows nothing while ads are off, but the wish is remembered: revoking that state below
        // brings the banner without another Show.
        Expect(() => Ads.Banner.Show(), 0, isVisible: false);
        Expect(UserData.RevokeNoAds, room, isVisible: true);

        void Expect(Action change, float height, bool isVisible)
        {
            change();
            run.Host.Run(5);
            Assert.Equal((height, isVisible), (BottomArea.RelativeSafeHeight, _screen.IsBannerVisible));
            // The last height heard must match the current one. As long as nothing has been heard,
            // the height is compared with itself and the check passes.
            Assert.Equal(height, heard.Count > 0 ? heard[^1] : height);
        }
    }

    [Theory]
    [InlineData("dmax", "Max")]
    [InlineData("admob", "AdMob")]
    [InlineData("metica", "Max")]
    public void Every_network_brings_banners_and_reports_what_they_pay_and_who_touches_them(string network, string platform)
    {
        // With two dollar signs single braces are plain text, and only the doubled ones take the
        // name. The network is set for banners, interstitials and rewarded ads alike.
        using var run = _screen.Start($$"""
            QZL_banner_config∫{"min_level": 0}
            QZL_mediation_rules∫{"b": [{"n": "{{network}}"}], "i": [{"n": "{{network}}"}], "r": [{"n": "{{network}}"}]}
            """);
        var analytics = new RecordedAnalytics();
        Analytics.Instance = analytics;
        Ads.Banner.Show();
        run.Host.Run(2);

        Assert.True(_screen.IsBannerVisible);
        Assert.Single(analytics.Lines, line => line.StartsWith($"Ad_Revenue ad_platform={platform} ad_source=Test ad_unit_name=b ad_format=Banner value=0.005"));
        // The action may be null while no banner is shown, so the touch comes after the check that
        // one is visible.
        _screen.TouchBanner!();
        run.Host.Frames();
        Assert.Single(analytics.Lines, static line => line.StartsWith("Banner_Clicked network=Test"));
        // Hiding works at once, as no frame runs before the check.
        Ads.Banner.Hide();
        Assert.False(_screen.IsBannerVisible);
    }

    [Fact]
    public void Banners_follow_one_another_after_a_failure_too_and_never_faster()
    {
        using var run = _screen.Start("""QZL_banner_config∫{"min_level": 0, "timer": 10}""");
        Ads.Banner.Show();
        AdNetwork.HasFill = false;
        for (var i = 0; i < 3; i++)
        {
            // Each change of the connection could tempt the banner to load again. With no ads to
            // be had, none may appear, and the changes must not make later banners come faster.
            Network.IsReachable = !Network.IsReachable;
            run.Host.Run(6);
        }
        Network.IsReachable = true;
        run.Host.Run(6);
        Assert.False(_screen.IsBannerVisible);

        AdNetwork.HasFill = true;
        // One more than the timer of 10, so the next attempt is sure to have come.
        run.Host.Run(11);
        Assert.True(_screen.IsBannerVisible);
        var before = SuperUser.BannerStats.ImpressionCount;
        // 55 holds five rounds of 10, with half a round to spare so that small delays do not
        // change the count.
        run.Host.Run(55);
        Assert.Equal(before + 5, SuperUser.BannerStats.ImpressionCount);
    }

    [Theory]
    [InlineData("", null)]
    [InlineData("\"shift\": true, \"shift_range\": 0, \"adaptive_banner\": false", null)]
    [InlineData("\"shift\": true, \"shift_range\": 3, \"adaptive_banner\": false", 27.5f)]
    [InlineData("\"shift\": true, \"shift_range\": 3", 0f)]
    public void A_banner_may_stand_a_little_beside_the_middle(string config, float? middle)
    {
        using var run = _screen.Start($"QZL_banner_config∫{{{config}}}");
        run.Host.Resize(750, 1334);
        var network = new NetworkOfPlaces();
        network.InitializeSdk();
        run.Host.Frames(2);
        // The shift differs from banner to banner, so 200 are made to be sure that every possible
        // place turns up.
        for (var i = 0; i < 200; i++)
            new MaxBannerController(network, new PreBid(new AmazonInterpreterPlaceholder(), network)).Initialize();

        Assert.Equal(200, network.Places.Count);
        if (middle == null)
            Assert.All(network.Places, static place => Assert.Null(place));
        else
            Assert.Equal([-2, -1, 0, 1, 2], network.Places.Select(place => place - middle).Distinct().Order());
    }

    [Fact]
    public void Who_pays_while_the_network_still_starts_sees_no_banner()
    {
        using var run = _screen.Start("""QZL_banner_config∫{"min_level": 0}""");
        var network = new NetworkOfPlaces();
        var banner = new MaxBannerController(network, new PreBid(new AmazonInterpreterPlaceholder(), network));
        banner.Initialize();
        // The network has not started when the banner is given up, so the start that follows must
        // not create the banner that was waiting for it.
        banner.Deactivate();

        network.InitializeSdk();
        run.Host.Frames(2);

        Assert.Empty(network.Places);
    }

    /// <summary>Notes where banners begin; those in the middle have no place of their own.</summary>
    sealed class NetworkOfPlaces : MaxInterpreterLocal
    {
        public List<float?> Places { get; } = [];

        public override void CreateBanner(string adUnitIdentifier, string placement) => Places.Add(null);

        /// <summary>
        /// Only x is kept, as the shift goes sideways. A null in the list comes from the other
        /// overload and means the middle.
        /// </summary>
        public override void CreateBanner(string adUnitIdentifier, float x, float y, string placement) => Places.Add(x);
    }
}
