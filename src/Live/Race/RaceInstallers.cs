/*
 * Registers the race's services in four installers, split by where they are needed. The project
 * installer binds the settings, the stored data, the controller, the timer and the events, on
 * which the other three build. The menu and the end screen get the button and both views, the menu
 * also the auto opener, and levels and bonus rounds the collector that feeds the controller.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Tervin.Trellan.PeriodLocks;
using Velk.Race.Bots;
using Velk.Race.Screens;

namespace Velk.Race;

/// <summary>Binds the race for the whole program.</summary>
public sealed class RaceProjectInstaller : Installer
{
    public override void Install(Context context)
    {
        // The lock hands back the settings, and the scheduler takes them through its constructor,
        // so this line has to stay above the next one.
        var config = context.RegisterPeriodLock(RacePeriodAdapter.FEATURE_ID, RC.race_config, new RacePeriodAdapter());
        context.Register<RaceScheduler>().FromInstance(new RaceScheduler(config));
        context.Register<RaceDataManager>().FromNew();
        context.Register<NicknameProvider>().FromNew().To<INicknameProvider>();
        context.Register<RaceProvider>().FromNew();
        context.Register<RaceController>().FromNew().NonLazy();
        context.Register<RaceOfflineGuard>().FromNew().NonLazy();
        context.Register<RaceAnalyticsService>().FromNew().NonLazy();
        context.Register<RaceAudioSource>().FromNew();
        context.Register<RaceAdmin>().FromNew().NonLazy();
        context.RegisterTimer<RaceUpdateTimer>();
        context.RegisterEvent<RaceOpenIntroCommand>();
        context.RegisterEvent<RaceOpenViewCommand>();
        context.RegisterEvent<RaceStateRefreshEvent>();
        context.RegisterEvent<RaceAcceptedEvent>();
        context.RegisterEvent<RaceRestartedEvent>();
        context.RegisterEvent<RaceCompletedEvent>();
    }
}

/// <summary>Lets the race be seen, in the menu and between two levels.</summary>
public sealed class RaceMenuInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<RaceButtonViewController>().FromNew().NonLazy();
        context.Register<RaceIntroductionViewController>().FromNew().NonLazy();
        context.RegisterFactory(RaceIntroductionView.Template).To<IViewSource<RaceIntroductionView>>();
        context.Register<RaceViewController>().FromNew().NonLazy();
        context.RegisterFactory(RaceView.Template).To<IViewSource<RaceView>>();
    }
}

/// <summary>Lets it show itself, which it does only in the menu.</summary>
public sealed class RaceAutoOpenInstaller : Installer
{
    public override void Install(Context context) => context.RegisterAutoOpener<RaceMenuAutoOpener>();
}

/// <summary>Times the player's levels.</summary>
public sealed class RaceGameInstaller : Installer
{
    /// <summary>
    /// The collector does its work only by hooking itself to the progress service, so it must exist
    /// from the start of a level instead of waiting until something resolves it.
    /// </summary>
    public override void Install(Context context) => context.Register<RaceLevelCollector>().FromNew().NonLazy();
}
