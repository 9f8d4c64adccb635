/*
 * Registers the controller, created without waiting for a request, and the factory that supplies
 * its view from the template.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Backgrounds;

public sealed class BackgroundInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<BackgroundViewController>().FromNew().NonLazy();
        context.RegisterFactory(BackgroundView.Template).To<IViewSource<BackgroundView>>();
    }
}
