using System;

namespace Tervin.Trellan.Rewards;

/// <summary>How a reward leaves the screen. However it ends, all of it is delivered and the end is told once.</summary>
public abstract class BaseClaimAnim
{
    protected RewardItem Item { get; private set; } = null!;

    protected ClaimCompletionGuard Guard { get; } = new();

    public void SetRewardItem(RewardItem rewardItem) => Item = rewardItem;

    /// <summary>Begins the claim of the item's whole count.</summary>
    public abstract void PlayIconClaimAnimation(RewardHolderData? rewardHolderData, Action<int>? onChunkLanded, Action? onComplete);

    /// <summary>Seconds until most of it is over; popups fade by it.</summary>
    public abstract float GetClaimDuration();

    /// <summary>Removes whatever is still on its way.</summary>
    public abstract void Clear();

    /// <summary>The item leaves the screen: what is on its way arrives at once.</summary>
    public void DisableActiveEffects()
    {
        Clear();
        Guard.ForceComplete();
    }
}

/// <summary>The icon's part of a claim.</summary>
public sealed record ClaimIconAnimationModel
{
    public float ScaleUp { get; init; } = 1.4f;

    public float Duration { get; init; } = 0.5f;

    /// <summary>How small the icon is when all of it has flown away.</summary>
    public float FinalScale { get; init; } = 0.5f;

    /// <summary>How far it jumps when it vanishes in its place.</summary>
    public float MoveY { get; init; } = 20;
}
