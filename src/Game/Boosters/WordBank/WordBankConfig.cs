using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Bars;

namespace Velk.Boosters.WordBank;

/// <summary>How many bonus words fill the bank, and what it holds then.</summary>
[JsonSerializable]
public sealed class WordBankConfig
{
    /// <summary>The level that brings the bank to those who never found a bonus word.</summary>
    [JsonAlias("level")]
    public int UnlockLevel = 15;

    [JsonAlias("target")]
    public int ObjectiveTarget = 25;

    [JsonAlias("reward")]
    public string Reward = "rocket:3";

    /// <summary>Whether a full bank opens by itself in the menu.</summary>
    [JsonAlias("auto")]
    public bool AutoOpen = true;

    /// <summary>The settings of today. No bank fills for nothing.</summary>
    public static WordBankConfig Read()
    {
        var config = RemoteConfigManager.GetJsonClass(RC.word_bank_config, new WordBankConfig());
        config.Reward = StageRewardHelper.OrUsual(config.Reward, new WordBankConfig().Reward, $"{RC.word_bank_config}, reward");
        return config;
    }
}
