using System;
using System.Globalization;

namespace Tervin.Quassel.Tools;

/// <summary>Dates as stored text, the same in every country: month, day, year and the time to the second.</summary>
static class InvariantDate
{
    public static string Write(DateTime date) => date.ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);

    public static bool TryRead(string text, out DateTime date) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out date);
}
