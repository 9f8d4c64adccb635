using Tervin.Quassel.Tools;

namespace Velk.Race.Bots;

/// <summary>How an opponent spreads its progress over its time.</summary>
public enum BotCurveShape
{
    Linear = 0,
    LateHeavy = 1,
    EarlyHeavy = 2,
}

/// <summary>What an adjustment changes: when an opponent arrives, or how far it comes.</summary>
public enum ReanchorAxis
{
    Time = 0,
    Score = 1,
}

/// <summary>So many of the opponents that can be drawn have this strength, from 0 to 5.</summary>
[JsonSerializable]
public sealed class BotTier
{
    [JsonAlias("l")]
    public byte Level;

    [JsonAlias("n")]
    public int Count;
}

/// <summary>From a lead of this share of the way on, opponents change their speed by so many percent.</summary>
[JsonSerializable]
public sealed class GapBucket
{
    [JsonAlias("thr")]
    public float Threshold;

    [JsonAlias("pct")]
    public float Percent;
}

/// <summary>When an opponent arrives, and with which score.</summary>
public readonly record struct BotTarget(long WindowEndEpoch, long FinalScore);

/// <summary>An opponent as it was drawn for an event. Strength goes from 0 to 1.</summary>
public readonly record struct BotState(int Index, byte Level, float Strength, long StartEpoch, long WindowEndEpoch, long FinalScore);

/// <summary>How an opponent stands at a moment.</summary>
public readonly record struct BotSnapshot(int Index, byte Level, long Score, float Progress, long FinishEpoch);

/// <summary>What a feature says of its opponents.</summary>
public interface IBotConfig
{
    BotTier[] Tiers { get; }

    BotCurveShape CurveShape { get; }

    /// <summary>How far an opponent's strength may miss its tier.</summary>
    float TierVariance { get; }

    GapEffectConfig GapEffect { get; }

    ReanchorAxis Axis { get; }

    int MaxBots { get; }
}

public interface IBotTargetResolver
{
    BotTarget Resolve(int botIndex, float strength);
}

/// <summary>An event's opponents as they are stored: the dice they come from, and when they were made faster or slower.</summary>
[JsonSerializable]
public sealed class BotSimulationData
{
    public string EventId = "";
    public int Seed;
    public long[] ReanchorEpochs = [];

    /// <summary>How much: above 0 faster, below 0 slower.</summary>
    public int[] ReanchorTiers = [];
}
