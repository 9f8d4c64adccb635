using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Quassel.GameData;

namespace Velk.OldSaves;

/// <summary>How the old version of the game named its languages.</summary>
static class LegacyLanguages
{
    /// <summary>Those whose names were misspelt.</summary>
    static readonly Dictionary<Language, string> Misspelt = new()
    {
        [Language.Japanese] = "Japanase",
        [Language.PortuguesePortugal] = "PortuguesePortugual",
    };

    public static readonly IReadOnlyList<Language> All =
    [
        Language.Albanian, Language.Arabic, Language.Azerbaijani, Language.Bulgarian, Language.Czech, Language.Danish, Language.Dutch,
        Language.English, Language.Finnish, Language.French, Language.German, Language.Greek, Language.Hebrew, Language.Hungarian,
        Language.Icelandic, Language.Indonesian, Language.Italian, Language.Japanese, Language.Kazakh, Language.Latvian,
        Language.Lithuanian, Language.Malay, Language.Norwegian, Language.Polish, Language.Portuguese, Language.PortuguesePortugal,
        Language.Romanian, Language.Russian, Language.SerboCroatian, Language.Slovak, Language.Slovenian, Language.Spanish,
        Language.Swedish, Language.Turkish, Language.Ukrainian,
    ];

    /// <summary>The language that was played last; none when its name is unknown.</summary>
    public static Language? Current => Find(Preferences.GetText("language"));

    public static string OldName(this Language language) => Misspelt.GetValueOrDefault(language, language.ToString());

    /// <summary>Names the language in the places where its progress is kept now.</summary>
    public static string FolderKey(this Language language) => language.ToString().ToLowerInvariant();

    public static Language? Find(string oldName) => All
        .Where(language => language.OldName().Equals(oldName, StringComparison.OrdinalIgnoreCase))
        .Cast<Language?>()
        .FirstOrDefault();
}
