using System;
using Tervin.Trellan.General;

namespace Velk.Modes.Daily;

/// <summary>Hands the day that was chosen in the calendar to the puzzle that is about to load.</summary>
public static class DailyPuzzleSession
{
    public static DateTime PendingDate { get; set; }
}

/// <summary>The day whose puzzle is played; it stays that day also past midnight.</summary>
public sealed class DailySession(DateTime selectedDate)
{
    public DateTime SelectedDate { get; } = selectedDate;

    /// <summary>The day that was chosen, which counts for one puzzle only, or else today.</summary>
    public static DailySession Take()
    {
        var chosen = DailyPuzzleSession.PendingDate;
        DailyPuzzleSession.PendingDate = default;
        return new DailySession(chosen == default ? DateExtension.Today : chosen);
    }
}
