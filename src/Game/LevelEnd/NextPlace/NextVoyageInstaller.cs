using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.LevelEnd;

public sealed class NextVoyageInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<NextVoyageViewController>().FromNew().NonLazy();
        context.RegisterFactory(NextVoyageTemplate.View).To<IViewSource<NextVoyageView>>();
        context.Register<NextVoyageGlowReceiver>().FromNew().NonLazy();
        context.Register<NextVoyageBgHandoffAnimator>().FromNew().NonLazy();
        context.Register<EndGameAdmin>().FromNew().NonLazy();
    }
}
