/*
 * Checks list and string helpers and a seeded random generator. Results that depend on chance are
 * either repeated many times or pinned to a fixed seed, so a failure means changed behaviour and
 * not bad luck.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.Tools;
using Xunit;

namespace Velk.Tests.Framework.Tools;

public sealed class ArrayExtensionsTests
{
    [Fact]
    public void A_pick_with_an_exclusion_gives_another_element_and_ends_when_there_is_none()
    {
        // One pick could give "y" by luck even if the exclusion were ignored; fifty in a row
        // hardly can.
        for (var i = 0; i < 50; i++)
            Assert.Equal("y", new List<string> { "x", "y" }.GetRandom("x"));
        // No other element exists, so the excluded one is returned instead of searching for ever.
        Assert.Equal("x", new List<string> { "x", "x" }.GetRandom("x"));
        Assert.Throws<ArgumentOutOfRangeException>(() => new List<string>().GetRandom("x"));
    }

    [Fact]
    public void A_seeded_shuffle_swaps_each_place_with_one_drawn_from_the_whole_list()
    {
        var original = Enumerable.Range(0, 6).ToList();

        // Seed 1 draws the places 1, 2, 0, 2, 1 and 3.
        Assert.Equal([0, 4, 3, 5, 2, 1], original.ShuffledCopy(1));
        Assert.Equal([0, 1, 2, 3, 4, 5], original);
    }

    [Fact]
    public void Access_from_the_end()
    {
        var list = new List<char> { 'a', 'b', 'a', 'c' };
        Assert.Equal('c', list.GetLast());
        // Counts from zero at the end: 0 is c, 1 is a, 2 is b.
        Assert.Equal('b', list.GetReverse(2));
        list.Revert();
        Assert.Equal("caba", string.Concat(list));

        Assert.Equal("lett", "letter".CutFromEnd(2));
        // An empty text is returned as it is, although cutting more than the length of any other
        // text throws, as the next case shows.
        Assert.Equal("", "".CutFromEnd(2));
        Assert.Throws<ArgumentOutOfRangeException>(() => "ab".CutFromEnd(3));
    }

    [Fact]
    public void The_second_generator_follows_its_48_bit_sequence()
    {
        var random = new RandomJava(42);
        Assert.Equal([0, 3, 8, 4, 0, 5], Enumerable.Range(0, 6).Select(_ => random.NextInt(10)));
        Assert.Throws<ArgumentException>(() => random.NextInt(0));
    }
}
