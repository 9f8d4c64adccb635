using System;

namespace Velk.Modes.Daily;

/// <summary>The day whose puzzle is played.</summary>
public sealed class DailySession(DateTime selectedDate)
{
    public DateTime SelectedDate { get; } = selectedDate;
}
