namespace Velk.Board.Levels;

/// <summary>Where the scene's level comes from, whatever the mode.</summary>
public interface ILevelDataLoader
{
    LevelData GetCurrentLevel();

    /// <summary>The name of the level table in use, for example "english".</summary>
    string EffectiveLevelTableKey { get; }
}
