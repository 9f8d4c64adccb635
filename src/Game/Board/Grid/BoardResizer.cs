/*
 * Computes the cell size twice, for the grid as it stands and for its transposed copy, and returns
 * one of the two layouts. Width decides first: cells are square unless the rows would then be too
 * tall, in which case only their height shrinks. A candidate whose cells are too wide for their
 * height is not valid.
 */
using System;
using System.Numerics;

namespace Velk.Board.Grid;

/// <summary>Fits a board into its place, on its side where that gives larger letters.</summary>
public sealed class BoardResizer
{
    /// <summary>How much wider than tall a cell may be.</summary>
    const float MaxAspect = 1.1f;

    public BoardLayout Compute(BoardGrid grid, Vector2 maxRect) => Compute(grid, maxRect, Vector2.Zero, 0);

    /// <param name="grid">The letters.</param>
    /// <param name="maxRect">The free place.</param>
    /// <param name="padding">What stays free at each side.</param>
    /// <param name="maxCellSize">The largest cell that still looks good; 0 for any.</param>
    public BoardLayout Compute(BoardGrid grid, Vector2 maxRect, Vector2 padding, float maxCellSize)
    {
        ArgumentNullException.ThrowIfNull(grid);
        if (maxRect.X <= 0)
            throw new ArgumentOutOfRangeException(nameof(maxRect), "Width must be > 0.");
        if (maxRect.Y <= 0)
            throw new ArgumentOutOfRangeException(nameof(maxRect), "Height must be > 0.");
        if (padding.X < 0 || padding.Y < 0)
            throw new ArgumentOutOfRangeException(nameof(padding), "Padding components must be ≥ 0.");

        var plain = Evaluate(grid.Letters, isTransposed: false);
        var turned = Evaluate(Transpose(grid.Letters), isTransposed: true);
        // The plain board stays if it is valid and the turned one is invalid, or no height was
        // lost, or turning gains nothing. Otherwise the turned layout is returned, even when
        // neither is valid.
        return plain.IsValid && (!turned.IsValid || !plain.IsClamped || turned.MinCellDim <= plain.MinCellDim)
            ? plain.Layout
            : turned.Layout;

        Candidate Evaluate(char[,] letters, bool isTransposed)
        {
            var (cols, rows) = (letters.GetLength(0), letters.GetLength(1));
            // Padding larger than the place leaves a room of 0, not a negative one.
            var room = Vector2.Max(maxRect - 2 * padding, Vector2.Zero);
            var width = room.X / cols;
            // For 8 columns and 10 rows in 320 x 300, the width is 40 and 400 exceeds 300, so the
            // height drops to 30; 40 is more than 33, hence invalid. Turned, the cells are 32 x 32
            // and win.
            var isClamped = width * rows > room.Y;
            var height = isClamped ? room.Y / rows : width;
            // The cap comes before the aspect test, so it can make a candidate valid: 40 x 30
            // capped at 30 is square.
            if (maxCellSize > 0)
                (width, height) = (MathF.Min(width, maxCellSize), MathF.Min(height, maxCellSize));
            var layout = new BoardLayout(letters, maxRect.X, width, height, 2 * padding.Y + height * rows, isTransposed);
            return new(layout, isClamped, width <= height * MaxAspect);
        }
    }

    static char[,] Transpose(char[,] letters)
    {
        var turned = new char[letters.GetLength(1), letters.GetLength(0)];
        for (var x = 0; x < turned.GetLength(0); x++)
        {
            for (var y = 0; y < turned.GetLength(1); y++)
                turned[x, y] = letters[y, x];
        }
        return turned;
    }

    readonly record struct Candidate(BoardLayout Layout, bool IsClamped, bool IsValid)
    {
        public float MinCellDim => MathF.Min(Layout.CellW, Layout.CellH);
    }
}
