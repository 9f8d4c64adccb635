namespace Tervin.Quassel.Monetization.Metica;

/// <summary>What the service says at its start; group and holdout only where it takes part in the price flow for this player.</summary>
sealed record MeticaResponse(string UserId, string? UserGroup, bool? IsForcedHoldout);
