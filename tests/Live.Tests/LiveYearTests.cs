/*
 * Lets a seeded LiveYear run and end, then checks that no counted reward is owed or overpaid.
 */
using Xunit;

namespace Velk.Tests.Live;

public sealed class LiveYearTests
{
    [Fact]
    public void Every_stage_that_was_reached_is_paid_exactly_once_whatever_happens_meanwhile()
    {
        using var year = new LiveYear(seed: 7);
        year.Live(days: 60);
        year.LetAllEnd();

        // With too few kills, changes or stages, zero debts would prove little.
        Assert.True(year is { StagesReached: > 20, Kills: > 1, LanguageChanges: > 3, TakenByHand: > 5 });
        Assert.All(year.Owed, static owed => Assert.Equal(0, owed.Value));
    }
}
