namespace Velk.Progression.Voyage;

/// <summary>One step between two statuses.</summary>
/// <param name="From">The status before.</param>
/// <param name="To">The status after.</param>
/// <param name="MissedAmount">The points that were missing to stay.</param>
public readonly record struct VoyageStatusTransition(VoyageStatus From, VoyageStatus To, long MissedAmount);
