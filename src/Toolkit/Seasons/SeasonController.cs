/*
 * Chooses the key and kind of a theme for a stretch of days. ResolveTheme asks for a dated special
 * period first, then for a yearly special day, and falls back to the season. The tables are fixed
 * and nothing is remembered between calls, so the same dates give the same theme.
 */
using System;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Seasons;

/// <summary>Knows which season it is and how a stretch of days looks: like a celebration in it, or else like its season.</summary>
public sealed class SeasonController
{
    // Where two fall into one period, the first here counts.
    static readonly (SpecialDay Day, int Month, int DayOfMonth)[] SpecialDays =
        [(SpecialDay.Valentines, 2, 14), (SpecialDay.Halloween, 10, 31), (SpecialDay.Christmas, 12, 25)];

    static readonly (string Key, DateTime First, DateTime Last)[] SpecialPeriods =
        [("worldCup", new(2026, 6, 10), new(2026, 7, 20))];

    public Season GetCurrentSeason() => GetSeasonForDate(DateExtension.Now);

    /// <summary>Both dates belong to the period.</summary>
    public SeasonTheme ResolveTheme(DateTime periodStart, DateTime periodEnd)
    {
        // An overlap with a special period wins even if a special day also falls within the dates.
        if (GetSpecialPeriodKey(periodStart, periodEnd) is { } period)
            return new(period, IsSpecialDay: true);
        if (GetSpecialDay(periodStart, periodEnd) is { } day)
            return new(SpecialDayToKey(day), IsSpecialDay: true);
        // The first day alone decides: 28 February to 6 March is winter.
        return new(SeasonToKey(GetSeasonForDate(periodStart)), IsSpecialDay: false);
    }

    /// <summary>The first celebration within the period.</summary>
    public SpecialDay? GetSpecialDay(DateTime periodStart, DateTime periodEnd)
    {
        foreach (var (day, month, dayOfMonth) in SpecialDays)
        {
            // A period may cross New Year. For 20 December 2025 to 20 February 2026 both years are
            // tried, and Valentines of 2026 is returned although Christmas comes sooner, because
            // the order of the table decides.
            for (var year = periodStart.Year; year <= periodEnd.Year; year++)
            {
                var date = new DateTime(year, month, dayOfMonth);
                if (date >= periodStart.Date && date <= periodEnd.Date)
                    return day;
            }
        }
        return null;
    }

    /// <summary>
    /// The arms are tried in order: January and February are already taken, so the second means
    /// March to May.
    /// </summary>
    internal static Season GetSeasonForDate(DateTime date) => date.Month switch
    {
        12 or 1 or 2 => Season.Winter,
        <= 5 => Season.Spring,
        <= 8 => Season.Summer,
        _ => Season.Autumn,
    };

    internal static string? GetSpecialPeriodKey(DateTime periodStart, DateTime periodEnd)
    {
        foreach (var (key, first, last) in SpecialPeriods)
        {
            // One shared day is enough: a period beginning on 20 July 2026 still matches the one
            // that ends then.
            if (first <= periodEnd.Date && last >= periodStart.Date)
                return key;
        }
        return null;
    }

    internal static string SpecialDayToKey(SpecialDay day) => day switch
    {
        SpecialDay.Valentines => "valentines",
        SpecialDay.Halloween => "halloween",
        SpecialDay.Christmas => "christmas",
        _ => "winter",
    };

    public static string SeasonToKey(Season season) => season switch
    {
        Season.Spring => "spring",
        Season.Summer => "summer",
        Season.Autumn => "autumn",
        _ => "winter",
    };
}
