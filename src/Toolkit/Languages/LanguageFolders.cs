using System.Linq;

namespace Tervin.Trellan.General;

/// <summary>Where the levels and the words of the current language are. Scenes that stand alone have no languages and speak English.</summary>
public static class LanguageFolders
{
    public const string Default = "english";

    /// <summary>Names the folder of the levels, and the player's own progress in them.</summary>
    public static string LevelFolder(this ILanguageService? languages) => languages?.CurrentLevelDataKey ?? Default;

    /// <summary>The name of the word list, or none when the language has none.</summary>
    public static string? Dictionary(this ILanguageService? languages) =>
        languages?.AvailableLanguages?.FirstOrDefault(entry => entry.Language == languages.Current)?.DictionaryKey is { Length: > 0 } key
            ? key
            : null;
}
