using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Progress;

/// <summary>Leads players beyond the last level back to earlier ones, so that the game never ends.</summary>
public sealed class LevelLoopService
{
    [Resolve] readonly LevelLoopConfig _config = null!;
    [Resolve] readonly IGamePropertiesTotals _totals = null!;

    public LevelLoopService()
    {
    }

    public LevelLoopService(LevelLoopConfig config, IGamePropertiesTotals totals)
    {
        _config = config;
        _totals = totals;
    }

    public int LoopOffset => _config.LoopOffset;

    public int GetTotalLevelCount() => _totals.TotalLevelCount;

    /// <summary>Whether the journey begins again with this level.</summary>
    public bool BeginsWith(int playerLevel) => playerLevel == _totals.TotalLevelCount + 1;

    public bool IsLooping(int playerLevel) => _totals.TotalLevelCount < playerLevel;

    /// <summary>The level that is really played at the player's level.</summary>
    public int GetEffectiveLevel(int playerLevel)
    {
        var total = _totals.TotalLevelCount;
        var span = total - LoopOffset;
        if (total <= 0 || playerLevel <= total || span <= 0)
            return playerLevel;
        return LoopOffset + (playerLevel - LoopOffset - 1) % span + 1;
    }
}
