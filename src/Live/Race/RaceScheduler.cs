using System;
using System.Globalization;

namespace Velk.Race;

/// <summary>The calendar of the races. All is local time as the clock on the wall shows it.</summary>
public sealed class RaceScheduler(RaceConfig config)
{
    internal const string KeyFormat = "yyMMdd";

    /// <summary>So many days a race lasts at most, if no day without races ends it before.</summary>
    const int LongestRace = 15;

    /// <summary>The beginning of the race day that a moment lies in.</summary>
    public DateTime PeriodStart(DateTime now)
    {
        var start = now.Date.AddHours(config.StartHour);
        return now < start ? start.AddDays(-1) : start;
    }

    /// <summary>Whether there are races on that day.</summary>
    public bool IsActive(DateTime now) => IsScheduled(PeriodStart(now));

    /// <summary>Names the day.</summary>
    public string GetPeriodKey(DateTime now) => PeriodStart(now).ToString(KeyFormat, CultureInfo.InvariantCulture);

    public DateTime GetCurrentPeriodEnd(DateTime now) => PeriodStart(now).AddDays(1);

    public TimeSpan GetTimeRemaining(DateTime now) => GetCurrentPeriodEnd(now) - now;

    /// <summary>When a race is over even if nobody has arrived: with the next day without races.</summary>
    public DateTime GetRaceDeadline(DateTime start)
    {
        var day = PeriodStart(start).AddDays(1);
        for (var i = 1; i < LongestRace && IsScheduled(day); i++)
            day = day.AddDays(1);
        return day;
    }

    bool IsScheduled(DateTime periodStart) => config.ScheduleDays[(int)periodStart.DayOfWeek];
}
