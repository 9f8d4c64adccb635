using System;
using System.Numerics;
using Tervin.Palvo.ServiceLocator;

namespace Velk.WordTrail;

/// <summary>How the player stands on the trail at a moment.</summary>
public readonly record struct WordTrailSnapshot
{
    public bool ShouldShowButton { get; init; }

    public bool HasClaimableReward { get; init; }

    public bool AllCompleted { get; init; }

    /// <summary>Found words.</summary>
    public int CollectedProgress { get; init; }

    /// <summary>-1 when all were reached.</summary>
    public int NextStageIndex => AllCompleted ? -1 : BitOperations.PopCount((uint)CompletedMask);

    /// <summary>The words that lead to the next stage; 0 when all were reached.</summary>
    public int NextStageRequired { get; init; }

    /// <summary>The way from the last stage to the next, from 0 to 1. Full while something can be taken.</summary>
    public float CircularProgress { get; init; }

    public TimeSpan TimeRemainingExact { get; init; }

    /// <summary>A bit for each stage whose rewards were taken.</summary>
    public int ClaimedMask { get; init; }

    /// <summary>A bit for each stage that was reached.</summary>
    public int CompletedMask { get; init; }

    /// <summary>Whether the player has looked at this trail today.</summary>
    public bool EngagedToday { get; init; }
}

/// <summary>The trail has changed.</summary>
public sealed class WordTrailStateRefreshEvent(WordTrailSnapshot snapshot) : Event
{
    public WordTrailSnapshot Snapshot => snapshot;
}

/// <summary>Words have led the player on.</summary>
public sealed class WordTrailProgressAddedEvent(string eventKey, int oldProgress, int newProgress) : Event
{
    public string EventKey => eventKey;

    public int OldProgress => oldProgress;

    public int NewProgress => newProgress;
}

/// <summary>Opens the popup.</summary>
/// <param name="source">"button", or "auto" when it opens by itself.</param>
/// <param name="entryScreen">The screen that it is opened from.</param>
public sealed class WordTrailOpenCommand(string source, string entryScreen) : Event
{
    public const string Auto = "auto";

    public string Source => source;

    public string EntryScreen => entryScreen;
}

/// <summary>Runs until the trail ends or the next one begins.</summary>
public sealed class WordTrailUpdateTimer : UpdatingTimer;

/// <summary>Runs while every word counts twice.</summary>
public sealed class DoubleTrailUpdateTimer : UpdatingTimer;
