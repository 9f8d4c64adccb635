using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>When banners show.</summary>
[JsonSerializable]
sealed class BannerConfig
{
    [JsonAlias("min_level")]
    public int bannerMinLevel = 10;
}
