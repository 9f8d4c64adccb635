using Tervin.Quassel.GameData;
using Tervin.Trellan.General.LanguageSelection;

namespace Velk.Board.Words;

public static class AlphabetServiceIdResolver
{
    /// <summary>The alphabet of a language; English where it has none.</summary>
    public static string IdFor(Language language) => LanguageDictionaryKey.IdOrFallback(language, AlphabetService.FALLBACK_KEY);
}
