/*
 * Binds the progress, schedule, config and store of bonus rounds for the whole project.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Play;

namespace Velk.Modes.Bonus;

/// <summary>Binds what the whole game has to know of bonus rounds.</summary>
public sealed class BonusProjectInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<BonusLevelProgress>().FromNew();
        context.Register<BonusAdmin>().FromNew().NonLazy();
        // Fetched once, while installing: whoever resolves the config later gets this one
        // instance, not a newer remote value.
        context.Register<BonusLevelConfig>().FromInstance(RemoteConfigManager.GetJsonClass(RC.bonus_level_config, new BonusLevelConfig()));
        context.Register<BonusSessionStore>().FromNew();
        context.Register<BonusScheduleService>().FromNew().To<IPlayOverride>().ToSelf();
    }
}
