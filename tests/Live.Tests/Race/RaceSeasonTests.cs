using Xunit;

namespace Velk.Tests.Live;

/// <summary>Whoever changes the race lets it go on for longer: VELK_RACES and VELK_SEED say how many races, and which.</summary>
public sealed class RaceSeasonTests
{
    [Fact]
    public void Every_win_counts_once_and_every_gift_is_paid_once_whatever_happens_meanwhile()
    {
        using var season = new RaceSeason(SharedJourneyTests.Read("VELK_SEED", 3), secondsPerLevel: 100);
        season.Sail(SharedJourneyTests.Read("VELK_RACES", 60));
        season.EndDay();

        TestContext.Current.TestOutputHelper!.WriteLine($"{season.Races} races, {season.Wins} wins, {season.Kills} kills");
        Assert.True(season is { Wins: > 10, Kills: > 2 });
        Assert.Equal(0, season.CoinsOwed);
    }
}
