using Tervin.Palvo.ServiceLocator;

namespace Velk.Progression.Voyage;

/// <summary>Points have arrived. If they brought a new status, that was told just before, in the same frame.</summary>
public sealed class VoyageEarnedEvent(int amount, long monthly, long lifetime) : Event
{
    public int Amount => amount;

    public long Monthly => monthly;

    public long Lifetime => lifetime;
}

public enum VoyageStatusChangeReason
{
    Earned = 0,
    Dropped = 1,

    /// <summary>Bought back, or given back because the month that took it was none.</summary>
    Recovered = 2,
}

public sealed class VoyageStatusChangedEvent(VoyageStatus oldStatus, VoyageStatus newStatus, VoyageStatusChangeReason reason) : Event
{
    public VoyageStatus OldStatus => oldStatus;

    public VoyageStatus NewStatus => newStatus;

    public VoyageStatusChangeReason Reason => reason;
}
