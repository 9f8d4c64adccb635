/*
 * Registers the voyage's period lock with its config key and adapter, then the service and the
 * admin panel, both created without waiting for a request, and the two events.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.PeriodLocks;

namespace Velk.Progression.Voyage;

/// <summary>Binds the voyage for the whole run.</summary>
public sealed class VoyageInstaller : Installer
{
    public override void Install(Context context)
    {
        context.RegisterPeriodLock("voyage", RC.voyage_config, new VoyagePeriodAdapter());
        context.Register<VoyageService>().FromNew().NonLazy();
        context.Register<VoyageAdmin>().FromNew().NonLazy();
        context.RegisterEvent<VoyageEarnedEvent>();
        context.RegisterEvent<VoyageStatusChangedEvent>();
    }
}
