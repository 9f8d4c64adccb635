using System.Collections.Generic;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;

namespace Velk.Gallery;

/// <summary>What specimens speak, for services that bring levels and places in the player's language.</summary>
sealed class OneLanguage : ILanguageService
{
    /// <summary>Where its levels and places lie. Only languages on offer have some of their own.</summary>
    public static string Folder =>
        LanguageCatalogProvider.Load().TryGetByLanguage(Speech.Language, out var entry) ? entry.BaseFolderKey : LanguageFolders.Default;

    public Language Current => Speech.Language;

    public string CurrentLevelDataKey => Folder;

    public IReadOnlyList<LanguageCatalogEntry> AvailableLanguages => [];

    public void SetLanguage(Language language)
    {
    }
}
