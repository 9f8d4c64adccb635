using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>Shows banners, interstitials and rewarded videos.</summary>
public static class Ads
{
    const string BannerKey = "QZL_banner_config";

    /// <summary>How many levels a player finishes before banners appear.</summary>
    public static int BannerMinimumLevel => RemoteConfigManager.GetJsonClass(BannerKey, new BannerConfig(), QuasselJson.BINDING_FLAGS).bannerMinLevel;

    public static IBannerController Banner { get; } = new BannerPlaceholder();

    public static IInterstitialController Interstitial { get; } = new InterstitialPlaceholder();

    public static IRewardedController RewardedVideo { get; } = new RewardedPlaceholder();

    public static IRewardedInter RewardedInter { get; } = new RewardedInterController();

    internal static void EarlyInit() => AdCallbacks.Init();

    internal static void Init()
    {
    }

    /// <summary>Makes all ads anew, after it was decided otherwise who sees them.</summary>
    internal static void ReloadAdComponents()
    {
    }
}
