/*
 * Registers the gear, the controller of the level's settings and the source of its view in one
 * context.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Settings;

/// <summary>The gear and the settings of a level.</summary>
public sealed class InGameSettingsViewInstaller : Installer
{
    public override void Install(Context context)
    {
        new SettingsMenuButtonInstaller().Install(context);
        // Not lazy, because the controller hears the open command only once its Initialize has
        // run.
        context.Register<InGameSettingsViewController>().FromNew().NonLazy();
        context.RegisterFactory(InGameSettingsView.Template).To<IViewSource<InGameSettingsView>>();
    }
}
