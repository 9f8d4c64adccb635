using Tervin.Trellan.Envelope;

namespace Velk.OldSaves;

/// <summary>Brings old saves up to date before anybody reads them, or compares them with those of the player's other computers.</summary>
public static class LegacySaves
{
    public static void BringUpToDate()
    {
        PersistentDataMigrator.EnsureMigrated();
        StatsBackfillMigrator.EnsureBackfilled(ActiveGameConfig.Instance.RuntimeConfig.RequireLevelLoop());
    }
}
