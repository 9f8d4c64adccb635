using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Fade;

/// <summary>Binds a sheet for the views of one context.</summary>
public sealed class FadeInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<FadeViewController>().FromNew();
        context.RegisterPool(FadeView.Template).To<IViewSource<FadeView>>();
    }
}
