using System;
using System.Globalization;

namespace Tervin.Trellan.PeriodLocks;

/// <summary>When something that comes every week begins. All is local time as the clock on the wall shows it.</summary>
public static class WeeklyStart
{
    const int Week = 7;
    const string KeyFormat = "yyMMdd";

    /// <summary>The start on the latest such weekday up to today; today's may still lie ahead.</summary>
    public static DateTime OnLatestDay(DayOfWeek day, int hour, DateTime now) =>
        now.Date.AddDays(-((now.DayOfWeek - day + Week) % Week)).AddHours(hour);

    /// <summary>The last start at or before a moment.</summary>
    public static DateTime Latest(DayOfWeek day, int hour, DateTime now)
    {
        var start = OnLatestDay(day, hour, now);
        return start > now ? start.AddDays(-Week) : start;
    }

    /// <summary>Names what begins on a day. Later names come behind earlier ones.</summary>
    public static string KeyOf(DateTime start) => start.ToString(KeyFormat, CultureInfo.InvariantCulture);

    /// <summary>The day that a name begins with. One that means nothing names something that was over long ago.</summary>
    public static DateTime DayOf(string key) =>
        DateTime.TryParseExact(key.Split('_')[0], KeyFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day : DateTime.MinValue;
}
