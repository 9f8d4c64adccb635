using System;
using System.Globalization;
using System.Linq;

namespace Velk.Modes.Daily;

/// <summary>
/// A month as it is stored: the gifts that were taken as one digit, then a character for each day. A day is '0' until it
/// is opened, '1' from then on, and counts upwards from '2' by the suns it gave.
/// </summary>
public readonly record struct DailyMonth(string Text)
{
    const int MostGifts = 4;

    public int SunCount => Text.Skip(1).Sum(static day => Math.Max(0, day - '1'));

    /// <summary>A bit for each gift, the first one lowest.</summary>
    public int ClaimedMask => Text.Length > 0 && char.IsAsciiHexDigit(Text[0]) ? Convert.ToInt32(Text[..1], 16) : 0;

    public static string KeyOf(DateTime date) => date.ToString("yyMM", CultureInfo.InvariantCulture);

    public static DailyMonth Empty(DateTime date) => new(new string('0', 1 + DateTime.DaysInMonth(date.Year, date.Month)));

    public static DailyMonth Merge(DailyMonth a, DailyMonth b)
    {
        if (a.Text == "" || b.Text == "")
            return a.Text == "" ? b : a;
        var days = new char[Math.Max(a.Text.Length, b.Text.Length)];
        for (var i = 1; i < days.Length; i++)
            days[i] = (char)('0' + Math.Max(a.DayState(i), b.DayState(i)));
        return new DailyMonth(new string(days)).WithMask(a.ClaimedMask | b.ClaimedMask);
    }

    public int DayState(int day) => day >= 1 && day < Text.Length ? Text[day] - '0' : 0;

    public DailyMonth WithDay(int day, int state)
    {
        var days = Text.PadRight(day + 1, '0').ToCharArray();
        days[day] = (char)('0' + state);
        return new DailyMonth(new string(days));
    }

    public DailyMonth WithMask(int mask) => new(mask.ToString("X", CultureInfo.InvariantCulture) + Text[1..]);

    /// <summary>Every day with so many suns at least, and the first gifts taken.</summary>
    public DailyMonth Completed(int sunsPerDay, int stageCount)
    {
        var month = this;
        for (var day = 1; day < Text.Length; day++)
            month = month.WithDay(day, Math.Max(DayState(day), sunsPerDay + 1));
        return month.WithMask(ClaimedMask | ((1 << Math.Min(stageCount, MostGifts)) - 1));
    }
}
