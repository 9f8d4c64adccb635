using System;
using System.Numerics;
using Velk.Board.Levels;

namespace Velk.Board.Grid;

/// <summary>Where the cells of a board lie, measured from its middle with y up.</summary>
public static class BoardCellMath
{
    public static Vector2 CenterOf(CellPos cell, int cols, int rows, float cellW, float cellH) =>
        new((cell.X - (cols - 1) * 0.5f) * cellW, -(cell.Y - (rows - 1) * 0.5f) * cellH);

    /// <summary>The cell whose square holds the point; none beside the board.</summary>
    public static bool TryCellAt(Vector2 localPoint, int cols, int rows, float cellW, float cellH, out CellPos cell)
    {
        var x = MathF.Round(localPoint.X / cellW + (cols - 1) * 0.5f);
        var y = MathF.Round((rows - 1) * 0.5f - localPoint.Y / cellH);
        var isOnBoard = x >= 0 && x < cols && y >= 0 && y < rows;
        cell = isOnBoard ? new CellPos((int)x, (int)y) : default;
        return isOnBoard;
    }

    public static CellPos ClampToGrid(CellPos cell, int cols, int rows) =>
        new(Math.Clamp(cell.X, 0, cols - 1), Math.Clamp(cell.Y, 0, rows - 1));
}
