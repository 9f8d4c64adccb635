using Velk.Progression.Voyage;

namespace Velk.Profile;

/// <summary>How the present status stands this month.</summary>
public enum VoyageStanding
{
    /// <summary>This month's points have not reached it yet.</summary>
    Behind = 0,

    Retained = 1,

    NewStatus = 2,
}

/// <summary>How much of the month is left.</summary>
public enum VoyageUrgency
{
    Safe = 0,
    Warning = 1,
    Critical = 2,
}

/// <summary>What a player has to know about their month.</summary>
public readonly record struct ProfileVoyageModel
{
    /// <summary>The status held now.</summary>
    public VoyageStatus Badge { get; init; }

    public VoyageStanding Standing { get; init; }

    /// <summary>Whether the present status has yet to be earned again.</summary>
    public bool Retaining { get; init; }

    /// <summary>Whether nothing higher is left to reach.</summary>
    public bool AtMax { get; init; }

    /// <summary>The status to travel for.</summary>
    public VoyageStatus TargetStatus { get; init; }

    public long TargetThreshold { get; init; }

    /// <summary>The points still missing.</summary>
    public long Deficit { get; init; }

    public float Progress01 { get; init; }

    public VoyageUrgency Urgency { get; init; }
}
