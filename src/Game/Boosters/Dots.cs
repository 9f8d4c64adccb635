/*
 * Marks one cell with a pooled highlight whose span starts and ends at the cell's centre, leaving
 * a spot as wide as the cell.
 */
using Tervin.Engine;
using Velk.Board.Levels;
using Velk.Board.Views;

namespace Velk.Boosters;

/// <summary>Round spots of colour under single letters.</summary>
static class Dots
{
    public static HighlightView ShowDot(this BoardView board, HighlightView.Pool pool, CellPos cell, Color color, int colorIndex = -1)
    {
        var dot = pool.Spawn(board.HighlightOverlay);
        var middle = board.GetCellCenterLocalPosition(cell);
        dot.SetSpan(middle, middle, board.CellSize);
        dot.SetColor(color, colorIndex);
        return dot;
    }
}
