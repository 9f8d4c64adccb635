using Tervin.Trellan.Levels;
using Velk.Board.Levels;

namespace Velk.Board.Mechanics;

/// <summary>What makes a level of its kind different from a plain one.</summary>
public interface IMechanic
{
    void OnLevelStart(LevelData level, DifficultyInfo difficulty);

    void OnWordFound(LevelData level, WordPlacement placement, DifficultyInfo difficulty);
}
