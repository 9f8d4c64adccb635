using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Velk.Boosters;

/// <summary>When hint and magnet begin, how many the player starts with, and what more of them cost.</summary>
[JsonSerializable]
public sealed class PowerupParams
{
    [JsonAlias("hint_enable")]
    public int HintEnable = 1;

    [JsonAlias("magnet_enable")]
    public int MagnetEnable = 1;

    /// <summary>The level that brings the hint and its lesson.</summary>
    [JsonAlias("hint_tutorial_level")]
    public int HintTutorialLevel = 5;

    [JsonAlias("magnet_tutorial_level")]
    public int MagnetTutorialLevel = 9;

    [JsonAlias("initial_hint"), Between(0, 1000)]
    public int InitialHint = 2;

    [JsonAlias("initial_magnet"), Between(0, 1000)]
    public int InitialMagnet = 2;

    [JsonAlias("hint_price"), Between(0, 1_000_000)]
    public int HintPrice = 50;

    [JsonAlias("magnet_price"), Between(0, 1_000_000)]
    public int MagnetPrice = 100;

    /// <summary>The share of the letters between the words that one magnet takes.</summary>
    [JsonAlias("magnet_unused_letter_percentage")]
    public float MagnetUnusedLetterPercentage = 0.9f;
}
