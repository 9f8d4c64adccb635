using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Menu;

/// <summary>Binds the game's name for a layout with a head. Whoever coordinates that head opens it.</summary>
public sealed class AnimatedLogoViewInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<AnimatedLogoViewController>().FromNew();
        context.RegisterFactory(AnimatedLogoView.Template).To<IViewSource<AnimatedLogoView>>();
    }
}
