/*
 * Turns a date into a month name and a year for the game's language. MonthYear gets its culture
 * from CultureFor, which looks the language up in a fixed table and falls back to the invariant
 * culture, so a language without an entry still gives a readable date.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using Tervin.Quassel.GameData;

namespace Velk.Profile;

/// <summary>Writes a month and its year as the player's language does.</summary>
public static class ProfileDateFormatter
{
    /// <summary>
    /// A language missing here is no error: its dates come out with English month names.
    /// </summary>
    static readonly Dictionary<Language, string> Cultures = new()
    {
        [Language.Afrikaans] = "af",
        [Language.Albanian] = "sq",
        [Language.Arabic] = "ar",
        [Language.Azerbaijani] = "az",
        [Language.Bulgarian] = "bg",
        [Language.Chinese] = "zh-CN",
        [Language.Czech] = "cs",
        [Language.Danish] = "da",
        [Language.Dutch] = "nl",
        [Language.English] = "en",
        [Language.Finnish] = "fi",
        [Language.French] = "fr",
        [Language.German] = "de",
        [Language.Greek] = "el",
        [Language.Hebrew] = "he",
        [Language.Hungarian] = "hu",
        [Language.Icelandic] = "is",
        [Language.Indonesian] = "id",
        [Language.Italian] = "it",
        [Language.Japanese] = "ja",
        [Language.Kazakh] = "kk",
        [Language.Korean] = "ko",
        [Language.Latvian] = "lv",
        [Language.Lithuanian] = "lt",
        [Language.Malay] = "ms",
        [Language.Norwegian] = "nb",
        [Language.Persian] = "fa",
        [Language.Polish] = "pl",
        [Language.Portuguese] = "pt-BR",
        [Language.PortuguesePortugal] = "pt-PT",
        [Language.Romanian] = "ro",
        [Language.Russian] = "ru",
        [Language.SerboCroatian] = "sr-Latn",
        [Language.Slovak] = "sk",
        [Language.Slovenian] = "sl",
        [Language.Spanish] = "es",
        [Language.Swedish] = "sv",
        [Language.Thai] = "th",
        [Language.Turkish] = "tr",
        [Language.Ukrainian] = "uk",
        [Language.Uzbek] = "uz",
        [Language.Vietnamese] = "vi",
    };

    /// <summary>Such as "March 2026". Where another calendar is used, both the month and the year are its own.</summary>
    public static string MonthYear(DateTime date, Language language)
    {
        var culture = CultureFor(language);
        // DateTime.Year would always be Gregorian, while the month name follows the culture's
        // calendar. For Thai, a date in March 2026 gives 2569 here, the Buddhist year.
        var year = culture.DateTimeFormat.Calendar.GetYear(date);
        // "MMMM" alone gives the full month name without a day. The year is written as a bare
        // number, with no separators.
        return $"{date.ToString("MMMM", culture)} {year.ToString(CultureInfo.InvariantCulture)}";
    }

    public static CultureInfo CultureFor(Language language)
    {
        // A culture name in the table can still be unknown to the system the game runs on;
        // GetCultureInfo then throws, and the date falls back instead of failing.
        try
        {
            return Cultures.TryGetValue(language, out var name) ? CultureInfo.GetCultureInfo(name) : CultureInfo.InvariantCulture;
        }
        catch (CultureNotFoundException)
        {
            return CultureInfo.InvariantCulture;
        }
    }
}
