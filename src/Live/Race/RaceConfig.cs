using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Bars;
using Tervin.Trellan.PeriodLocks;
using Velk.Race.Bots;

namespace Velk.Race;

/// <summary>When races run, how long they are, how fast the other boats sail and what wins are good for.</summary>
[JsonSerializable]
public sealed class RaceConfig
{
    /// <summary>From Sunday on.</summary>
    [JsonAlias("days")]
    public bool[] ScheduleDays = [true, true, true, true, true, true, true];

    [JsonAlias("hr")]
    public int StartHour;

    [AlwaysLive]
    [JsonAlias("lvl")]
    public int MinLevel = 38;

    /// <summary>Whether the invitation opens by itself.</summary>
    [AlwaysLive]
    [JsonAlias("auto")]
    public bool AutoOpen = true;

    [AlwaysLive]
    [JsonAlias("autoRes")]
    public bool AutoOpenResult = true;

    [JsonAlias("target")]
    public int TargetLevels = 7;

    /// <summary>With fewer minutes left of the day, nobody is invited any more.</summary>
    [AlwaysLive]
    [JsonAlias("grace")]
    public int GracePeriod;

    /// <summary>What the wins of a day give.</summary>
    [JsonAlias("stages")]
    public StageConfig[] Stages =
    [
        new() { RequiredItems = 1, Rewards = "coin:25|xp:10" },
        new() { RequiredItems = 3, Rewards = "coin:50|xp:25" },
        new() { RequiredItems = 5, Rewards = "coin:75|xp:50" },
        new() { RequiredItems = 10, Rewards = "coin:100|xp:100" },
    ];

    [JsonAlias("bots")]
    public BotTier[] BotTiers =
    [
        new() { Level = 1, Count = 4 },
        new() { Level = 2, Count = 6 },
        new() { Level = 3, Count = 8 },
        new() { Level = 4, Count = 10 },
        new() { Level = 4, Count = 12 },
    ];

    [JsonAlias("curve")]
    public BotCurveShape CurveShape;

    [JsonAlias("tierVariance")]
    public float TierVariance = 0.15f;

    [JsonAlias("spd")]
    public GapBucket[] SpeedUp =
    [
        new() { Threshold = 0.25f, Percent = 20 },
        new() { Threshold = 0.4f, Percent = 30 },
        new() { Threshold = 0.55f, Percent = 50 },
    ];

    [JsonAlias("slw")]
    public GapBucket[] SlowDown =
    [
        new() { Threshold = 0.4f, Percent = 20 },
        new() { Threshold = 0.55f, Percent = 30 },
        new() { Threshold = 0.7f, Percent = 50 },
    ];

    [JsonAlias("gapDead")]
    public float GapDeadZone = 0.05f;

    /// <summary>So many of the last results say how fast the others sail.</summary>
    [JsonAlias("ddaN")]
    public int RubberBandWindow = 5;

    [JsonAlias("dda")]
    public RaceDifficultyBucket[] RubberBandBuckets =
    [
        new() { WinRate = 20, Multiplier = 2 },
        new() { WinRate = 40, Multiplier = 1.5f },
        new() { WinRate = 60, Multiplier = 1 },
        new() { WinRate = 80, Multiplier = 0.75f },
        new() { WinRate = 100, Multiplier = 0.5f },
    ];

    /// <summary>The time of the strongest boat.</summary>
    [JsonAlias("minPeriod"), Between(1, 24 * 60)]
    public int MinFinishMinutes = 10;

    [JsonAlias("maxPeriod"), Between(1, 24 * 60)]
    public int MaxFinishMinutes = 30;
}

/// <summary>Who wins so many percent of their races meets boats that need so many times as long.</summary>
[JsonSerializable]
public sealed class RaceDifficultyBucket
{
    [JsonAlias("win")]
    public float WinRate;

    [JsonAlias("mul")]
    public float Multiplier;
}
