using System;

namespace Velk.Economy.Offers.NoAds;

/// <summary>Decides when a discount begins and what is on offer.</summary>
public static class RemoveAdsStateMachine
{
    /// <summary>The discount that begins with the advertisement just seen, if any. Never two at once, however long the player was away.</summary>
    public static RemoveAdsTier? EvaluateNextTierActivation(
        DateTime nowUtc, RemoveAdsTier lastFiredTier, DateTime tier1StartedUtc, int currentInterImpressionCount, RemoveAdsConfig config) =>
        lastFiredTier switch
        {
            RemoveAdsTier.None when currentInterImpressionCount >= config.Tier1ImpressionThreshold => RemoveAdsTier.Tier1,
            RemoveAdsTier.Tier1 when (nowUtc - tier1StartedUtc).TotalDays >= config.Tier2DelayDays => RemoveAdsTier.Tier2,
            RemoveAdsTier.Tier2 when (nowUtc - tier1StartedUtc).TotalDays >= config.Tier3DelayDays => RemoveAdsTier.Tier3,
            _ => null,
        };

    /// <param name="nowUtc">The time.</param>
    /// <param name="hasNoAds">Whether the player sees no ads any more.</param>
    /// <param name="seesAds">Whether the player has come far enough to see any.</param>
    /// <param name="lastFiredTier">The latest discount.</param>
    /// <param name="lastDiscountStartedUtc">When that began.</param>
    /// <param name="discountDuration">How long it lasts.</param>
    public static RemoveAdsState Compute(
        DateTime nowUtc, bool hasNoAds, bool seesAds, RemoveAdsTier lastFiredTier, DateTime lastDiscountStartedUtc, TimeSpan discountDuration)
    {
        var end = lastDiscountStartedUtc + discountDuration;
        var isDiscounted = !hasNoAds && lastFiredTier != RemoveAdsTier.None && nowUtc < end;
        return new RemoveAdsState(
            isDiscounted,
            isDiscounted ? lastFiredTier : RemoveAdsTier.None,
            isDiscounted ? end : default,
            !hasNoAds && seesAds);
    }
}
