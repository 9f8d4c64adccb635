using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>When banners show, and how.</summary>
[JsonSerializable]
sealed class BannerConfigInternal
{
    /// <summary>Seconds between two banners.</summary>
    [JsonAlias("timer")] public int bannerTimer = 10;
    [JsonAlias("adaptive_banner")] public bool adaptiveBanner = true;
    [JsonAlias("blocker")] public BlockedAreaConfig bannerBlocker = new();
    [JsonAlias("min_level")] public int bannerMinLevel = 10;
    [JsonAlias("min_days")] public int bannerMinDays;
    [JsonAlias("constraint_config")] public string constraintConfig = "AND";

    /// <summary>Whether each new banner stands a little beside the last one.</summary>
    [JsonAlias("shift")] public bool bannerShift;
    [JsonAlias("shift_range"), Between(0, 10_000)] public int bannerShiftRange;
    [JsonAlias("refresh_on_click")] public bool bannerRefreshOnClick;

    /// <summary>Whether there are none while the picture is wider than high.</summary>
    [JsonAlias("destroy_on_rotate")] public bool destroyOnRotate = true;
    [JsonAlias("background")] public BannerBackgroundConfig bannerBackground = new();
}
