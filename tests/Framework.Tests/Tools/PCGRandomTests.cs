/*
 * Pins a seeded random generator to known numbers, so that a change to its sequence or its scaling
 * shows up. The tests also cover the edges of a range: empty, reversed, and the highest possible
 * draw.
 */
using System.Linq;
using Tervin.Palvo.Tools;
using Xunit;

namespace Velk.Tests.Framework.Tools;

public sealed class PCGRandomTests
{
    /// <summary>
    /// The first raw draw of this seed is the largest uint, which puts the most strain on the upper
    /// bound.
    /// </summary>
    const int SeedOfTheHighestDraw = 1186179594;

    [Fact]
    public void A_seed_always_rolls_the_same_numbers()
    {
        var random = new PCGRandom(1);
        Assert.Equal([32, 41, 2, 45, 25, 60], Enumerable.Range(0, 6).Select(_ => random.NextInt(0, 100)));

        // Full width shows the raw output, up to the rounding of the scale.
        random = new PCGRandom(1);
        Assert.Equal([0x54352D7Fu, 0x6AC20236u, 0x0768DD4Cu], Enumerable.Range(0, 3).Select(_ => random.NextUInt(uint.MaxValue)));
    }

    [Fact]
    public void Every_draw_takes_one_step_whatever_its_width()
    {
        var random = new PCGRandom(1);
        // An empty range gives its lower bound but still uses up the first draw, 32. The next is
        // therefore 41, the percentage takes the place of 2, and 45 follows.
        Assert.Equal(5, random.NextInt(5, 5));
        Assert.Equal(41, random.NextInt(0, 100));
        random.NextPercentage();
        Assert.Equal(45, random.NextInt(0, 100));
    }

    [Fact]
    public void The_upper_bound_is_never_reached_and_bounds_the_wrong_way_round_count_up_from_the_first()
    {
        var random = new PCGRandom(-1);
        for (var i = 0; i < 10_000; i++)
        {
            Assert.InRange(random.NextInt(-3, 2), -3, 1);
            // The width is the distance of 7, counted up from the first bound: 10 to 16.
            Assert.InRange(random.NextInt(10, 3), 10, 16);
            Assert.InRange(random.NextPercentage(), 0f, 0.9999f);
        }
    }

    [Fact]
    public void Even_the_highest_draw_of_all_stays_below_the_upper_bound()
    {
        Assert.Equal(uint.MaxValue, new PCGRandom(SeedOfTheHighestDraw).NextUInt(uint.MaxValue));
        Assert.Equal(6, new PCGRandom(SeedOfTheHighestDraw).NextInt(0, 7));
        // NextUInt can reach its bound, unlike NextInt above, which stops at 6.
        Assert.Equal(7u, new PCGRandom(SeedOfTheHighestDraw).NextUInt(7));
    }
}
