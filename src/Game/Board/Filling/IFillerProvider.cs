using Velk.Board.Levels;

namespace Velk.Board.Filling;

/// <summary>Writes a letter into every cell that the level's words leave empty.</summary>
public interface IFillerProvider
{
    /// <param name="level">The level whose words already stand in the grid.</param>
    /// <param name="grid">The letters by column and row; 0 is an empty cell.</param>
    void Fill(LevelData level, char[,] grid);
}
