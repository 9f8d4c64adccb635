/*
 * Checks that HighlightColorRotator hands out free colours in a circle.
 */
using System.Linq;
using Velk.Board.Highlights;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class HighlightColorRotatorTests
{
    [Fact]
    public void Colours_follow_each_other_and_none_is_doubled_while_others_are_free()
    {
        var colors = new HighlightColorRotator();
        Assert.Equal([0, 1, 2], Take(3));

        // With 0, 2 and 4 in use, the next are 3 and 5 to 10, and then the released 1. Index 99 is
        // outside the colours and has no effect.
        colors.Release(1);
        colors.MarkUsed(4);
        colors.MarkUsed(99);
        Assert.Equal([3, 5, 6, 7, 8, 9, 10, 1], Take(8));

        // All are in use: they begin anew behind the last one.
        Assert.Equal([2, 3], Take(2));

        int[] Take(int count) => [.. Enumerable.Range(0, count).Select(_ => colors.GetNext().Index)];
    }
}
