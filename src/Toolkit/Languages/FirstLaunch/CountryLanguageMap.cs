/*
 * Turns a JSON list of countries into a lookup from country code to languages. The constructor
 * parses everything once, and afterwards the map is only read. Each country's comma-separated
 * short codes are translated through ShortCodeToLanguage, keeping their order, which ranks the
 * languages. Gaps in the data don't stop the start: unknown codes are logged and left out, and an
 * unknown country yields an empty list.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Tervin.Trellan.General.LanguageSelection;

/// <summary>Which languages are spoken in a country, the most likely one first.</summary>
public sealed class CountryLanguageMap
{
    const string ResourcePath = "LangFiles/countries";

    readonly Dictionary<string, IReadOnlyList<Language>> _countryLanguages = [];
    /// <summary>
    /// Lets a code that many countries share be reported once per map instead of once per country.
    /// </summary>
    readonly HashSet<string> _warnedUnknownCodes = [];

    public CountryLanguageMap() : this(Resources.Text(ResourcePath) ?? "")
    {
    }

    public CountryLanguageMap(string json) => Parse(json);

    /// <summary>
    /// Several codes may lead to one language, such as "UK" and "UA" to Ukrainian, so the table
    /// can't be inverted without choosing between them. Lookups are case-sensitive: "EN" is found,
    /// "en" is not.
    /// </summary>
    public static IReadOnlyDictionary<string, Language> ShortCodeToLanguage { get; } = new Dictionary<string, Language>
    {
        ["EN"] = Language.English,
        ["TR"] = Language.Turkish,
        ["DE"] = Language.German,
        ["FR"] = Language.French,
        ["ES"] = Language.Spanish,
        ["IT"] = Language.Italian,
        ["PT"] = Language.Portuguese,
        ["BR"] = Language.Portuguese,
        ["RU"] = Language.Russian,
        ["UK"] = Language.Ukrainian,
        ["UA"] = Language.Ukrainian,
        ["PL"] = Language.Polish,
        ["NL"] = Language.Dutch,
        ["SV"] = Language.Swedish,
        ["SE"] = Language.Swedish,
        ["DA"] = Language.Danish,
        ["FI"] = Language.Finnish,
        ["NO"] = Language.Norwegian,
        ["IS"] = Language.Icelandic,
        ["CS"] = Language.Czech,
        ["SK"] = Language.Slovak,
        ["SL"] = Language.Slovenian,
        ["HU"] = Language.Hungarian,
        ["RO"] = Language.Romanian,
        ["BG"] = Language.Bulgarian,
        ["BU"] = Language.Bulgarian,
        ["HR"] = Language.SerboCroatian,
        ["SR"] = Language.SerboCroatian,
        ["EL"] = Language.Greek,
        ["GR"] = Language.Greek,
        ["LV"] = Language.Latvian,
        ["LT"] = Language.Lithuanian,
        ["SQ"] = Language.Albanian,
        ["AL"] = Language.Albanian,
        ["AR"] = Language.Arabic,
        ["HE"] = Language.Hebrew,
        ["FA"] = Language.Persian,
        ["AZ"] = Language.Azerbaijani,
        ["KK"] = Language.Kazakh,
        ["UZ"] = Language.Uzbek,
        ["ID"] = Language.Indonesian,
        ["MS"] = Language.Malay,
        ["VI"] = Language.Vietnamese,
        ["TH"] = Language.Thai,
        ["JP"] = Language.Japanese,
        ["ZH"] = Language.Chinese,
        ["CN"] = Language.Chinese,
        ["AF"] = Language.Afrikaans,
    };

    /// <summary>
    /// A null or unknown code gives an empty list, never null, so callers can search the result
    /// without a check.
    /// </summary>
    public IReadOnlyList<Language> GetLanguagesForCountry(string? countryCode) =>
        countryCode != null && _countryLanguages.TryGetValue(countryCode, out var languages) ? languages : [];

    public bool TryGetLanguageForShortCode(string? code, out Language language)
    {
        // Needed because a null code skips TryGetValue, which would leave the out parameter
        // unassigned. After a false result the value means nothing, since default is also a value
        // of the enum.
        language = default;
        return code != null && ShortCodeToLanguage.TryGetValue(code, out language);
    }

    void Parse(string json)
    {
        try
        {
            // The whole text is deserialized before the first country is stored, so malformed JSON
            // leaves the map empty rather than half filled.
            foreach (var country in QuasselJson.Deserialize<CountryDto?[]>(json) ?? [])
            {
                // Null entries and those without a country code are skipped. If a country comes
                // twice, the later entry replaces the earlier one.
                if (!string.IsNullOrEmpty(country?.Country))
                    _countryLanguages[country.Country] = ParseLanguageList(country.Languages);
            }
        }
        catch (Exception exception) when (exception is FormatException or InvalidCastException)
        {
            ConsoleLog.Error("[CountryLanguageMap] Failed to parse countries JSON: " + exception.Message);
        }
    }

    List<Language> ParseLanguageList(string? codes)
    {
        var languages = new List<Language>();
        foreach (var code in (codes ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            if (!TryGetLanguageForShortCode(code, out var language))
            {
                if (_warnedUnknownCodes.Add(code))
                    ConsoleLog.Warning("[CountryLanguageMap] Unknown language short code: " + code);
            }
            else if (!languages.Contains(language))
            {
                // Duplicates are checked by language, not by code: "PT, BR, EN" becomes
                // Portuguese, English, each at its first place.
                languages.Add(language);
            }
        }
        return languages;
    }

    /// <summary>
    /// Pairs a country code with its language codes in one comma-separated string; a null string
    /// counts as no languages.
    /// </summary>
    [JsonSerializable]
    sealed class CountryDto
    {
        [JsonAlias("C")]
        public string Country = "";

        [JsonAlias("L")]
        public string? Languages = "";
    }
}
