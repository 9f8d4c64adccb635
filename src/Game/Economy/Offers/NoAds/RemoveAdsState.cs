using System;

namespace Velk.Economy.Offers.NoAds;

/// <summary>The discounts of a player's life, each of which comes once.</summary>
public enum RemoveAdsTier
{
    None = 0,
    Tier1 = 1,
    Tier2 = 2,
    Tier3 = 3,
}

/// <summary>What is on offer now.</summary>
public readonly record struct RemoveAdsState(bool IsDiscounted, RemoveAdsTier ActiveTier, DateTime DiscountEndsUtc, bool ShouldShowButton);
