using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Rewards;

namespace Velk.MissionCenter;

/// <summary>How one mission stands.</summary>
public readonly record struct MissionCenterCellState
{
    public int Stage { get; init; }

    public int Slot { get; init; }

    public string StatKey { get; init; }

    /// <summary>Never more than the target.</summary>
    public int Progress => Math.Min(RawProgress, Target);

    public int RawProgress { get; init; }

    public int Target { get; init; }

    /// <summary>Stamps.</summary>
    public int Payout { get; init; }

    public bool Claimed { get; init; }

    public bool Claimable { get; init; }

    /// <summary>An earlier stage comes first.</summary>
    public bool Locked { get; init; }
}

/// <summary>How the tour stands at a moment.</summary>
public sealed class MissionCenterSnapshot
{
    public bool ShouldShowButton { get; init; }

    public bool HasClaimable => Cells.Any(static cell => cell.Claimable);

    public bool AllCompleted => ActiveStageIndex < 0;

    /// <summary>The city that is open or opens next.</summary>
    public int CityIndex { get; init; }

    public int LoopIndex { get; init; }

    /// <summary>The first stage that is not done; -1 when all are.</summary>
    public int ActiveStageIndex { get; init; }

    /// <summary>Stamps of the active stage.</summary>
    public int StampCurrent => CellsOf(ActiveStageIndex).Where(static cell => cell.Claimed).Sum(static cell => cell.Payout);

    public int StampThreshold => CellsOf(ActiveStageIndex).Sum(static cell => cell.Payout);

    public int ClaimedMask { get; init; }

    public int RewardedMask { get; init; }

    public TimeSpan TimeRemainingExact { get; init; }

    /// <summary>Empty while no city is open.</summary>
    public string EventKey { get; init; } = "";

    /// <summary>All missions, stage by stage.</summary>
    public IReadOnlyList<MissionCenterCellState> Cells { get; init; } = [];

    public IEnumerable<MissionCenterCellState> CellsOf(int stage) => Cells.Where(cell => cell.Stage == stage);
}

/// <summary>What a claimed mission has brought.</summary>
public sealed class ClaimResult
{
    public static readonly ClaimResult None = new();

    public bool Claimed { get; init; }

    /// <summary>Stamps.</summary>
    public int Payout { get; init; }

    /// <summary>-1 when nothing was claimed.</summary>
    public int Stage { get; init; } = -1;

    /// <summary>It was the last one of its stage.</summary>
    public bool StageCompleted { get; init; }

    /// <summary>The stage's reward, which is the player's by now and only to be shown.</summary>
    public IReadOnlyList<RewardItemData> Bundle { get; init; } = [];
}

/// <summary>Something about the tour has changed.</summary>
public sealed class MissionCenterStateRefreshEvent(MissionCenterSnapshot snapshot) : Event
{
    public MissionCenterSnapshot Snapshot => snapshot;
}

/// <summary>Opens the popup.</summary>
/// <param name="source">"button", or "auto" when it opens by itself.</param>
/// <param name="entryScreen">The screen that it is opened from.</param>
public sealed class MissionCenterOpenCommand(string source, string entryScreen) : Event
{
    public const string Auto = "auto";

    public string Source => source;

    public string EntryScreen => entryScreen;
}

/// <summary>Runs until the city closes or the next one opens.</summary>
public sealed class MissionCenterUpdateTimer : UpdatingTimer;
