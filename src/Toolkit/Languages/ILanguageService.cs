using System.Collections.Generic;
using Tervin.Quassel.GameData;

namespace Tervin.Trellan.General;

/// <summary>The language that the game speaks now, and the ones it offers.</summary>
public interface ILanguageService
{
    Language Current { get; }

    /// <summary>Names the folder of the current language's levels and its own progress, for example "english".</summary>
    string CurrentLevelDataKey { get; }

    IReadOnlyList<LanguageCatalogEntry> AvailableLanguages { get; }

    void SetLanguage(Language language);
}
