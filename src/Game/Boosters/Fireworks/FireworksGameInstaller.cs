using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Boosters;

/// <summary>The fireworks in a level of the journey. Installed after the board, at whose letters they aim.</summary>
public sealed class FireworksGameInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<FireworksViewController>().FromNew().NonLazy();
        context.RegisterPool<FireworksView, FireworksView.Pool>(FireworksTemplate.Stand).To<IViewSource<FireworksView>>();
        context.Register<FireworksSideEffects>().FromNew().NonLazy();
        context.Register<FireworksControllerBridge>().FromNew().NonLazy();
        context.Register<FireworksAdmin>().FromNew().NonLazy();
    }
}
