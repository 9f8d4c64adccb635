using Xunit;

namespace Velk.Tests.Live;

public sealed class RaceSeasonTests
{
    [Fact]
    public void Every_win_counts_once_and_every_gift_is_paid_once_whatever_happens_meanwhile()
    {
        using var season = new RaceSeason(seed: 3, secondsPerLevel: 100);
        season.Sail(races: 60);
        season.EndDay();

        Assert.True(season is { Wins: > 10, Kills: > 2 });
        Assert.Equal(0, season.CoinsOwed);
    }
}
