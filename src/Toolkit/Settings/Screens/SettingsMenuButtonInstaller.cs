using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Settings;

/// <summary>The gear, for a scene whose layout is bound before.</summary>
public sealed class SettingsMenuButtonInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<SettingsMenuButtonViewController>().FromNew().NonLazy();
        context.RegisterPool(SettingsMenuButtonView.Template).To<IViewSource<SettingsMenuButtonView>>();
    }
}
