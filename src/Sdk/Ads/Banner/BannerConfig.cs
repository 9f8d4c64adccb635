/*
 * Holds the current banner values in one object and hands them out through read-only properties,
 * so a reader sees new values once Refresh has replaced that object. Until then the defaults of
 * BannerConfigInternal apply, and they return when the program ends.
 */
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>The remote values for banners.</summary>
static class BannerConfig
{
    static BannerConfigInternal _Config = new();

    static BannerConfig() => App.Ended += static () => _Config = new();

    public static int BannerTimer => _Config.bannerTimer;

    public static bool AdaptiveBanner => _Config.adaptiveBanner;

    public static BlockedAreaConfig BannerBlocker => _Config.bannerBlocker;

    public static int BannerMinLevel => _Config.bannerMinLevel;

    public static int BannerMinDays => _Config.bannerMinDays;

    public static string ConstraintConfig => _Config.constraintConfig;

    /// <summary>How many pixels a banner may stand beside the middle.</summary>
    public static int BannerShiftRange => _Config.bannerShift ? _Config.bannerShiftRange : 0;

    public static bool BannerRefreshOnClick => _Config.bannerRefreshOnClick;

    public static bool DestroyOnRotate => _Config.destroyOnRotate;

    public static BannerBackgroundConfig BannerBackground => _Config.bannerBackground;

    /// <summary>
    /// Swaps the object that the properties read. Whoever keeps BannerBlocker or BannerBackground
    /// across this call may hold old values.
    /// </summary>
    public static void Refresh() => _Config = RemoteConfigManager.GetJsonClass("QZL_banner_config", _Config, QuasselJson.BINDING_FLAGS);
}
