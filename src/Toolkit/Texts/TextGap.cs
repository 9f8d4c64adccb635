using System;
using System.Globalization;

namespace Tervin.Trellan.Texts;

/// <summary>Fills the gap that a text leaves open as "%@": <c>Localization.GetText("RaceOnText").Fill(levels)</c>.</summary>
public static class TextGap
{
    public static string Fill(this string text, string words) => text.Replace("%@", words, StringComparison.Ordinal);

    public static string Fill(this string text, int number) => text.Fill(number.ToString(CultureInfo.InvariantCulture));
}
