/*
 * Wires the feature into the three contexts that ButterflyFeature lists: the session for the
 * project, shared services for both menu and level, and further parts for one of the two. Since
 * ButterflyEventInstaller runs in both scenes, each has its own controller, and the session is
 * what hands a rest from one to the next.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;

namespace Velk.Butterfly;

/// <summary>Binds what a resting butterfly needs from scene to scene.</summary>
public sealed class ButterflySessionInstaller : Installer
{
    public override void Install(Context context) => context.Register<ButterflyEventSession>().FromNew();
}

/// <summary>The event in a scene that shows it: the menu, and a level of the journey.</summary>
public sealed class ButterflyEventInstaller : Installer
{
    public override void Install(Context context)
    {
        // The controller follows the timer and sends the refresh event from its Initialize, so
        // both are registered ahead of it.
        context.RegisterEvent<ButterflyEventStateRefreshEvent>();
        context.RegisterEvent<ButterflyEventOpenCommand>();
        context.RegisterTimer<ButterflyEventUpdateTimer>();
        context.Register<ButterflyAudioSource>().FromNew();
        // Read while the scene is installed, so the services of one scene share one config; a new
        // one with the defaults in the code is passed along.
        context.Register<ButterflyEventConfig>().FromInstance(
            RemoteConfigManager.GetJsonClass(RC.butterfly_event_config, new ButterflyEventConfig()));
        // Stands before the controller, whose Initialize reads the Data that this one's Initialize
        // loads.
        context.Register<ButterflyEventDataManager>().FromNew().NonLazy();
        context.Register<ButterflyEventController>().FromNew().NonLazy();
        context.Register<ButterflyEventAdmin>().FromNew().NonLazy();
        context.Register<ButterflyAnalyticsService>().FromNew().NonLazy();
        context.Register<ButterflyCollectionViewController>().FromNew().NonLazy();
        context.RegisterFactory(ButterflyTemplates.Garden).To<IViewSource<ButterflyCollectionView>>();
    }
}

/// <summary>
/// Listed after ButterflyEventInstaller for the menu, so the event, the timer and the controller
/// are registered by then.
/// </summary>
public sealed class ButterflyEventMenuInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<ButterflyMenuButtonViewController>().FromNew().NonLazy();
        context.RegisterAutoOpener<ButterflyMenuAutoOpener>();
    }
}

/// <summary>Counts the words of a level, and shows the butterfly beside the gear.</summary>
public sealed class ButterflyEventGameInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<ButterflyMoveCounter>().FromNew().NonLazy();
        context.Register<ButterflyGameButtonViewController>().FromNew().NonLazy();
        context.RegisterFactory(ButterflyTemplates.GameButton).To<IViewSource<ButterflyGameButtonView>>();
    }
}

/// <summary>Lets butterflies come. Who decides stands before whoever shows it.</summary>
public sealed class ButterflyGameplayInstaller : Installer
{
    /// <summary>
    /// Used in levels only, on top of the shared services and the move counter.
    /// </summary>
    public override void Install(Context context)
    {
        context.Register<ButterflyLevelDirector>().FromNew().NonLazy();
        context.Register<ButterflyBoardOverlayViewController>().FromNew().NonLazy();
        context.RegisterFactory(ButterflyTemplates.Overlay).To<IViewSource<ButterflyBoardOverlayView>>();
        context.Register<ButterflyFirstSeenTutorial>().FromNew().NonLazy();
        context.Register<ButterflyForceRollAdmin>().FromNew().NonLazy();
    }
}
