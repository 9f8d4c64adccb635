/*
 * Answers with the language and level key given at construction; SetLanguage does nothing, so
 * neither changes during a test.
 */
using System.Collections.Generic;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;

namespace Velk.Tests.Game;

/// <summary>A game that speaks one language.</summary>
sealed record OneLanguage(Language Current, string CurrentLevelDataKey) : ILanguageService
{
    public IReadOnlyList<LanguageCatalogEntry> AvailableLanguages => [];

    public void SetLanguage(Language language)
    {
    }
}
