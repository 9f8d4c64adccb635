using System;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Bars;
using Tervin.Trellan.PeriodLocks;

namespace Velk.WeeklyEvent;

/// <summary>When the event runs, how much can be found and what it is good for.</summary>
[JsonSerializable]
public sealed class WeeklyEventConfig
{
    [JsonAlias("day")]
    public DayOfWeek StartDay = DayOfWeek.Friday;

    [JsonAlias("hr")]
    public int StartHour = 11;

    [JsonAlias("dur")]
    public int DurationDays = 3;

    [JsonAlias("ahb")]
    public int AnnounceHoursBefore = 24;

    [AlwaysLive]
    [JsonAlias("lvl")]
    public int MinLevel = 30;

    /// <summary>At least so many words of a level carry something, if it has as many.</summary>
    [JsonAlias("imin")]
    public int ItemsPerLevelMin = 2;

    [JsonAlias("imax")]
    public int ItemsPerLevelMax = 5;

    [JsonAlias("stages")]
    public StageConfig[] Stages =
    [
        new() { RequiredItems = 60, Rewards = "coin:30|rocket:6" },
        new() { RequiredItems = 120, Rewards = "coin:50|magnet_hint:1|rocket:4" },
        new() { RequiredItems = 240, Rewards = "coin:80|magnet_hint:2|rocket:6" },
        new() { RequiredItems = 480, Rewards = "coin:100|magnet_hint:2|rocket:8" },
    ];
}
