namespace Tervin.Quassel.Monetization;

/// <summary>Never has an ad to show.</summary>
sealed class RewardedInterPlaceholder : IRewardedInter
{
    public bool IsReady => false;
}
