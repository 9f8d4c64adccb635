/*
 * Registers the services, events and streams that scenes share, such as the camera, scene loading,
 * navigation, popups and saved data. Install only describes the bindings to the context and keeps
 * no state of its own. Classes elsewhere receive these services through their Resolve fields, so a
 * binding removed here is missed only where such a field is filled.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.General;
using Tervin.Trellan.Seasons;

namespace Tervin.Trellan.Startup;

/// <summary>Binds what every scene needs, from before the first one to the end of the program.</summary>
public sealed class BootstrapTrellanInstaller : Installer
{
    public override void Install(Context context)
    {
        // One eye for all scenes: their canvases are seen through it.
        context.Register<Camera>().FromPrefab(new Template<Camera>("Camera")).NonLazy();
        // Bound to its interface, because users such as StatsService ask for IDebugLogger and do
        // not name the class.
        context.Register<DebugLogger>().FromNew().To<IDebugLogger>();
        context.Register<SceneCountTracker>().FromNew().NonLazy();
        context.Register<ScreenTracker>().FromNew();
        context.Register<SceneLoader>().FromNew();
        context.Register<PopupStack>().FromNew();
        context.Register<SeasonController>().FromNew();
        context.Register<AppBackgrounder>().FromNew().To<IAppBackgrounder>();
        context.Register<MenuNavigator>().FromNew().NonLazy();
        context.Register<BackNavigationHandler>().FromNew().NonLazy();
        context.Register<TransitionHandler>().FromNew().NonLazy();
        context.Register<TransitionOverlay>().FromPrefab(TransitionOverlay.Template).NonLazy();
        // StatsService and EventRecords read and write through this service. A subclass bound here
        // in its place would receive all that they store.
        context.Register<PersistentDataManager>().FromNew().NonLazy();
        context.Register<LastPlace>().FromNew();
        context.Register<PlaceStage>().FromPrefab(PlaceStage.Template);
        context.Register<KeystrokeListener>().FromNew();
        context.Register<MonoActionManager>().FromInstance(MonoActionManager.Create);
        context.Register<DateTimeAPITimerProvider>().FromNew().To<ITimerProvider>().NonLazy();
        context.Register<DateExtensionAdmin>().FromNew().NonLazy();
        // Asked for as a source of DelayView, not by the nested class.
        context.Register<DelayView.Source>().FromNew().To<IViewSource<DelayView>>();
        context.RegisterEvent<ScreenOpenedEvent>();
        context.RegisterEvent<ScreenClosedEvent>();
        context.RegisterStream<SceneUnloadingStream>();
        context.RegisterStream<SceneLoadingStream>();
    }
}
