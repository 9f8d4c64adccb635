/*
 * Fills the empty cells of a board from the grid that BonusLevelDataLoader kept when it built the
 * current level. That build has to come first: while the loader has no grid, the board stays
 * unchanged.
 */
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Filling;
using Velk.Board.Levels;

namespace Velk.Modes.Bonus;

/// <summary>Hands the board the letters that were grown together with the copies.</summary>
public sealed class BonusFillerProvider : IFillerProvider
{
    [Resolve] readonly BonusLevelDataLoader _loader = null!;

    public void Fill(LevelData level, char[,] grid)
    {
        if (_loader.CurrentGrid is not { } letters)
            return;
        for (var x = 0; x < grid.GetLength(0); x++)
        {
            for (var y = 0; y < grid.GetLength(1); y++)
            {
                if (grid[x, y] == 0)
                    grid[x, y] = letters[x, y];
            }
        }
    }
}
