using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Play;

/// <summary>Puts the play button into a scene's layout, which must be bound before.</summary>
public sealed class PlayButtonInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<PlayButtonViewController>().FromNew().NonLazy();
        context.RegisterPool(PlayButtonView.Template).To<IViewSource<PlayButtonView>>();
    }
}
