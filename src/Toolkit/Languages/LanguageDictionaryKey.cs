/*
 * Maps each language to the id of its word list. LanguageCatalogProvider asks for it with "" as
 * the fallback, and LanguageFolders later turns that empty key into null, meaning no word list.
 */
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using Tervin.Quassel.GameData;

namespace Tervin.Trellan.General.LanguageSelection;

/// <summary>The word list and alphabet that belong to each language.</summary>
public static class LanguageDictionaryKey
{
    /// <summary>
    /// Not the inverse of CountryLanguageMap's short codes: there "PT" and "BR" both mean
    /// Portuguese, while here Portuguese has "BR" and PortuguesePortugal has "PT". Some languages
    /// known there, such as Thai and Chinese, have no entry here.
    /// </summary>
    static readonly Dictionary<Language, string> _Map = new()
    {
        [Language.Albanian] = "AL",
        [Language.Arabic] = "AR",
        [Language.Azerbaijani] = "AZ",
        [Language.Bulgarian] = "BU",
        [Language.Czech] = "CS",
        [Language.Danish] = "DA",
        [Language.Dutch] = "NL",
        [Language.English] = "EN",
        [Language.Finnish] = "FI",
        [Language.French] = "FR",
        [Language.German] = "DE",
        [Language.Greek] = "GR",
        [Language.Hebrew] = "HE",
        [Language.Hungarian] = "HU",
        [Language.Icelandic] = "IS",
        [Language.Indonesian] = "ID",
        [Language.Italian] = "IT",
        [Language.Japanese] = "JP",
        [Language.Kazakh] = "KK",
        [Language.Latvian] = "LV",
        [Language.Lithuanian] = "LT",
        [Language.Malay] = "MS",
        [Language.Norwegian] = "NO",
        [Language.Polish] = "PL",
        [Language.Portuguese] = "BR",
        [Language.PortuguesePortugal] = "PT",
        [Language.Romanian] = "RO",
        [Language.Russian] = "RU",
        [Language.SerboCroatian] = "HR",
        [Language.Slovak] = "SK",
        [Language.Slovenian] = "SL",
        [Language.Spanish] = "ES",
        [Language.Swedish] = "SE",
        [Language.Turkish] = "TR",
        [Language.Ukrainian] = "UK",
    };

    public static IReadOnlyDictionary<Language, string> All => _Map;

    /// <summary>
    /// For callers that must tell a missing word list apart; id is null when the result is false.
    /// </summary>
    public static bool TryGet(Language language, [NotNullWhen(true)] out string? id) => _Map.TryGetValue(language, out id);

    /// <summary>
    /// Returns the fallback unchanged for a language without an entry, so Thai with "" gives "".
    /// </summary>
    public static string IdOrFallback(Language language, string fallback) => _Map.GetValueOrDefault(language, fallback);
}
