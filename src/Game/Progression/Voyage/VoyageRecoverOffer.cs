using System;

namespace Velk.Progression.Voyage;

/// <summary>A lost status that can be bought back for a short while.</summary>
public readonly record struct VoyageRecoverOffer(VoyageStatus Tier, long Deficit, int CoinPrice, DateTime ExpiresAt);
