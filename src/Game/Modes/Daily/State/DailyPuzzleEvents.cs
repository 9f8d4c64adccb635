using System;
using Tervin.Palvo.ServiceLocator;

namespace Velk.Modes.Daily;

/// <summary>Asks for the calendar.</summary>
public sealed class DailyPuzzleOpenCommand : Event;

/// <summary>Something about today's puzzle is other than it was; also told as often as the countdown to midnight changes.</summary>
public sealed class DailyPuzzleStateRefreshEvent(bool shouldShow, bool hasCompletedToday, bool hasClaimableReward, TimeSpan timeUntilMidnight) : Event
{
    public bool ShouldShow => shouldShow;

    public bool HasCompletedToday => hasCompletedToday;

    public bool HasClaimableReward => hasClaimableReward;

    public TimeSpan TimeUntilMidnight => timeUntilMidnight;
}

/// <summary>A puzzle brought suns into its month.</summary>
public sealed class DailyPuzzleSunAddedEvent(int year, int month, int oldTotal, int newTotal) : Event
{
    public int Year => year;

    public int Month => month;

    public int OldTotal => oldTotal;

    public int NewTotal => newTotal;
}

/// <summary>The puzzle of a day is finished.</summary>
public sealed class DailyPuzzleLevelCompleteEvent(DateTime date, int sunCollected) : Event
{
    public DateTime Date => date;

    public int SunCollected => sunCollected;
}

/// <summary>Counts down to the next day.</summary>
public sealed class DailyPuzzleMidnightTimer : UpdatingTimer;
