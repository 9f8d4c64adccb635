/*
 * Looks up the guide's own texts by key, in one language at a time. SetLocaleISO turns a language
 * into a code, ReadData then parses a comma-separated table, settles which column to use and fills
 * the dictionary that GetText reads. ReadData may run again with the service's code; it starts
 * afresh each time and can change Locale, which is both its first choice and its result.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Tools;

/// <summary>The words of the guide itself, from a table with a column for each language.</summary>
public sealed class FaqLocalizationHandler
{
    const string DefaultLocale = "en-us";

    static readonly Dictionary<Language, string> Codes = new()
    {
        [Language.Afrikaans] = "af",
        [Language.Albanian] = "sq",
        [Language.Arabic] = "ar",
        [Language.Azerbaijani] = "az",
        [Language.Bulgarian] = "bg",
        [Language.Chinese] = "zh-cn",
        [Language.Czech] = "cs",
        [Language.Danish] = "da",
        [Language.Dutch] = "nl",
        [Language.English] = DefaultLocale,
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
        [Language.Norwegian] = "no",
        [Language.Persian] = "fa",
        [Language.Polish] = "pl",
        [Language.Portuguese] = "pt-br",
        [Language.PortuguesePortugal] = "pt",
        [Language.Romanian] = "ro",
        [Language.Russian] = "ru",
        [Language.SerboCroatian] = "hr",
        [Language.Slovak] = "sk",
        [Language.Slovenian] = "sl",
        [Language.Spanish] = "es",
        [Language.SpanishLatinAmerica] = "es-419",
        [Language.Swedish] = "sv",
        [Language.Thai] = "th",
        [Language.Turkish] = "tr",
        [Language.Ukrainian] = "uk",
        [Language.Uzbek] = "uz",
        [Language.Vietnamese] = "vi",
    };

    readonly Dictionary<string, string> _texts = [];

    /// <summary>The language in use, as the help service names it.</summary>
    public string Locale { get; private set; } = DefaultLocale;

    /// <summary>
    /// No language, or one without an entry above, gives "en-us".
    /// </summary>
    public static string CodeOf(Language? language) => language is { } known ? Codes.GetValueOrDefault(known, DefaultLocale) : DefaultLocale;

    public void SetLocaleISO(Language? language) => Locale = CodeOf(language);

    /// <summary>Reads the column of the language in use, else that of the service's, else English, which also fills every gap.</summary>
    public void ReadData(string table, string helpCenterLocale = "")
    {
        _texts.Clear();
        var rows = table.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(Split).ToList();
        // The first row names the languages; an empty table has no names and ends in the exception
        // below.
        var locales = rows is [var header, ..] ? header : [];
        var fallback = Array.FindIndex(locales, static code => code.Equals(DefaultLocale, StringComparison.OrdinalIgnoreCase));
        if (fallback < 0)
            throw new InvalidOperationException("The guide's table of texts has no English column.");
        // A code has to match a header cell exactly, case included. With the columns en-us and de,
        // Locale "fr" and the service's "de" give "de"; with "it" from the service the result is
        // "en-us".
        Locale = Array.Find([Locale, helpCenterLocale], code => code != "" && locales.Contains(code)) ?? DefaultLocale;
        // English keeps the position found without regard to case, since IndexOf would miss a
        // header such as "EN-US" and return -1.
        var column = Locale == DefaultLocale ? fallback : Array.IndexOf(locales, Locale);
        // The first cell is the key, and a key that occurs twice makes Add throw.
        foreach (var row in rows.Skip(1))
            _texts.Add(row[0], Cell(row, column) is { Length: > 0 } text ? text : Cell(row, fallback));
        Log.Info(Tag.FAQ, "The guide speaks " + Locale);
    }

    /// <summary>
    /// Throws for a key that the table lacks, and so for any key before ReadData has run.
    /// </summary>
    public string GetText(string key) => _texts[key];

    static string Cell(string[] row, int column)
    {
        // A row that is too short counts as having an empty cell here, which lets the English text
        // step in.
        var cell = column < row.Length ? row[column] : "";
        return cell is ['"', .., '"'] ? cell[1..^1] : cell;
    }

    // Commas within quotation marks belong to the text.
    static string[] Split(string line)
    {
        var (cells, start, isQuoted) = (new List<string>(), 0, false);
        for (var i = 0; i < line.Length; i++)
        {
            // The marks stay in the cell until Cell strips the outer pair: k,"a, b",c gives the
            // three cells k, "a, b" and c.
            isQuoted ^= line[i] == '"';
            if (line[i] != ',' || isQuoted)
                continue;
            cells.Add(line[start..i]);
            start = i + 1;
        }
        return [.. cells, line[start..]];
    }
}
