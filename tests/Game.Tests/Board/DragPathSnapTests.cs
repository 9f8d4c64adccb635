using Velk.Board.Dragging;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Xunit;

namespace Velk.Tests.Game.Board;

public sealed class DragPathSnapTests
{
    // On a board of 5 by 5 cells of 100 units, from its middle; y points up.
    [Theory]
    [InlineData(9, 0, "2,2 > 2,2")]          // a trembling finger
    [InlineData(64, 0, "2,2 > 2,2")]
    [InlineData(66, 0, "2,2 > 3,2")]         // the next letter is taken in a little early
    [InlineData(100, 40, "2,2 > 3,2")]       // just below the border between two directions
    [InlineData(110, 48, "2,2 > 3,1")]
    [InlineData(0, 200, "2,2 > 2,0")]
    [InlineData(-100, 100, "2,2 > 1,1")]
    [InlineData(-200, 0, "2,2 > 0,2")]
    [InlineData(-200, -200, "2,2 > 0,4")]
    [InlineData(0, -100, "2,2 > 2,3")]
    [InlineData(100, -100, "2,2 > 3,3")]
    [InlineData(900, 0, "2,2 > 4,2")]        // far beyond the board
    public void A_finger_draws_straight_runs_in_eight_directions(float x, float y, string run)
    {
        var path = DragPathSnap.Snap(new CellPos(2, 2), new(x, y), 100, 100, 5, 5, 35);

        Assert.Equal(run, $"{path.StartCell.X},{path.StartCell.Y} > {path.EndCell.X},{path.EndCell.Y}");
    }

    [Theory]
    [InlineData(-149, 99, true, 0, 0)]
    [InlineData(100, 0, true, 2, 1)]         // on the line between two cells the even one is met
    [InlineData(0, -99, true, 2, 2)]
    [InlineData(201, 0, false, 0, 0)]
    public void Every_point_of_a_cell_meets_it(float x, float y, bool isOnBoard, int column, int row)
    {
        Assert.Equal(isOnBoard, BoardCellMath.TryCellAt(new(x, y), 4, 3, 100, 66, out var cell));
        Assert.Equal(new CellPos(column, row), cell);
    }
}
