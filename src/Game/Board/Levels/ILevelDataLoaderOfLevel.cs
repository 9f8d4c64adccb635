namespace Velk.Board.Levels;

/// <summary>Levels that are found by their number.</summary>
public interface ILevelDataLoader<out TLevel>
{
    TLevel GetCurrentLevel();

    TLevel GetLevel(int globalLevel);

    string EffectiveLevelTableKey { get; }
}
