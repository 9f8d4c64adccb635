namespace Velk.Progression.Voyage;

/// <summary>How far a player travelled in a month.</summary>
public enum VoyageStatus
{
    Bronze = 0,
    Silver = 1,
    Gold = 2,
    Diamond = 3,
}
