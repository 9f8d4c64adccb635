using System;
using System.Linq;
using Xunit;

namespace Velk.Tests.Live;

/// <summary>A few days each. Whoever changes how data travel lets years pass: VELK_DAYS, VELK_SEED and VELK_COMPUTERS say how many, and which.</summary>
public sealed class SharedJourneyTests
{
    static readonly int Days = Read("VELK_DAYS", 10);
    static readonly int Seed = Read("VELK_SEED", 1);

    [Fact]
    public void Whoever_plays_on_one_computer_after_the_other_has_the_same_as_on_one()
    {
        using var journey = new SharedJourney(Seed, Read("VELK_COMPUTERS", 2), isCareful: true);
        journey.Live(Days);
        journey.ComeToRest();
        Assert.Equal((journey.Coins, journey.Level), Agreed(journey));
    }

    [Fact]
    public void Whatever_comes_late_or_never_one_whole_state_remains_and_the_highest_level()
    {
        using var journey = new SharedJourney(Seed, Read("VELK_COMPUTERS", 3), isCareful: false);
        journey.Live(Days);
        journey.ComeToRest();
        TestContext.Current.TestOutputHelper!.WriteLine($"{journey.Starts} starts, {journey.Kills} kills, {journey.Follows} times another computer was followed, {journey.Refusals} times nothing could be saved");
        Assert.Equal(journey.Level, Agreed(journey).Level);
    }

    /// <summary>The coins and the level on which all computers agree, as on everything else.</summary>
    static (int Coins, int Level) Agreed(SharedJourney journey)
    {
        var states = journey.States();
        Assert.All(states, state => Assert.Equal(states[0].Given.Split('\n'), state.Given.Split('\n')));
        return Assert.Single(states.Select(static state => (state.Coins, state.Level)).Distinct());
    }

    public static int Read(string name, int otherwise) => int.TryParse(Environment.GetEnvironmentVariable(name), out var value) ? value : otherwise;
}
