/*
 * Binds the end screen's header and its view; the controller is made at once because it opens
 * itself in Initialize.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.LevelEnd;

public sealed class CongratulationsInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<CongratulationsViewController>().FromNew().NonLazy();
        context.RegisterFactory(EndScreenTemplates.Congratulations).To<IViewSource<CongratulationsView>>();
    }
}
