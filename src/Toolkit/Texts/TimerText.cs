using System;
using System.Globalization;
using Tervin.Engine;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.Texts;

/// <summary>Writes how much time is left, by its two largest units.</summary>
public static class TimerText
{
    const int MostDays = 100;

    public static void SetRemainingTime(this Label label, TimeSpan remainingTime) => label.SetTextRtl(Format(remainingTime));

    public static string Format(TimeSpan remainingTime)
    {
        // The last tick may come a moment late.
        var time = remainingTime > TimeSpan.Zero ? remainingTime : TimeSpan.Zero;
        if (time.TotalDays >= MostDays)
            return Number(time.Days) + Localization.GetText("TimeDayShort") + "+";
        if (time.TotalDays >= 1)
            return $"{Number(time.Days)}{Localization.GetText("TimeDayShort")} {Number(time.Hours)}{Localization.GetText("TimeHourShort")}";
        if (time.TotalHours >= 1)
            return $"{Number(time.Hours)}{Localization.GetText("TimeHourShort")} {Number(time.Minutes)}{Localization.GetText("TimeMinShort")}";
        return time.ToString(@"mm\:ss", CultureInfo.InvariantCulture);
    }

    /// <summary>To the second, for testers; a dash when none is left.</summary>
    public static string FormatExact(TimeSpan remainingTime) => remainingTime > TimeSpan.Zero
        ? string.Create(CultureInfo.InvariantCulture, $"{(int)remainingTime.TotalHours:00}:{remainingTime.Minutes:00}:{remainingTime.Seconds:00}")
        : "—";

    static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);
}
