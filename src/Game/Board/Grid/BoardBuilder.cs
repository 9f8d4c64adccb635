/*
 * Makes a BoardGrid in three steps: it allocates the letters by column and row, writes the words
 * into them, then passes the same array to the filler provider. The filler comes last because it
 * receives the words already in place. BoardChecker catches the InvalidOperationException thrown
 * here and lists its message as a problem of the level.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Filling;
using Velk.Board.Levels;

namespace Velk.Board.Grid;

/// <summary>Makes the letter grid of a level: its words first, then the letters around them.</summary>
public sealed class BoardBuilder
{
    [Resolve(false)] readonly IFillerProvider? _fillerProvider;

    public BoardGrid Build(LevelData level)
    {
        ArgumentNullException.ThrowIfNull(level);
        if (_fillerProvider == null)
            throw new InvalidOperationException("BoardBuilder._fillerProvider was not injected or set.");
        // A negative size becomes 0, so a word on such a level fails with the message in Write and
        // not on the allocation.
        var letters = new char[Math.Max(level.Width, 0), Math.Max(level.Height, 0)];
        foreach (var placement in level.Words)
            Write(letters, level, placement);
        _fillerProvider.Fill(level, letters);
        return new(level.Width, level.Height, letters);
    }

    static void Write(char[,] letters, LevelData level, WordPlacement placement)
    {
        var step = placement.Direction.ToVector();
        var (x, y) = (placement.X, placement.Y);
        foreach (var letter in placement.Word)
        {
            // A space is skipped before the step and takes no cell: 'ICE CREAM' fills eight cells
            // in a row.
            if (letter == ' ')
                continue;
            if (x < 0 || x >= level.Width || y < 0 || y >= level.Height)
            {
                throw new InvalidOperationException(
                    $"Section {level.SectionId}, Level {level.LevelId}: word '{placement.Word}' (dir {placement.Direction}) "
                    + $"cell ({x},{y}) outside grid ({level.Width}x{level.Height}).");
            }
            letters[x, y] = char.ToUpperInvariant(letter);
            x += step.X;
            y += step.Y;
        }
    }
}
