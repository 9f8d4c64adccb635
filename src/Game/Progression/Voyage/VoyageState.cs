using Tervin.Quassel.Tools;

namespace Velk.Progression.Voyage;

/// <summary>A month of the voyage as it stands, or as it stood when the clock left it.</summary>
[JsonSerializable]
public sealed record VoyageState
{
    /// <summary>The month, as in 202503.</summary>
    public int MonthKey;

    /// <summary>All points ever earned, at the beginning of the month.</summary>
    public long MonthStartAmount;

    public VoyageStatus Status;

    /// <summary>At the start of this month the status falls by one.</summary>
    public int NextDropMonth;

    /// <summary>The status at the end of the month before.</summary>
    public VoyageStatus LastMonthStatus;

    /// <summary>The status that can be bought back; bronze when there is none.</summary>
    public VoyageStatus RecoverTier;

    public long RecoverDeficit;

    /// <summary>When the offer ends, in ticks.</summary>
    public long RecoverExpiry;

    /// <summary>When the clock came into this month, in ticks.</summary>
    public long EnteredAt;

    /// <summary>When something last happened in it, in ticks.</summary>
    public long SeenAt;

    public void ClearOffer() => (RecoverTier, RecoverDeficit, RecoverExpiry) = (VoyageStatus.Bronze, 0, 0);
}
