/*
 * Lives through a number of days with a seeded ReportedYear, restarts it, and compares the totals
 * of RevenueTracker with what the year has gathered in Paid, Summaries and Milestones. One test
 * lets the days pass as usual, the other with kills in between. Both restart before they compare,
 * so the totals come from a program that has started again.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class ReportedYearTests
{
    /// <summary>A whole year takes ten seconds: worth a try after changes to what is reported.</summary>
    const int Days = 15;

    [Fact]
    public void The_summaries_add_up_and_each_milestone_is_told_once()
    {
        using var year = new ReportedYear(seed: 3);
        year.Live(Days);
        year.Restart();

        Assert.True(RevenueTracker.GetBannerRevenue() > 0 && RevenueTracker.GetInterRevenue() > 0 && RevenueTracker.GetRewardedRevenue() > 0 && year.Paid > 0);
        Assert.Equal(year.Paid, RevenueTracker.GetTotalPurchased(), 0.01);
        // The summaries lack what the running session has brought in. That part still stands in
        // the preferences and has to be added to reach the total.
        Assert.Equal(RevenueTracker.GetTotalPurchased(), year.SumOf("value_iap") + Preferences.GetFloat("QZL.Session.IAPRevenue"), 0.01);
        Assert.Equal(RevenueTracker.GetTotalAdRevenue(), year.SumOf("value") + Preferences.GetFloat("QZL.Session.AdRevenue"), 0.001);
        // The session that is still running has no summary yet.
        Assert.Equal(SessionTracker.GetSessionCount() - 1, year.Summaries.Count);

        Assert.Equal(year.Milestones.Distinct(), year.Milestones);
        var settings = QuasselData.Instance;
        var (total, seen) = (RevenueTracker.GetTotalRevenue(), Analytics.GetImpressionCount(AdType.Rewarded));
        // The digit at the end leaves out names like Revenue_Reached_400_Rwd, and "_Eq" those like
        // Revenue_Reached_early_Eq0, so only the plain levels remain.
        Assert.Equal(
            settings.FirebaseRevenueEventLevels.Where(level => level <= total).Select(static level => $"analytics.log event Revenue_Reached_{MathF.Round(level * 100)}"),
            year.Milestones.Where(static line => line.StartsWith("analytics.log event Revenue") && char.IsAsciiDigit(line[^1]) && !line.Contains("_Eq")));
        Assert.Equal(
            settings.AppsflyerRewardedEventLevels.Where(level => level <= seen).Select(static level => $"attribution.log event rewarded_reached_{level}"),
            year.Milestones.Where(static line => line.StartsWith("attribution.log event rewarded")));
    }

    [Fact]
    public void However_often_the_program_is_killed_each_purchase_counts_once()
    {
        using var year = new ReportedYear(seed: 5);
        year.Live(Days, killsInstead: true);
        year.Restart();

        // Without a few kills and a purchase the next comparison would prove nothing.
        Assert.True(year is { Kills: > 3, Paid: > 0 });
        Assert.Equal(year.Paid, RevenueTracker.GetTotalPurchased(), 0.01);
    }
}
