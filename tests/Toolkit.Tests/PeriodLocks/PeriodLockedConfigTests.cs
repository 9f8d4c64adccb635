/*
 * Checks that a feature keeps the settings with which its period began, even if the live ones
 * change meanwhile. The tests swap _live, which the service reads through a delegate, and resolve
 * it at chosen dates. Service() makes a fresh service each time over the same stored data, much
 * like a restart, so what is remembered must come from storage. Months supplies the rules of the
 * period, and RaceConfig the fields, one of them exempt from the lock.
 */
using System;
using System.Linq;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.PeriodLocks;
using Xunit;

namespace Velk.Tests.Toolkit.PeriodLocks;

/// <summary>The feature of these tests runs from the first to the twentieth of each month.</summary>
public sealed class PeriodLockedConfigTests
{
    static readonly DateTime June = new(2026, 6, 10);

    RaceConfig _live = new() { Prize = 10, MinimumLevel = 5 };

    [Fact]
    public void Settings_stay_as_they_were_until_the_period_ends()
    {
        using var run = new ToolkitRun();
        var service = Service();
        var bound = service.Resolve(June);
        Assert.Same(_live, bound);
        // Reading the reports also empties them, so those from the first Resolve do not count
        // below.
        _ = run.Reports;

        _live = new() { Prize = 10, MinimumLevel = 7 };
        Assert.Equal((10, 7), Values(service.Resolve(June)));
        Assert.Empty(run.Reports);

        _live = new() { Prize = 99, MinimumLevel = 8 };
        // Advance changes the bound object itself: the level passes through at once, while the
        // prize waits for the next period.
        service.Advance(bound, June.AddDays(1));
        // A second service sees the same difference, yet the report below appears just once.
        Service().Resolve(June.AddDays(2));
        Assert.Equal((10, 8), Values(bound));
        Assert.Equal(["plc_deferred_change feature=race periodKey=6"], run.Reports);

        service.Advance(bound, June.AddMonths(1));
        Assert.Equal((99, 8), Values(bound));
        // The new period has not overwritten what was stored for June.
        Assert.Equal(10, service.GetForPeriod("6")?.Prize);
    }

    [Fact]
    public void A_clock_that_was_wrong_for_a_while_changes_no_settings_and_holds_none()
    {
        using var run = new ToolkitRun();
        Service().Resolve(June);
        _live = new() { Prize = 20, MinimumLevel = 5 };
        // These dates fall into August 2030 and October 2009. Neither visit may replace what is
        // stored for June, or leave settings behind that July would then use.
        Service().Resolve(June.AddMonths(50));
        Service().Resolve(June.AddMonths(-200));

        Assert.Equal(10, Service().Resolve(June.AddDays(1)).Prize);
        _live = new() { Prize = 30, MinimumLevel = 5 };
        Assert.Equal(30, Service().Resolve(June.AddMonths(1)).Prize);
    }

    [Fact]
    public void The_last_four_periods_are_remembered()
    {
        using var run = new ToolkitRun();
        var service = Service();

        for (var month = 0; month < 5; month++)
            service.Resolve(June.AddMonths(month));

        // Five periods, June to October, are stored in turn, and the fifth pushes out June.
        Assert.Equal([false, true, true, true, true], Enumerable.Range(6, 5).Select(month => service.GetForPeriod($"{month}") != null));
    }

    [Fact]
    public void Between_periods_the_settings_of_the_day_count()
    {
        using var run = new ToolkitRun();
        var service = Service();

        // The 25th lies outside the period, so the live object itself comes back and nothing is
        // stored.
        Assert.Same(_live, service.Resolve(June.AddDays(15)));
        Assert.Null(service.GetForPeriod("6"));
    }

    [Fact]
    public void What_makes_no_sense_is_named_and_has_its_usual_value_while_all_else_counts()
    {
        using var run = new ToolkitRun();
        _ = run.Reports;
        // Only the prize breaks a rule. Shortest 5 would clash with the usual Longest of 2, so the
        // two must be judged together to be kept.
        _live = new() { Prize = -1, MinimumLevel = 7, Shortest = 5, Longest = 6 };

        var config = Service().Resolve(June);

        Assert.Equal((1, 7, 5, 6), (config.Prize, config.MinimumLevel, config.Shortest, config.Longest));
        Assert.Equal(["plc_invalid_config feature=race"], run.Reports);
        // The log gives the name from the JSON alias, the one that is written in the remote
        // settings.
        Assert.Equal("race: \"coins\" makes no sense; the usual one counts.", run.Log[^1]);
        // Nobody has changed anything since.
        Service().Resolve(June);
        Assert.Empty(run.Reports);

        // Whoever repairs it changes nothing for those who play already.
        _live = new() { Prize = 100, MinimumLevel = 8, Shortest = 1, Longest = 2 };
        config = Service().Resolve(June.AddDays(1));
        Assert.Equal((1, 8, 5, 6), (config.Prize, config.MinimumLevel, config.Shortest, config.Longest));
        Assert.Equal(100, Service().Resolve(June.AddMonths(1)).Prize);
    }

    [Fact]
    public void A_stored_period_that_makes_no_sense_holds_up_no_feature()
    {
        using var run = new ToolkitRun();
        // Puts a broken snapshot into storage before any service reads it. It must count as
        // absent, so that the live settings are bound instead.
        new PeriodSnapshotStore(new PersistentDataManager()).Push("race", new() { PeriodKey = "6", CapturedAtTicks = June.Ticks, Json = """{"coins":-1}""" });

        Assert.Null(Service().GetForPeriod("6"));
        Assert.Same(_live, Service().Resolve(June));
    }

    PeriodLockedConfigService<RaceConfig> Service() => new("race", () => _live, new Months());

    static (int, int) Values(RaceConfig config) => (config.Prize, config.MinimumLevel);

    [JsonSerializable]
    sealed class RaceConfig
    {
        [JsonAlias("coins")]
        public int Prize = 1;

        public int Shortest = 1;
        public int Longest = 2;

        [AlwaysLive]
        public int MinimumLevel;
    }

    sealed class Months : IPeriodAdapter<RaceConfig>
    {
        public string PeriodKeyOf(RaceConfig config, DateTime now) => $"{now.Month}";

        /// <summary>
        /// The end is the first moment outside, midnight on the 21st, which agrees with the day
        /// &lt; 21 below.
        /// </summary>
        public DateTime PeriodEndOf(RaceConfig config, string periodKey) => new(2026, int.Parse(periodKey), 21);

        public bool IsInsidePeriod(RaceConfig config, DateTime now) => now.Day < 21;

        public bool Validate(RaceConfig config) => config.Prize > 0 && config.Shortest < config.Longest;
    }
}
