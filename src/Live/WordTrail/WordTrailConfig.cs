using System;
using System.Linq;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Bars;
using Tervin.Trellan.PeriodLocks;

namespace Velk.WordTrail;

/// <summary>When trails run and what lies along them.</summary>
[JsonSerializable]
public sealed class WordTrailConfig
{
    [JsonAlias("day")]
    public DayOfWeek StartDay = DayOfWeek.Monday;

    [JsonAlias("hr")]
    public int StartHour = 11;

    /// <summary>How long one trail can be walked.</summary>
    [JsonAlias("evdur")]
    public int EventDurationHours = 24;

    /// <summary>How many trails follow each other every week.</summary>
    [JsonAlias("rep")]
    public int RepeatCount = 3;

    [AlwaysLive]
    [JsonAlias("lvl")]
    public int MinLevel = 10;

    [AlwaysLive]
    [JsonAlias("auto")]
    public bool AutoOpen = true;

    [AlwaysLive]
    [JsonAlias("notifdelay"), Between(0, 24 * 60)]
    public int NotificationDelayMinutes = 30;

    /// <summary>The last one is the summit.</summary>
    [JsonAlias("stages")]
    public WordTrailStageConfig[] Stages =
    [
        new() { RequiredProgress = 5, Rewards = "double_trail:5" },
        new() { RequiredProgress = 10, Rewards = "coin:25" },
        new() { RequiredProgress = 10, Rewards = "rocket:3" },
        new() { RequiredProgress = 20, Rewards = "hint:1" },
        new() { RequiredProgress = 20, Rewards = "coin:50" },
        new() { RequiredProgress = 20, Rewards = "double_trail:10" },
        new() { RequiredProgress = 40, Rewards = "coin:75" },
        new() { RequiredProgress = 50, Rewards = "magnet_hint:2" },
        new() { RequiredProgress = 50, Rewards = "hint:3" },
        new() { RequiredProgress = 50, Rewards = "coin:100" },
        new() { RequiredProgress = 100, Rewards = WordTrailStageConfig.Summit },
    ];

    /// <summary>How many words lead to a stage; 0 before the first.</summary>
    public int GetCumulativeRequired(int stageIndex) => Stages.Take(stageIndex + 1).Sum(static stage => stage.RequiredProgress);

    /// <summary>What a stage gives. The summit always gives three things.</summary>
    public string RewardsOf(int stageIndex) =>
        stageIndex == Stages.Length - 1 && StageRewardHelper.ParseRewards(Stages[stageIndex].Rewards).Count != WordTrailStageConfig.SummitRewards
            ? WordTrailStageConfig.Summit
            : Stages[stageIndex].Rewards;
}

/// <summary>A stop on the way.</summary>
[JsonSerializable]
public sealed class WordTrailStageConfig
{
    public const int SummitRewards = 3;
    public const string Summit = "hint:3|magnet_hint:3|rocket:10";

    /// <summary>Words from the stop before.</summary>
    [JsonAlias("n"), Between(1, 10_000)]
    public int RequiredProgress;

    [JsonAlias("r")]
    public string Rewards = "";
}
