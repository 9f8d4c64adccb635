using System;
using System.Linq;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.PeriodLocks;

namespace Velk.MissionCenter;

/// <summary>When a city opens, who may come, and what there is to do.</summary>
[JsonSerializable]
public sealed class MissionCenterConfig
{
    /// <summary>As many as a city has landmarks; each has as many missions.</summary>
    public const int STAGES = 5;

    [JsonAlias("day")]
    public DayOfWeek StartDay = DayOfWeek.Monday;

    [JsonAlias("hr")]
    public int StartHour = 11;

    [JsonAlias("dur")]
    public int DurationDays = 4;

    [AlwaysLive]
    [JsonAlias("lvl")]
    public int MinLevel = 26;

    [AlwaysLive]
    [JsonAlias("auto")]
    public bool AutoOpen;

    /// <summary>Targets count from the player's first moment in the city, not from stage to stage.</summary>
    [JsonAlias("stages")]
    public MissionCenterStageConfig[] Stages =
    [
        new("coin:25", payout: 5, ("level", 5), ("hint", 2), ("coin+", 100), ("daily_sun", 3), ("word", 40)),
        new("coin:50|rocket:3", payout: 6, ("level", 10), ("hint", 5), ("coin+", 200), ("daily_sun", 6), ("word", 100)),
        new("coin:75|hint:2", payout: 7, ("level", 20), ("hint", 10), ("coin+", 300), ("daily_sun", 9), ("word", 200)),
        new("coin:100|magnet_hint:1", payout: 8, ("level", 50), ("butterfly", 5), ("coin+", 400), ("daily_sun", 12), ("word", 400)),
        new("coin:250|hint:1|magnet_hint:1", payout: 10, ("level", 100), ("butterfly", 10), ("coin+", 500), ("daily_sun", 15), ("word", 800)),
    ];

    /// <summary>How many stamps a stage has.</summary>
    public int StageThreshold(int stage) => Stages[stage].Cells.Sum(static cell => cell.Payout);
}

/// <summary>Five missions and what they lead to.</summary>
[JsonSerializable]
public sealed class MissionCenterStageConfig
{
    [JsonAlias("c")]
    public MissionCenterCellConfig[] Cells = [];

    [JsonAlias("r")]
    public string Rewards = "";

    public MissionCenterStageConfig()
    {
    }

    internal MissionCenterStageConfig(string rewards, int payout, params ReadOnlySpan<(string StatKey, int Target)> missions)
    {
        Rewards = rewards;
        Cells = new MissionCenterCellConfig[missions.Length];
        for (var i = 0; i < missions.Length; i++)
            Cells[i] = new() { StatKey = missions[i].StatKey, Target = missions[i].Target, Payout = payout };
    }
}

/// <summary>One mission: do something so often.</summary>
[JsonSerializable]
public sealed class MissionCenterCellConfig
{
    /// <summary>What the game counts under this name.</summary>
    [JsonAlias("k")]
    public string StatKey = "";

    [JsonAlias("t")]
    public int Target;

    /// <summary>Stamps.</summary>
    [JsonAlias("p"), Between(1, 1000)]
    public int Payout;
}
