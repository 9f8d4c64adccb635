using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Velk.Boosters;

/// <summary>When the fireworks begin, and how many the player starts with.</summary>
[JsonSerializable]
public sealed class RocketParams
{
    [JsonAlias("enabled")]
    public int Enabled = 1;

    [JsonAlias("minimum_level")]
    public int MinimumLevel = 20;

    [JsonAlias("level_interval")]
    public int LevelInterval = 5;

    [JsonAlias("rocket_percentages")]
    public string RocketPercentages = "50,4|50,3";

    /// <summary>The rockets that come with the first fireworks.</summary>
    [JsonAlias("rocket_tutorial_count"), Between(0, 1000)]
    public int RocketTutorialCount = 8;

    [JsonAlias("rocket_tutorial_spend_count")]
    public int RocketTutorialSpendCount = 3;
}
