using System;
using System.Linq;
using Xunit;

namespace Velk.Tests.Live;

public sealed class SharedJourneyTests
{
    /// <summary>A long simulation is run by hand: so many days instead of a few.</summary>
    static readonly int Days = int.TryParse(Environment.GetEnvironmentVariable("VELK_DAYS"), out var days) ? days : 20;

    static readonly int Seed = int.TryParse(Environment.GetEnvironmentVariable("VELK_SEED"), out var seed) ? seed : 1;

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_plays_on_one_computer_after_the_other_has_the_same_as_on_one(int computers)
    {
        using var journey = new SharedJourney(Seed, computers, isCareful: true);
        journey.Live(Days);
        journey.ComeToRest();
        Assert.All(journey.States(), state => Assert.Equal((journey.Coins, journey.Level), (state.Coins, state.Level)));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void Whatever_comes_late_or_never_one_whole_state_remains_and_the_highest_level(int computers)
    {
        using var journey = new SharedJourney(Seed, computers, isCareful: false);
        journey.Live(Days);
        journey.ComeToRest();
        TestContext.Current.TestOutputHelper?.WriteLine($"{journey.Starts} starts, {journey.Kills} kills, {journey.Refusals} times another computer had saved meanwhile");
        var states = journey.States();
        Assert.Single(states.Distinct());
        Assert.Equal(journey.Level, states[0].Level);
    }
}
