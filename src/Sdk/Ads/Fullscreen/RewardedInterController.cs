using System;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Monetization;

/// <summary>Chooses between the rewarded video and the interstitial with a reward.</summary>
sealed class RewardedInterController : IRewardedInter
{
    public bool IsReady => Ads.RewardedVideo.IsReady;

    public float TimeSinceLastImpression => Ads.RewardedVideo.TimeSinceLastImpression;

    public double LoadedAdEcpm => ((IAdComponent)Ads.RewardedVideo).LoadedAdEcpm;

    public void Show(ScreenInternal screen, string reason, Action<RewardedAttemptResult>? callback = null) =>
        Ads.RewardedVideo.Show(screen, reason, callback);
}
