/*
 * Takes the place of a rewarded video controller and answers each Show with NotReady, after
 * logging the attempt. IsReady is true all the same, so callers must go by the result in the
 * callback and not by IsReady when they grant a reward.
 */
using System;
using Tervin.Engine;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools.Internal;

namespace Tervin.Quassel.Monetization;

/// <summary>Stands where there are no rewarded videos. Buttons stay awake, so that a press can tell the player.</summary>
sealed class RewardedPlaceholder : IRewardedController, IAdComponent
{
    public bool IsReady => true;

    public float TimeSinceLastImpression => (float)Clock.RealTime;

    public double LoadedAdEcpm => 0;

    public void Show(ScreenInternal screen, string reason, Action<RewardedAttemptResult>? callback = null)
    {
        Log.Info(Tag.RWD, "Component is not initialized");
        Analytics.LogRewardedAdAttemptEvent(AdType.Rewarded, screen.Name, reason, RewardedAttemptResult.NotReady);
        // Called before Show returns, so the caller's state must be in order by then.
        callback.SafeInvoke(RewardedAttemptResult.NotReady);
    }

    public void Activate() => Log.Info(Tag.RWD, "Component can not be activated");

    public void Deactivate() => Log.Info(Tag.RWD, "Component is already inactive");
}
