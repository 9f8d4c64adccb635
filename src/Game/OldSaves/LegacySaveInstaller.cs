using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Envelope;

namespace Velk.OldSaves;

/// <summary>Binds nothing: it brings old saves up to date before any service of the player reads them.</summary>
public sealed class LegacySaveInstaller : Installer
{
    public override void Install(Context context)
    {
        PersistentDataMigrator.EnsureMigrated();
        StatsBackfillMigrator.EnsureBackfilled(ActiveGameConfig.Instance.RuntimeConfig.RequireLevelLoop());
    }
}
