using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Monetization;

/// <summary>
/// Shows banners, interstitials and rewarded videos. Until the player has been asked about privacy, and wherever there are no ads,
/// placeholders answer.
/// </summary>
public static partial class Ads
{
    public const string DEFAULT_MEDIATION = "Placeholder";

    static readonly RewardedInterController RewardedInterInstance = new();

    static Ads() => App.Ended += Reset;

    public static IBannerController Banner => AdTypeWrapper<IBannerController>.GetBestAdController(_BannerAdAlternatives) ?? new BannerPlaceholder();

    public static IInterstitialController Interstitial =>
        AdTypeWrapper<IInterstitialController>.GetBestAdController(_InterstitialAdAlternatives) ?? new InterstitialPlaceholder();

    public static IRewardedController RewardedVideo =>
        AdTypeWrapper<IRewardedController>.GetBestAdController(_RewardedAdAlternatives) ?? new RewardedPlaceholder();

    public static IRewardedInter RewardedInter => RewardedInterInstance;

    /// <summary>How many levels a player finishes before banners appear.</summary>
    public static int BannerMinimumLevel => BannerConfig.BannerMinLevel;

    public static int BannerMinimumDays => BannerConfig.BannerMinDays;

    public static int InterstitialMinimumLevel => FullscreenAdConfig.InterstitialConfig.MinLevel;

    public static int InterstitialMinimumDays => FullscreenAdConfig.InterstitialConfig.MinRequiredDays;

    /// <summary>Whether anybody ever sees an ad that nobody asked for; if not, there is no end of them to sell.</summary>
    public static bool ComeUnasked => Math.Min(BannerMinimumLevel, InterstitialMinimumLevel) < int.MaxValue;

    /// <summary>Which kind of ad filled the screen last: a video chosen for its reward may have been an interstitial.</summary>
    public static AdType LastShownFullscreenAdType { get; internal set; } = AdType.Unknown;

    internal static bool IsBannerConstraintLogicOr => IsOr(BannerConfig.ConstraintConfig);

    internal static bool IsInterConstraintLogicOr => IsOr(FullscreenAdConfig.InterstitialConfig.ConstraintLogic);

    internal static int MissingBannerDays => BannerMinimumDays - SessionTracker.DaysSinceFirstOpen;

    internal static int MissingInterstitialDays => InterstitialMinimumDays - SessionTracker.DaysSinceFirstOpen;

    internal static bool LowLevelInterstitialPreparation { get; private set; }

    /// <summary>Lets an interstitial be loaded although the player's level is still too low for one.</summary>
    public static void PrepareForLowLevelInterstitial()
    {
        if (LowLevelInterstitialPreparation || InterstitialMinimumLevel - UserData.GetProgress() <= 1)
            return;
        LowLevelInterstitialPreparation = true;
        UserData.RemoveProgressListener(InterstitialLowLevelCheck);
        ReloadAdComponents();
    }

    internal static void EarlyInit()
    {
        AdCallbacks.Init();
        BannerConfig.Refresh();
        FullscreenAdConfig.Refresh();
        SetRules([new()], [new()], [new()]);
        ReloadAdComponents();
        Analytics.SetCustomKey("last_quassel_event", "ads_early_init");
    }

    /// <summary>Starts the networks, after the player's decision about privacy.</summary>
    internal static void Init()
    {
        BannerConfig.Refresh();
        FullscreenAdConfig.Refresh();
        InitAdManagers();
        RemoteConfigManager.AddFetchListener(BannerConfig.Refresh);
        RemoteConfigManager.AddFetchListener(FullscreenAdConfig.Refresh);
        Analytics.AddUserPropertyChangeListener(static _ => FullscreenAdConfig.Refresh());
        UserData.AddProgressListener(BannerLowLevelCheck);
        UserData.AddProgressListener(InterstitialLowLevelCheck);
        SessionTracker.AddSessionStartListener(ReloadAdComponents);
        UserData.AddNoAdsStatusListener(NoAdsOrProCheck);
        // Days without ads that are a gift leave the banner; who buys themselves free of ads meanwhile has it no more.
        UserData.AddNoAdsPermanentStatusListener(NoAdsOrProCheck);
        UserData.AddProStatusListener(NoAdsOrProCheck);
        Analytics.SetCustomKey("last_quassel_event", "ads_init");
    }

    /// <summary>Lets all networks choose anew, after something was decided otherwise about who sees ads.</summary>
    internal static void ReloadAdComponents()
    {
        AdTypeWrapper<IBannerController>.ReloadAllControllers(_BannerAdAlternatives);
        AdTypeWrapper<IInterstitialController>.ReloadAllControllers(_InterstitialAdAlternatives);
        AdTypeWrapper<IRewardedController>.ReloadAllControllers(_RewardedAdAlternatives);
    }

    // Each gate opens once.
    static void BannerLowLevelCheck(int progress)
    {
        if (progress < BannerMinimumLevel)
            return;
        UserData.RemoveProgressListener(BannerLowLevelCheck);
        ReloadAdComponents();
    }

    static void InterstitialLowLevelCheck(int progress)
    {
        if (progress < InterstitialMinimumLevel - 1)
            return;
        UserData.RemoveProgressListener(InterstitialLowLevelCheck);
        ReloadAdComponents();
    }

    static void NoAdsOrProCheck(bool isOn) => ReloadAdComponents();

    static bool IsOr(string? logic) => string.Equals(logic, "OR", StringComparison.OrdinalIgnoreCase);

    static void Reset()
    {
        _BannerAdAlternatives = [];
        _InterstitialAdAlternatives = [];
        _RewardedAdAlternatives = [];
        _AdManagers.Clear();
        MediationConfig = new MediationConfig();
        BannerMultipleMediation = InterstitialMultipleMediation = RewardedMultipleMediation = LowLevelInterstitialPreparation = false;
        LastShownFullscreenAdType = AdType.Unknown;
    }
}
