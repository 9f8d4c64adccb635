/*
 * Checks how RevenueTracker adds up ads and purchases, which events go out as the total grows, and
 * how UserClassification sorts a player by the first rewarded video and by purchases. Start opens
 * a program on the one folder of the test, so a second Start finds what the first has stored. The
 * same RecordedAnalytics is put in place before each start, so its Lines gather the events of all
 * runs of a test. xUnit makes a new instance for each case, which therefore begins with an empty
 * folder and no lines.
 */
using System;
using System.IO;
using System.Linq;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Xunit;

namespace Velk.Tests.Sdk;

/// <summary>What a player brings in, and what kind of player that makes.</summary>
public sealed class RevenueTests : IDisposable
{
    static readonly DateTime Monday = new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);

    readonly string _folder = Directory.CreateTempSubdirectory("velk").FullName;
    readonly RecordedAnalytics _analytics = new();

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void Amounts_add_up_and_come_back_after_a_restart()
    {
        using (Start())
        {
            // Ad amounts count in thousandths, so 2 becomes 0.002 and 5 becomes 0.005, while the
            // purchase of 4 counts whole.
            RevenueTracker.AddAdRevenue(2, AdType.Banner);
            RevenueTracker.AddAdRevenue(5, AdType.Inter);
            // A negative amount must leave its total at 0.
            RevenueTracker.AddAdRevenue(-1, AdType.Rewarded);
            RevenueTracker.AddIAPRevenue(4);
        }

        using var run = Start();

        Assert.Equal((0.002f, 0.005f, 0, 4), (RevenueTracker.GetBannerRevenue(), RevenueTracker.GetInterRevenue(), RevenueTracker.GetRewardedRevenue(), RevenueTracker.GetTotalPurchased()));
        Assert.Equal((0.007f, 4.007f), (RevenueTracker.GetTotalAdRevenue(), RevenueTracker.GetTotalRevenue()));
    }

    [Fact]
    public void Milestones_are_told_in_order_when_the_total_comes_up_to_them()
    {
        using var run = Start();
        var settings = QuasselData.Instance;
        settings.FirebaseRevenueEventLevels = [0.5f, 1];
        settings.FirebaseRecurringRevenueEventLevels = [1];
        settings.FirebaseRevenueWithRewardedEventLevels = [0.5f, 4];
        // The total goes 0.5, 3.4, 4.4. Meeting a level exactly is enough for it to be told. The
        // step to 3.4 passes 1, 2 and 3 but tells the recurring level only once, with the total
        // reached. The ad of 1000 adds 1 and passes 4. The rewarded level of 0.5 was passed by a
        // purchase and is not told.
        RevenueTracker.AddIAPRevenue(0.5f);
        RevenueTracker.AddIAPRevenue(2.9f);
        RevenueTracker.AddAdRevenue(1000, AdType.Rewarded);

        Assert.Equal(
            ["Revenue_Reached_50", "Revenue_Reached_100", "Revenue_Recurred_100 revenue=3.4", "Revenue_Recurred_100 revenue=4.4", "Revenue_Reached_400_Rwd"],
            _analytics.Lines.Where(static line => line.StartsWith("Revenue")));
    }

    [Fact]
    public void No_milestone_is_lost_between_two_roundings_or_told_twice()
    {
        using var run = Start();
        QuasselData.Instance.FirebaseRevenueEventLevels = [.. Enumerable.Range(1, 100).Select(static cents => cents / 100f)];
        // The steps are 0.0004, 0.005 and 0.012, so some amounts pass no cent and others more than
        // one. The loop runs on to 1.01 so that the level of 1 is surely behind it.
        var prices = new[] { (0.4f, AdType.Banner), (5, AdType.Inter), (12, AdType.Rewarded) };
        for (var i = 0; RevenueTracker.GetTotalRevenue() < 1.01f; i++)
            RevenueTracker.AddAdRevenue(prices[i % 3].Item1, prices[i % 3].Item2);

        Assert.Equal(Enumerable.Range(1, 100).Select(static cents => $"Revenue_Reached_{cents}"), _analytics.Lines.Where(static line => line.StartsWith("Revenue")));
    }

    [Theory]
    [InlineData(1, "Revenue_Reached_early_Eq0")]
    [InlineData(5, "")]
    public void Early_amounts_weigh_more_in_the_series_that_compares_players(int days, string events)
    {
        // This run only sets the first open to Monday, from which the days of the next run count.
        using (Start())
        {
        }
        using var run = Start(days);
        QuasselData.Instance.RevenueEqualizerFactors = [3, 2];
        QuasselData.Instance.FirebaseEqualizedRevenueEventLevels = new QuasselData.StrFloatDict { ["early"] = 1.5f };

        // Either factor lifts 1 over the level of 1.5, so the case of day 1 does not show which of
        // them applied. On day 5 the same payment stays below it.
        RevenueTracker.AddIAPRevenue(1);

        Assert.Equal(events, string.Join(',', _analytics.Lines.Where(static line => line.StartsWith("Revenue"))));
    }

    [Fact]
    public void The_first_purchase_tells_how_long_it_took()
    {
        using var run = Start();
        // Ninety seconds are 0.025 hours, which the event gives as 0.02.
        run.Host.Run(90);
        RevenueTracker.AddIAPRevenue(1.99f);
        RevenueTracker.AddIAPRevenue(1.99f);

        Assert.Equal("time_to_first_purchase SinceFirstOpen=0 SinceFirstOpenActive=0.02", Assert.Single(_analytics.Lines, static line => line.StartsWith("time")));
    }

    /// <summary>
    /// The two classes move apart: with both thresholds 0.05 is High but Normal, while 0.03 is only
    /// Mid but Potential. Meeting the upper threshold is enough for High. With fewer than two
    /// thresholds the second class stays Low.
    /// </summary>
    [Theory]
    [InlineData("0.02,0.05", 0.06f, EarlyUserClass.Potential, UserEcpmClass.High)]
    [InlineData("0.02,0.05", 0.05f, EarlyUserClass.Normal, UserEcpmClass.High)]
    [InlineData("0.02,0.05", 0.03f, EarlyUserClass.Potential, UserEcpmClass.Mid)]
    [InlineData("0.02,0.05", 0.01f, EarlyUserClass.Normal, UserEcpmClass.Low)]
    [InlineData("0.02", 0.03f, EarlyUserClass.Potential, UserEcpmClass.Low)]
    [InlineData("", 0.08f, EarlyUserClass.Potential, UserEcpmClass.Low)]
    [InlineData("", 0.05f, EarlyUserClass.Normal, UserEcpmClass.Low)]
    public void The_first_video_tells_what_a_player_may_be_worth(string thresholds, float revenue, EarlyUserClass earlyClass, UserEcpmClass ecpmClass)
    {
        using var run = Start(region: "FR");
        // The key is in small letters while the region is "FR", so the lookup has to bridge the
        // two.
        QuasselData.Instance.EarlyClassRewardedLevels = $$"""{"fr":[{{thresholds}}]}""";
        AdCallbacks.TellRewardedLoaded(revenue);
        // Only the first video counts. This one must neither change the classes nor send
        // first_ad_fill again.
        AdCallbacks.TellRewardedLoaded(1);

        Assert.Equal((earlyClass, ecpmClass), (UserClassification.EarlyClass, UserClassification.EcpmClass));
        Assert.Single(_analytics.Lines, static line => line.StartsWith("first_ad_fill"));
    }

    [Fact]
    public void Whoever_has_paid_stays_a_payer_through_all_sessions()
    {
        using var run = Start();
        AdCallbacks.TellRewardedLoaded(1);
        RevenueTracker.AddIAPRevenue(1.99f);
        // An hour away is more than the half hour that ends a session, so 25 rounds and the first
        // session make 26.
        for (var i = 0; i < 25; i++)
        {
            run.Host.Pause(true);
            run.Host.Skip(TimeSpan.FromHours(1));
            run.Host.Pause(false);
            run.Host.Frames(2);
        }

        Assert.Equal((26, EarlyUserClass.Buyer), (SessionTracker.GetSessionCount(), UserClassification.EarlyClass));
        // The class is told when it changes, once for the video and once for the purchase, and not
        // again in the later sessions.
        Assert.Equal(["e_class = 2", "e_class = 3"], _analytics.Lines.Where(static line => line.StartsWith("e_class")));
    }

    ProgramRun Start(int days = 0, string region = "") =>
        new(folder: _folder, now: Monday.AddDays(days), region: region, beforeStart: () => Analytics.Instance = _analytics);
}
