/*
 * Does nothing at a level's start or at a found word; it has no state, so one shared Instance
 * serves the empty registry and the bonus kind alike.
 */
using Tervin.Trellan.Levels;
using Velk.Board.Levels;

namespace Velk.Board.Mechanics;

/// <summary>For a level without anything special.</summary>
public sealed class NoOpMechanic : IMechanic
{
    public static readonly NoOpMechanic Instance = new();

    NoOpMechanic()
    {
    }

    public void OnLevelStart(LevelData level, DifficultyInfo difficulty)
    {
    }

    public void OnWordFound(LevelData level, WordPlacement placement, DifficultyInfo difficulty)
    {
    }
}
