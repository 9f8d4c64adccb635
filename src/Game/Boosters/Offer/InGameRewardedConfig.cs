using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Velk.Boosters.Offer;

/// <summary>When a level offers coins for a video, and how many.</summary>
[JsonSerializable]
public sealed class InGameRewardedConfig
{
    /// <summary>Seconds from the first found word.</summary>
    [JsonAlias("t")]
    public int EntryDelaySeconds = 15;

    [JsonAlias("p"), Between(1, 3600)]
    public int VisibleDurationSeconds = 60;

    /// <summary>The button nods when so many seconds are left.</summary>
    [JsonAlias("a")]
    public int[] ShakeAtRemainingSeconds = [30, 10];

    [JsonAlias("x"), Between(1, 1_000_000)]
    public int RewardCoinAmount = 50;

    [JsonAlias("l")]
    public int MinLevel = 18;
}
