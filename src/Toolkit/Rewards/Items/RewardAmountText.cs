/*
 * Turns a count into a short label with its unit. Minutes take the largest unit that divides them
 * evenly, so nothing is rounded away: 2880 becomes 2 days, 120 becomes 2 hours, and 90 stays 90
 * minutes.
 */
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Rewards;

/// <summary>Writes how much of a reward there is: "3", "2h", "50xp".</summary>
public static class RewardAmountText
{
    const int Hour = 60;
    const int Day = 24 * Hour;

    /// <summary>
    /// Days are tried before hours, because every whole day is also a number of whole hours.
    /// </summary>
    public static string Format(TextFormatType format, int count) => format switch
    {
        TextFormatType.Number => With(count, ""),
        TextFormatType.Days => With(count, Localization.GetText("TimeDayShort")),
        TextFormatType.Minutes when count % Day == 0 => With(count / Day, Localization.GetText("TimeDayShort")),
        TextFormatType.Minutes when count % Hour == 0 => With(count / Hour, Localization.GetText("TimeHourShort")),
        TextFormatType.Minutes => With(count, Localization.GetText("TimeMinShort")),
        TextFormatType.Experience => With(count, "xp"),
        _ => "",
    };

    static string With(int number, string unit) => AmountText.Format(number) + unit;
}
