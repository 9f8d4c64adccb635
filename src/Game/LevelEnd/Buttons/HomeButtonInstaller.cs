/*
 * Registers the home button's controller, created at once, and the template from which its view is
 * built.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.LevelEnd;

public sealed class HomeButtonInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<HomeButtonViewController>().FromNew().NonLazy();
        context.RegisterFactory(EndScreenTemplates.HomeButton).To<IViewSource<HomeButtonView>>();
    }
}
