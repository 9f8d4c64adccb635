using System;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>
/// Chooses between the rewarded video and an interstitial that is rewarded when it closes. The interstitial stands in only where it may be
/// shown now, so that a button which says ready keeps its word.
/// </summary>
sealed class RewardedInterController : IRewardedInter
{
    const string INTER_COEFFICIENT = "QZL_rewardedinter_coefficient";

    /// <summary>So high that an interstitial is chosen only when there is no video.</summary>
    const float DefaultCoefficient = 999;

    /// <summary>The player asks for it, so only the limits on numbers hold.</summary>
    static readonly AdConditionModifier Modifier = new() { MinimumLevel = 0, Cooldown = 0, IgnoreNoAds = true };

    public bool IsReady => Ads.RewardedVideo.IsReady || Ads.Interstitial.CanShow(Modifier) == AdAttemptResult.Success;

    public float TimeSinceLastImpression => IsInterNext ? Ads.Interstitial.TimeSinceLastImpression : Ads.RewardedVideo.TimeSinceLastImpression;

    public double LoadedAdEcpm => EcpmOf(IsInterNext ? Ads.Interstitial : Ads.RewardedVideo);

    static bool IsInterNext
    {
        get
        {
            var coefficient = RemoteConfigManager.GetFloatValue(INTER_COEFFICIENT, DefaultCoefficient);
            return Ads.Interstitial.CanShow(Modifier) == AdAttemptResult.Success
                && (!Ads.RewardedVideo.IsReady || EcpmOf(Ads.Interstitial) > EcpmOf(Ads.RewardedVideo) * coefficient);
        }
    }

    public void Show(ScreenInternal screen, string reason, Action<RewardedAttemptResult>? callback = null)
    {
        Modifier.ResetCooldown = FullscreenAdConfig.InterstitialConfig.ResetCooldownAfterRewarded;
        // What the two call the same has the same number.
        if (IsInterNext)
            Ads.Interstitial.Show(screen, reason, result => Answer((RewardedAttemptResult)result), Modifier);
        else
            Ads.RewardedVideo.Show(screen, reason, Answer);
        Ads.LastShownFullscreenAdType = AdType.RewardedInter;

        void Answer(RewardedAttemptResult result)
        {
            callback.SafeInvoke(result);
            if (result is RewardedAttemptResult.Success or RewardedAttemptResult.Aborted)
                AdCallbacks.TellRewardedInterDismissed();
        }
    }

    static double EcpmOf(object component) => ((IAdComponent)component).LoadedAdEcpm;
}
