using System.Collections.Generic;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Bars;
using Tervin.Trellan.Rewards;

namespace Velk.Butterfly;

/// <summary>How often butterflies come, how long they stay and what they leave.</summary>
[JsonSerializable]
public sealed class ButterflyEventConfig
{
    [JsonAlias("l")]
    public int MinLevel = 9;

    [JsonAlias("auto")]
    public bool AutoOpen = true;

    [JsonAlias("op")]
    public float OrangeProbability = 0.1f;

    [JsonAlias("gp")]
    public float GoldenProbability = 0.035f;

    [JsonAlias("pp")]
    public float PurpleProbability = 0.011f;

    [JsonAlias("bp")]
    public float BlueProbability = 0.004f;

    /// <summary>Among so many found words must be the butterfly's.</summary>
    [JsonAlias("m")]
    public int CatchMoveBudget = 5;

    [JsonAlias("fws")]
    public int FirstButterflyWaitSeconds = 60;

    /// <summary>Nobody rests; for testers.</summary>
    [JsonAlias("skip")]
    public bool SkipCountdown;

    [JsonAlias("own")]
    public int OrangeWaitMinMinutes = 3;

    [JsonAlias("owx")]
    public int OrangeWaitMaxMinutes = 5;

    [JsonAlias("gwn")]
    public int GoldenWaitMinMinutes = 8;

    [JsonAlias("gwx")]
    public int GoldenWaitMaxMinutes = 12;

    [JsonAlias("pwn")]
    public int PurpleWaitMinMinutes = 15;

    [JsonAlias("pwx")]
    public int PurpleWaitMaxMinutes = 21;

    [JsonAlias("bwn")]
    public int BlueWaitMinMinutes = 28;

    [JsonAlias("bwx")]
    public int BlueWaitMaxMinutes = 45;

    [JsonAlias("or")]
    public string OrangeReward = "coin:25";

    [JsonAlias("gr")]
    public string GoldenReward = "coin:50";

    [JsonAlias("pr")]
    public string PurpleReward = "coin:100";

    [JsonAlias("br")]
    public string BlueReward = "coin:250";

    /// <summary>The settings of today. No butterfly comes for nothing.</summary>
    public static ButterflyEventConfig Read()
    {
        var usual = new ButterflyEventConfig();
        var config = RemoteConfigManager.GetJsonClass(RC.butterfly_event_config, new ButterflyEventConfig());
        config.OrangeReward = StageRewardHelper.OrUsual(config.OrangeReward, usual.OrangeReward, $"{RC.butterfly_event_config}, or");
        config.GoldenReward = StageRewardHelper.OrUsual(config.GoldenReward, usual.GoldenReward, $"{RC.butterfly_event_config}, gr");
        config.PurpleReward = StageRewardHelper.OrUsual(config.PurpleReward, usual.PurpleReward, $"{RC.butterfly_event_config}, pr");
        config.BlueReward = StageRewardHelper.OrUsual(config.BlueReward, usual.BlueReward, $"{RC.butterfly_event_config}, br");
        return config;
    }

    public float GetProbability(ButterflyColor color) => color switch
    {
        ButterflyColor.Orange => OrangeProbability,
        ButterflyColor.Golden => GoldenProbability,
        ButterflyColor.Purple => PurpleProbability,
        ButterflyColor.Blue => BlueProbability,
        _ => 0,
    };

    public (int Min, int Max) GetWaitMinutesRange(ButterflyColor color) => color switch
    {
        ButterflyColor.Orange => (OrangeWaitMinMinutes, OrangeWaitMaxMinutes),
        ButterflyColor.Golden => (GoldenWaitMinMinutes, GoldenWaitMaxMinutes),
        ButterflyColor.Purple => (PurpleWaitMinMinutes, PurpleWaitMaxMinutes),
        ButterflyColor.Blue => (BlueWaitMinMinutes, BlueWaitMaxMinutes),
        _ => (0, 0),
    };

    public IReadOnlyList<(RewardType Type, int Count)> GetRewards(ButterflyColor color) => RewardStringParser.Parse(color switch
    {
        ButterflyColor.Orange => OrangeReward,
        ButterflyColor.Golden => GoldenReward,
        ButterflyColor.Purple => PurpleReward,
        ButterflyColor.Blue => BlueReward,
        _ => "",
    });
}
