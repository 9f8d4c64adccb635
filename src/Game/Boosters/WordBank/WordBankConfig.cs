using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Rewards;

namespace Velk.Boosters.WordBank;

/// <summary>How many bonus words fill the bank, and what it holds then.</summary>
[JsonSerializable]
public sealed class WordBankConfig
{
    /// <summary>The level that brings the bank to those who never found a bonus word.</summary>
    [JsonAlias("level")]
    public int UnlockLevel = 15;

    [JsonAlias("target"), Between(1, 1000)]
    public int ObjectiveTarget = 25;

    [JsonAlias("reward"), GiftText]
    public string Reward = "rocket:3";

    /// <summary>Whether a full bank opens by itself in the menu.</summary>
    [JsonAlias("auto")]
    public bool AutoOpen = true;
}
