using Tervin.Quassel.GameData;

namespace Tervin.Trellan.General;

/// <summary>A language that the game offers, with the names of its level folder and its dictionary.</summary>
public sealed record LanguageCatalogEntry(
    Language Language, string BaseFolderKey, string DisplayName, string NativeName, string DictionaryKey = "");
