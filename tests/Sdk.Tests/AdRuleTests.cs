/*
 * Checks the rules that decide which network serves a player, what price is asked for and how
 * missed ads are graded. Level ranges are read directly; everything else needs a running program,
 * whose clock, network and preferences the tests move by hand. Preferences are the memory between
 * periods and sessions: the price test reads them back after each pause, and the grading test
 * fills them in a first run for a second one in the same folder.
 */
using System;
using System.Collections.Generic;
using System.IO;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Xunit;

namespace Velk.Tests.Sdk;

public sealed class AdRuleTests
{
    /// <summary>
    /// A text that is no range, such as "5" or "10-20-30", yields the full range but does not count
    /// as unlimited. The range alone therefore cannot tell the two apart. "0-" is unlimited
    /// although it has a lower end; "1-" is not.
    /// </summary>
    [Theory]
    [InlineData("", int.MinValue, int.MaxValue, true)]
    [InlineData("-", int.MinValue, int.MaxValue, true)]
    [InlineData("0-", 0, int.MaxValue, true)]
    [InlineData("1-", 1, int.MaxValue, false)]
    [InlineData("-50", int.MinValue, 50, false)]
    [InlineData("51-150", 51, 150, false)]
    [InlineData("5", int.MinValue, int.MaxValue, false)]
    [InlineData("10-20-30", int.MinValue, int.MaxValue, false)]
    public void A_rule_holds_for_a_range_and_only_an_open_one_is_everybodys(string levels, int min, int max, bool isUnlimited)
    {
        Assert.Equal(new Interval(min, max), Interval.Read(levels));
        Assert.Equal(isUnlimited, new MediationRule { levelInterval = levels }.IsUnlimited);
    }

    /// <summary>
    /// The second row has an empty entry and an unknown name, and then the admob entry under "r" is
    /// not used either: both kinds of ad come from Max.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("""QZL_mediation_rules∫{"i": [null, {"n": "nobody", "l": "-50"}], "r": [{"n": "admob"}], "b": []}""")]
    [InlineData("""QZL_mediation_rules∫{"i": [{"n": "max"}, {"n": "admob", "l": "-50", "m": 5}]}""")]
    public void Whatever_the_rules_say_somebody_serves_every_player(string rules)
    {
        using var run = new ProgramRun(beforeStart: () => Resources.Register("QuasselRemoteDefaults", rules));
        run.Host.Run(3);
        // Level 1 lies inside the range "-50" and level 60 outside it.
        foreach (var level in (int[])[1, 60])
        {
            UserData.SetProgress(level);
            Assert.Equal(
                ("MaxInterstitialController", "MaxRewardedController"), (Ads.Interstitial.GetType().Name, Ads.RewardedVideo.GetType().Name));
        }
    }

    [Fact]
    public void The_price_asked_for_follows_the_best_ad_and_is_remembered()
    {
        var ceilings = new List<double>();
        using var run = new ProgramRun();
        run.Host.Run(1);
        // The ceiling is five times the best waiting ad, counted per thousand views: 0.002 gives 5
        // x 2 = 10 and 0.008 gives 40. Showing "b" leaves "a" as the best, so it falls back to 10.
        // For "c" it would be 0.05 and is raised to 0.25. With nothing loaded yet, or after a
        // failure, it is 5000. A call that leaves the ceiling as it was reports nothing.
        var flow = new FlowController(AdType.Banner, ceilings.Add);
        flow.OnAdLoaded("a", "test", 0.002);
        flow.OnAdLoaded("b", "test", 0.008);
        flow.OnAdShown("b");
        flow.OnAdLoaded("c", "test", 0.00001);
        flow.OnAdShown("a");
        flow.OnAdLoaded("c", "test", 0.00001);
        flow.OnAdFailedToLoad();
        Assert.Equal([5000, 10, 40, 10, 0.25, 5000], ceilings);

        // After three hours a new period begins with what was usual.
        run.Host.Pause(true);
        Assert.Equal("8", Preferences.GetText("QZL.FlowFillData.Banner"));
        run.Host.Skip(TimeSpan.FromHours(3));
        run.Host.Pause(false);
        // The remembered 8 stands in for an ad that has not come yet: 5 x 8 = 40.
        Assert.Equal(40, ceilings[^1]);
        flow.OnAdLoaded("d", "test", 0.004);
        run.Host.Pause(true);
        Assert.Equal("8,4", Preferences.GetText("QZL.FlowFillData.Banner"));

        // Soon afterwards the period goes on, even if nothing has come since the start.
        run.Host.Pause(false);
        var next = new FlowController(AdType.Banner, ceilings.Add);
        run.Host.Pause(true);
        run.Host.Pause(false);
        next.OnAdLoaded("e", "test", 0.005);
        run.Host.Pause(true);
        // The 5 takes the place of the 4, for the period is still the same; a new one would have
        // added a third number.
        Assert.Equal("8,5", Preferences.GetText("QZL.FlowFillData.Banner"));
    }

    /// <summary>
    /// The grade follows the share of ads watched: 0 of 2 is black, 1 of 4 yellow, 3 of 5 green.
    /// With none watched or missed there is no grade, nor at level 40 with the same numbers that
    /// are black at 60.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 60, Penalty.Black)]
    [InlineData(1, 3, 60, Penalty.Yellow)]
    [InlineData(3, 2, 60, Penalty.Green)]
    [InlineData(0, 0, 60, Penalty.None)]
    [InlineData(0, 2, 40, Penalty.None)]
    public void Who_misses_ads_by_being_offline_is_graded_until_the_network_is_back(int watched, int missed, int level, Penalty grade)
    {
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        // This run must end before the next one starts, which finds the numbers in the same
        // folder.
        using (new ProgramRun(folder: folder))
        {
            // Nine sessions lie behind; the tenth begins below.
            Preferences.Set("QZL.WatchedInterstitialData", $"0,0,0,0,0,0,0,0,{watched}");
            Preferences.Set("QZL.MissedInterstitialData", $"0,0,0,0,0,0,0,0,{missed}");
            UserData.SetProgress(level);
        }

        using (var run = new ProgramRun(folder: folder, now: new DateTime(2026, 6, 16, 12, 0, 0, DateTimeKind.Utc)))
        {
            // The numbers are already bad, but no grade applies as long as the network is there.
            Assert.Equal(Penalty.None, PenaltyManager.Status);
            Network.IsReachable = false;
            // The listener needs a few seconds to notice that the network has gone or come back.
            run.Host.Run(6);
            Assert.False(ConnectionListener.Reachable);
            Assert.Equal(grade, PenaltyManager.Status);

            Network.IsReachable = true;
            run.Host.Run(6);
            Assert.Equal(Penalty.None, PenaltyManager.Status);
        }
        Directory.Delete(folder, recursive: true);
    }
}
