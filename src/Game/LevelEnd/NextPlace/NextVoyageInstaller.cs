/*
 * Sets up the next place on the end screen: its controller is also the IGlowTarget that
 * EndGameGlowReceiver fills, and its view is what NextVoyageBgHandoffAnimator lets grow.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.LevelEnd;

public sealed class NextVoyageInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<NextVoyageViewController>().FromNew().ToSelf().To<IGlowTarget>().NonLazy();
        context.RegisterFactory(NextVoyageTemplate.View).To<IViewSource<NextVoyageView>>();
        context.Register<EndGameGlowReceiver>().FromNew().NonLazy();
        context.Register<NextVoyageBgHandoffAnimator>().FromNew().NonLazy();
        context.Register<EndGameAdmin>().FromNew().NonLazy();
    }
}
