using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.PeriodLocks;

namespace Velk.Progression.Voyage;

/// <summary>Binds the voyage for the whole run.</summary>
public sealed class VoyageInstaller : Installer
{
    public override void Install(Context context)
    {
        var periodLock = new PeriodLockedConfigService<VoyageConfig>(
            "voyage", static () => RemoteConfigManager.GetJsonClass(RC.voyage_config, new VoyageConfig()), new VoyagePeriodAdapter());
        context.Register<VoyageConfig>().FromInstance(periodLock.Resolve(DateExtension.Now));
        context.Register<PeriodLockedConfigService<VoyageConfig>>().FromInstance(periodLock);
        context.Register<VoyageService>().FromNew().NonLazy();
        context.Register<VoyageAdmin>().FromNew().NonLazy();
        context.RegisterEvent<VoyageEarnedEvent>();
        context.RegisterEvent<VoyageStatusChangedEvent>();
    }
}
