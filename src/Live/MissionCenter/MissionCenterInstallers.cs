/*
 * Binds the tour's objects in two scopes. The project installer registers the schedule, content,
 * stored data, controller, notifications, timer and the two events; the menu installer adds the
 * sounds, the popup and button controllers and the auto opener. A class that takes one of these
 * through a Resolve field depends on its line here, so a new service needs its own registration in
 * the scope where it is used.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.PeriodLocks;

namespace Velk.MissionCenter;

/// <summary>Binds the tour for the whole program.</summary>
public sealed class MissionCenterProjectInstaller : Installer
{
    public override void Install(Context context)
    {
        var config = context.RegisterPeriodLock(MissionCenterPeriodAdapter.FEATURE_ID, RC.mission_center_config, new MissionCenterPeriodAdapter());
        // Built by hand because it takes the config that the period lock registration has just
        // returned; that call must therefore stay first.
        context.Register<MissionCenterScheduler>().FromInstance(new MissionCenterScheduler(config));
        context.Register<MissionCenterContentConfig>().FromNew();
        context.Register<MissionCenterDataManager>().FromNew();
        context.Register<MissionCenterController>().FromNew().NonLazy();
        context.Register<MissionCenterNotificationManager>().FromNew().NonLazy();
        context.Register<MissionCenterAdmin>().FromNew().NonLazy();
        context.RegisterTimer<MissionCenterUpdateTimer>();
        context.RegisterEvent<MissionCenterOpenCommand>();
        context.RegisterEvent<MissionCenterStateRefreshEvent>();
    }
}

/// <summary>Lets the tour be seen in the menu.</summary>
public sealed class MissionCenterMenuInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<MissionCenterAudioSource>().FromNew();
        context.RegisterFactory(MissionCenterView.Template).To<IViewSource<MissionCenterView>>();
        context.Register<MissionCenterViewController>().FromNew().NonLazy();
        context.Register<MissionCenterButtonViewController>().FromNew().NonLazy();
        context.RegisterAutoOpener<MissionCenterAutoOpener>();
    }
}
