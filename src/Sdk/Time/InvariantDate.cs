using System;
using System.Globalization;

namespace Tervin.Quassel.Tools;

/// <summary>Dates as stored text, the same in every country: month, day, year and the time to the second.</summary>
static class InvariantDate
{
    const string Format = "MM/dd/yyyy HH:mm:ss";

    public static string Write(DateTime date) => date.ToString(Format, CultureInfo.InvariantCulture);

    // Reading any form of date would load every calendar first, which the start would feel.
    public static bool TryRead(string text, out DateTime date) =>
        DateTime.TryParseExact(text, Format, CultureInfo.InvariantCulture, DateTimeStyles.None, out date);
}
