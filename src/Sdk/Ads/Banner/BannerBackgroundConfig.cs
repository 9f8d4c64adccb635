using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>What lies behind the banner.</summary>
[JsonSerializable]
sealed class BannerBackgroundConfig
{
    public string color = "#00000000";

    /// <summary>Whether players who miss many ads by being offline are told there.</summary>
    [JsonAlias("soft_penalty")] public bool softPenalty;
    [JsonAlias("hard_penalty")] public bool hardPenalty;
}
