/*
 * Keeps a board's letters with its size, and refuses a size below 1 or an array of other
 * dimensions, so that readers may index Letters by any column below Cols and row below Rows.
 */
using System;

namespace Velk.Board.Grid;

/// <summary>The letters of a finished board, by column and row.</summary>
public sealed class BoardGrid
{
    public BoardGrid(int cols, int rows, char[,] letters)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(cols);
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(rows);
        ArgumentNullException.ThrowIfNull(letters);
        if (letters.GetLength(0) != cols || letters.GetLength(1) != rows)
        {
            throw new ArgumentException(
                $"letters dimensions [{letters.GetLength(0)},{letters.GetLength(1)}] do not match ({cols},{rows}).", nameof(letters));
        }
        Cols = cols;
        Rows = rows;
        // The array is kept, not copied.
        Letters = letters;
    }

    public int Cols { get; }

    public int Rows { get; }

    public char[,] Letters { get; }
}
