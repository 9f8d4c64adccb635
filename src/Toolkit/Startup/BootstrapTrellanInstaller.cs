using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;

namespace Tervin.Trellan.Startup;

/// <summary>Binds what every scene needs, from before the first one to the end of the program.</summary>
public sealed class BootstrapTrellanInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<DebugLogger>().FromNew().To<IDebugLogger>();
        context.Register<SceneCountTracker>().FromNew().NonLazy();
        context.Register<ScreenTracker>().FromNew();
        context.Register<PersistentDataManager>().FromNew().NonLazy();
        context.Register<KeystrokeListener>().FromNew();
        context.Register<MonoActionManager>().FromInstance(MonoActionManager.Create);
        context.Register<DateTimeAPITimerProvider>().FromNew().To<ITimerProvider>().NonLazy();
        context.Register<DateExtensionAdmin>().FromNew().NonLazy();
        context.RegisterEvent<ScreenOpenedEvent>();
        context.RegisterEvent<ScreenClosedEvent>();
    }
}
