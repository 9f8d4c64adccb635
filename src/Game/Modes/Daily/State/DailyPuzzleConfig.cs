using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Bars;
using Tervin.Trellan.PeriodLocks;

namespace Velk.Modes.Daily;

/// <summary>When the daily puzzle opens, and the gifts of a month. The gifts stay the same until the month is over.</summary>
[JsonSerializable]
public sealed class DailyPuzzleConfig
{
    [AlwaysLive]
    [JsonAlias("min_level")]
    public int MinLevel = 13;

    /// <summary>Whether the menu has the large button.</summary>
    [AlwaysLive]
    [JsonAlias("button")]
    public bool BigButton;

    [JsonAlias("stages")]
    public StageConfig[] Stages = DefaultStages();

    /// <summary>The settings as they are now, whatever this month was begun with.</summary>
    public static DailyPuzzleConfig ReadLive() => RemoteConfigManager.GetJsonClass(RC.daily_puzzle_config, new DailyPuzzleConfig());

    static StageConfig[] DefaultStages() =>
    [
        new() { RequiredItems = 10, Rewards = "coin:50|rocket:1" },
        new() { RequiredItems = 30, Rewards = "coin:50|magnet_hint:1|rocket:2" },
        new() { RequiredItems = 60, Rewards = "coin:150|hint:1|rocket:1" },
        new() { RequiredItems = 120, Rewards = "coin:200|hint:1|magnet_hint:2|rocket:4" },
    ];
}
