/*
 * Checks the cell size that BoardResizer picks for a board in a given place, and when it swaps
 * columns and rows.
 */
using System;
using Velk.Board.Grid;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class BoardResizerTests
{
    /// <summary>
    /// For 6x10 in 300x200, upright cells would be only 20 high. Turned, they get 300/10 = 30 by
    /// 200/6 = 33.3, and the height is cut to the width. A largest size of 0 sets no limit, while
    /// 58 caps 332/4 = 83.
    /// </summary>
    [Theory]
    [InlineData(8, 9, 332, 374, 0, "8x9 of 41.5 x 41.5")]
    [InlineData(6, 10, 400, 200, 0, "10x6 of 40 x 33.3, turned")]      // neither way is good: the letters lie on their side
    [InlineData(6, 10, 300, 200, 0, "10x6 of 30 x 30, turned")]
    [InlineData(5, 5, 200, 200, 0, "5x5 of 40 x 40")]
    [InlineData(5, 5, 210, 200, 0, "5x5 of 42 x 40")]                  // a little wider than tall is no harm
    [InlineData(4, 4, 332, 374, 58, "4x4 of 58 x 58")]
    public void A_board_is_as_large_as_its_place_allows_and_turned_if_that_helps(
        int cols, int rows, float width, float height, float largest, string expected)
    {
        var layout = new BoardResizer().Compute(new BoardGrid(cols, rows, new char[cols, rows]), new(width, height), default, largest);

        Assert.Equal(expected, FormattableString.Invariant($"{layout.Cols}x{layout.Rows} of {layout.CellW:0.#} x {layout.CellH:0.#}{(layout.Transposed ? ", turned" : "")}"));
        Assert.Equal(layout.CellH * layout.Rows, layout.TotalHeight, 0.01f);
    }
}
