/*
 * Holds the tunable numbers of the event under short JSON names, with defaults in the code. The
 * three lookups at the end turn a colour into its chance, its range of resting minutes and its
 * parsed gift. The controller draws a rest from the range after a catch, and the garden's popup
 * hands out the gift.
 */
using System.Collections.Generic;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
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

    /// <summary>
    /// The four default chances fall from 0.1 for orange to 0.004 for blue and add up to 0.15.
    /// </summary>
    [JsonAlias("op"), Between(0, 1)]
    public float OrangeProbability = 0.1f;

    [JsonAlias("gp"), Between(0, 1)]
    public float GoldenProbability = 0.035f;

    [JsonAlias("pp"), Between(0, 1)]
    public float PurpleProbability = 0.011f;

    [JsonAlias("bp"), Between(0, 1)]
    public float BlueProbability = 0.004f;

    /// <summary>Among so many found words must be the butterfly's.</summary>
    [JsonAlias("m"), Between(1, 100)]
    public int CatchMoveBudget = 5;

    /// <summary>
    /// In seconds, unlike the ranges below. It replaces the colour's range while all stored counts
    /// are zero.
    /// </summary>
    [JsonAlias("fws"), Between(0, 24 * 3600)]
    public int FirstButterflyWaitSeconds = 60;

    /// <summary>Nobody rests; for testers.</summary>
    [JsonAlias("skip")]
    public bool SkipCountdown;

    /// <summary>
    /// Whole minutes, up to a week (10080). The controller draws with both ends included, so Min
    /// must not be above Max; orange rests 3, 4 or 5 minutes by default.
    /// </summary>
    [JsonAlias("own"), Between(0, 7 * 24 * 60)]
    public int OrangeWaitMinMinutes = 3;

    [JsonAlias("owx"), Between(0, 7 * 24 * 60)]
    public int OrangeWaitMaxMinutes = 5;

    [JsonAlias("gwn"), Between(0, 7 * 24 * 60)]
    public int GoldenWaitMinMinutes = 8;

    [JsonAlias("gwx"), Between(0, 7 * 24 * 60)]
    public int GoldenWaitMaxMinutes = 12;

    [JsonAlias("pwn"), Between(0, 7 * 24 * 60)]
    public int PurpleWaitMinMinutes = 15;

    [JsonAlias("pwx"), Between(0, 7 * 24 * 60)]
    public int PurpleWaitMaxMinutes = 21;

    [JsonAlias("bwn"), Between(0, 7 * 24 * 60)]
    public int BlueWaitMinMinutes = 28;

    [JsonAlias("bwx"), Between(0, 7 * 24 * 60)]
    public int BlueWaitMaxMinutes = 45;

    [JsonAlias("or"), GiftText]
    public string OrangeReward = "coin:25";

    [JsonAlias("gr"), GiftText]
    public string GoldenReward = "coin:50";

    [JsonAlias("pr"), GiftText]
    public string PurpleReward = "coin:100";

    [JsonAlias("br"), GiftText]
    public string BlueReward = "coin:250";

    public float GetProbability(ButterflyColor color) => color switch
    {
        ButterflyColor.Orange => OrangeProbability,
        ButterflyColor.Golden => GoldenProbability,
        ButterflyColor.Purple => PurpleProbability,
        ButterflyColor.Blue => BlueProbability,
        _ => 0,
    };

    /// <summary>
    /// A colour without a range, such as None, gives (0, 0): the draw is then 0 and the rest ends
    /// at once.
    /// </summary>
    public (int Min, int Max) GetWaitMinutesRange(ButterflyColor color) => color switch
    {
        ButterflyColor.Orange => (OrangeWaitMinMinutes, OrangeWaitMaxMinutes),
        ButterflyColor.Golden => (GoldenWaitMinMinutes, GoldenWaitMaxMinutes),
        ButterflyColor.Purple => (PurpleWaitMinMinutes, PurpleWaitMaxMinutes),
        ButterflyColor.Blue => (BlueWaitMinMinutes, BlueWaitMaxMinutes),
        _ => (0, 0),
    };

    /// <summary>
    /// The text is parsed anew at each call.
    /// </summary>
    public IReadOnlyList<(RewardType Type, int Count)> GetRewards(ButterflyColor color) => RewardStringParser.Parse(color switch
    {
        ButterflyColor.Orange => OrangeReward,
        ButterflyColor.Golden => GoldenReward,
        ButterflyColor.Purple => PurpleReward,
        ButterflyColor.Blue => BlueReward,
        _ => "",
    });
}
