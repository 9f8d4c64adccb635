using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using System.Linq;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General.LanguageSelection;

namespace Tervin.Trellan.General;

/// <summary>The languages that the game offers, in the order in which it offers them.</summary>
public sealed class LanguageCatalogProvider(params IReadOnlyList<LanguageCatalogEntry> entries)
{
    public IReadOnlyList<LanguageCatalogEntry> Entries => entries;

    /// <summary>The complete languages of the content, each by the name of its folder and with its own name for itself.</summary>
    public static LanguageCatalogProvider Load()
    {
        var offers = NeededContent.Read<Dictionary<string, string>>("texts/languages") ?? [];
        return new([.. offers.Select(offer => Entry(Enum.Parse<Language>(offer.Key, ignoreCase: true), offer.Key, offer.Value))]);
    }

    public bool TryGetByLanguage(Language language, [NotNullWhen(true)] out LanguageCatalogEntry? entry) =>
        (entry = entries.FirstOrDefault(entry => entry.Language == language)) != null;

    public bool TryGetByBaseFolderKey(string? baseFolderKey, [NotNullWhen(true)] out LanguageCatalogEntry? entry) =>
        (entry = entries.FirstOrDefault(entry => entry.BaseFolderKey == baseFolderKey)) != null;

    /// <summary>Where the texts of the languages are.</summary>
    public LocalizationData TextTables()
    {
        var tables = new LocalizationData();
        foreach (var entry in entries)
            tables[entry.Language] = new TextTable("texts/" + entry.BaseFolderKey);
        return tables;
    }

    static LanguageCatalogEntry Entry(Language language, string folder, string nativeName) =>
        new(language, folder, language.ToString(), nativeName, LanguageDictionaryKey.IdOrFallback(language, ""));
}
