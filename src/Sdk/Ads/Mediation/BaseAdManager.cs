/*
 * Holds one AdSlot for each kind of ad and gives callers whatever stands in it. The Load methods
 * for banners and interstitials weigh forced status, no-ads status, level and days, then either
 * choose a placeholder that stands for the reason or activate the slot with the subclass's
 * Activate method. The first activation installs the network's controller and initializes it;
 * later ones bring the same controller back and refresh its ad units. Nothing here watches the
 * player, so the Load methods must be called again after a change.
 */
using System;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>Decides, each time something about the player has changed, which kinds of ads the network may show.</summary>
abstract class BaseAdManager : IAdManager
{
    readonly AdSlot<IBannerController, BaseBannerController, BannerPlaceholder> _banner = new();
    readonly AdSlot<IInterstitialController, BaseInterstitialController, InterstitialPlaceholder> _interstitial = new();
    readonly AdSlot<IRewardedController, BaseRewardedController, RewardedPlaceholder> _rewardedVideo = new();

    public IBannerController Banner => _banner.Active;

    public IInterstitialController Interstitial => _interstitial.Active;

    public IRewardedController RewardedVideo => _rewardedVideo.Active;

    /// <summary>For the network's own guard against a second start.</summary>
    protected bool InitInvoked { get; set; }

    /// <summary>
    /// An Activate method has to set this before it returns true: the slot keeps the network
    /// controller it gets here and initializes it afterwards. Without it there is nothing to
    /// initialize.
    /// </summary>
    protected IBannerController BannerComponent { set => _banner.Set(value); }

    protected IInterstitialController InterstitialComponent { set => _interstitial.Set(value); }

    protected IRewardedController RewardedVideoComponent { set => _rewardedVideo.Set(value); }

    /// <summary>A player who was called back with a gift is spared the interstitials, and only those.</summary>
    static bool IsReengagementNoAds =>
        UserData.HasTempNoAds() && UserData.GetTempNoAdsReason() == NoAdsReason.Reengagement && !UserData.HasPermanentNoAds() && !UserData.HasPro();

    public void LoadBannerComponent()
    {
        var isForced = SuperUser.HasForcedAdsStatus();
        // A forced status overrules what the player owns, both ways: forced off gives the VIP
        // placeholder, forced on also skips the level and day conditions below.
        var isFree = isForced ? !SuperUser.GetForcedAds() : UserData.HasNoAds() && !IsReengagementNoAds;
        if (isFree)
            _banner.Choose<BannerVipPlaceholder>();
        else if (isForced || IsOpen(UserData.GetProgress() >= Ads.BannerMinimumLevel, Ads.MissingBannerDays <= 0, Ads.IsBannerConstraintLogicOr))
            _banner.Activate(ActivateBannerComponent);
        else if (Ads.MissingBannerDays > 0)
            _banner.Choose<BannerInsufficientDaysPlaceholder>();
        else
            _banner.Choose<BannerLLPlaceholder>();
    }

    /// <summary>
    /// With a minimum level of 10, progress 9 already counts as reached. The first session is
    /// checked before the forced status, so its skip holds for forced players too.
    /// </summary>
    public void LoadInterstitialComponent()
    {
        var isForced = SuperUser.HasForcedAdsStatus();
        // One level early, so that an ad is there when the level is reached.
        var isLevelReached = UserData.GetProgress() >= Ads.InterstitialMinimumLevel - 1 || Ads.LowLevelInterstitialPreparation;
        if (!isForced && IsReengagementNoAds)
            _interstitial.Choose<InterstitialReengagementPlaceholder>();
        else if (SessionTracker.IsFirstSessionEver && QuasselData.GetFirstSessionSkip())
            _interstitial.Choose<InterstitialFirstSessionPlaceholder>();
        else if (isForced || IsOpen(isLevelReached, Ads.MissingInterstitialDays <= 0, Ads.IsInterConstraintLogicOr))
            _interstitial.Activate(ActivateInterstitialComponent);
        else if (Ads.MissingInterstitialDays > 0)
            _interstitial.Choose<InterstitialInsufficientDaysPlaceholder>();
        else
            _interstitial.Choose<InterstitialLLPlaceholder>();
    }

    /// <summary>
    /// Rewarded ads have no condition of level, days or purchase here.
    /// </summary>
    public void LoadRewardedComponent() => _rewardedVideo.Activate(ActivateRewardedVideoComponent);

    /// <summary>
    /// Does nothing while a placeholder stands in the slot, so the reason that one gives is kept.
    /// </summary>
    public void DeactivateBannerComponent() => _banner.Deactivate();

    public void DeactivateInterstitialComponent() => _interstitial.Deactivate();

    public void DeactivateRewardedComponent() => _rewardedVideo.Deactivate();

    public abstract void InitializeSDK();

    public abstract bool ActivateBannerComponent();

    public abstract bool ActivateInterstitialComponent();

    public abstract bool ActivateRewardedVideoComponent();

    public abstract void OpenTestPanel(Action<string> refused);

    /// <summary>
    /// With the level reached but 2 days missing, the result is true if either is enough and false
    /// if both are needed; the callers then choose the placeholder for missing days.
    /// </summary>
    static bool IsOpen(bool isLevelReached, bool isDayReached, bool isEitherEnough) =>
        isEitherEnough ? isLevelReached || isDayReached : isLevelReached && isDayReached;
}
