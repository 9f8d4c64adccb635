using System;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.General;

/// <summary>The game's clock and calendar. Whoever needs the time asks here, so that all features agree and testers can move it.</summary>
public static class DateExtension
{
    /// <summary>One for all players, so that a key never changes with the settings of a computer.</summary>
    static readonly Calendar Calendar = CultureInfo.InvariantCulture.Calendar;

    public static DateTime Now => DateTimeAPI.Now;

    public static DateTime UtcNow => DateTimeAPI.UtcNow;

    public static DateTime Today => DateTimeAPI.Today;

    public static DateTime UnixEpoch => DateTime.UnixEpoch;

    /// <summary>A moment as the clock on the player's wall shows it.</summary>
    public static DateTime FromUtc(DateTime time) => TimeZoneInfo.ConvertTimeFromUtc(time, Clock.Zone);

    /// <summary>How far testers have moved the clock.</summary>
    public static TimeSpan TimeTravelled => DateTimeAPI.TimeTravelled;

    public static void TimeTravel(TimeSpan span) => DateTimeAPI.TimeTravel(span);

    public static void ResetTimeTravel() => TimeTravel(-TimeTravelled);

    /// <summary>Names a day in stored data, such as "5-3-2024".</summary>
    public static string GetDayKey(this DateTime date) => string.Create(CultureInfo.InvariantCulture, $"{date.Day}-{date.Month}-{date.Year}");

    /// <summary>Names a day in stored data by its beginning, as a number.</summary>
    public static string GetDayLongKey(this DateTime date) => date.Date.ToBinary().ToString(CultureInfo.InvariantCulture);

    /// <summary>Counts from 0; weeks begin on Monday, and the first is that of 1 January.</summary>
    public static int GetWeekOfYear(this DateTime date) => Calendar.GetWeekOfYear(date, CalendarWeekRule.FirstDay, DayOfWeek.Monday) - 1;

    /// <summary>Names a week in stored data, such as "10|2024".</summary>
    public static string GetWeekKey(this DateTime date) => string.Create(CultureInfo.InvariantCulture, $"{date.GetWeekOfYear() + 1}|{date.Year}");

    /// <summary>Names a month in stored data, such as "3.2024".</summary>
    public static string GetMonthKey(this DateTime date) => string.Create(CultureInfo.InvariantCulture, $"{date.Month}.{date.Year}");

    public static bool IsWeekend(this DateTime date) => date.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday;

    /// <summary>From 1 for Monday to 7 for Sunday.</summary>
    public static int GetDayOfWeek(this DateTime date) => date.DayOfWeek == DayOfWeek.Sunday ? 7 : (int)date.DayOfWeek;

    public static DateTime PreviousDay(this DateTime date) => date.AddDays(-1);

    public static int DaysInMonth(this DateTime date) => DateTime.DaysInMonth(date.Year, date.Month);

    public static DateTime FirstDayOfWeek(this DateTime date, DayOfWeek startOfWeek) =>
        date.Date.AddDays(-((date.DayOfWeek - startOfWeek + 7) % 7));

    public static DateTime LastDayOfWeek(this DateTime date, DayOfWeek endOfWeek) =>
        date.Date.AddDays((endOfWeek - date.DayOfWeek + 7) % 7);

    public static DateTime FirstDayOfMonth(this DateTime date) => date.Date.AddDays(1 - date.Day);

    public static DateTime LastDayOfMonth(this DateTime date) => date.Date.AddDays(date.DaysInMonth() - date.Day);

    public static bool IsFirstWeekOfMonth(this DateTime date) => IsInWeekOf(date.FirstDayOfMonth(), date);

    public static bool IsLastWeekOfMonth(this DateTime date) => IsInWeekOf(date.LastDayOfMonth(), date);

    /// <summary>Whole days from b to a, rounded.</summary>
    public static int DifferenceOfDays(DateTime a, DateTime b) => (int)Math.Round((a - b).TotalDays);

    static bool IsInWeekOf(DateTime day, DateTime date) =>
        day >= date.FirstDayOfWeek(DayOfWeek.Monday) && day <= date.LastDayOfWeek(DayOfWeek.Sunday);
}
