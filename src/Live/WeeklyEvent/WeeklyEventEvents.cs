using System;
using Tervin.Palvo.ServiceLocator;

namespace Velk.WeeklyEvent;

/// <summary>Opens the popup.</summary>
/// <param name="source">"button", or "auto" when it opens by itself.</param>
/// <param name="entryScreen">The screen that it is opened from.</param>
public sealed class WeeklyEventOpenCommand(string source, string entryScreen) : Event
{
    public string Source => source;

    public string EntryScreen => entryScreen;
}

/// <summary>How the event stands.</summary>
public sealed class WeeklyEventStateRefreshEvent : Event
{
    public bool ShouldShowButton { get; init; }

    /// <summary>The way from the last gift to the next one, from 0 to 1.</summary>
    public float CircularProgress { get; init; }

    public bool HasClaimableStage { get; init; }

    public TimeSpan TimeRemainingExact { get; init; }

    public string? Theme { get; init; }
}

/// <summary>A find of a level has been collected.</summary>
public sealed class WeeklyEventItemCollectedEvent(string eventKey, int oldTotal) : Event
{
    public string EventKey => eventKey;

    public int OldTotal => oldTotal;

    public int NewTotal => oldTotal + 1;
}

/// <summary>Runs until the event is announced, begins or ends.</summary>
public sealed class WeeklyEventUpdateTimer : UpdatingTimer;
