using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;

namespace Velk.OldSaves;

/// <summary>The player's level in each language, as it is kept now.</summary>
static class LegacyProgress
{
    public const string LevelKey = "Level";

    public static string DomainOf(Language language) => "UserProgress_" + language.FolderKey();

    public static int LevelOf(Language language) => PersistentData.Get(LevelKey, 0, DomainOf(language));
}
