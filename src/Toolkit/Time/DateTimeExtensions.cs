using System;

namespace Tervin.Trellan.General;

/// <summary>Numbers days, hours and minutes from the beginning of 1970, by the date's own clock.</summary>
public static class DateTimeExtensions
{
    public static long DaysSinceEpoch(this DateTime date) => SinceEpoch(date) / TimeSpan.TicksPerDay;

    public static long HoursSinceEpoch(this DateTime date) => SinceEpoch(date) / TimeSpan.TicksPerHour;

    public static long MinutesSinceEpoch(this DateTime date) => SinceEpoch(date) / TimeSpan.TicksPerMinute;

    static long SinceEpoch(DateTime date) => date.Ticks - DateTime.UnixEpoch.Ticks;
}
