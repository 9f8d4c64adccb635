/*
 * Registers the gear through its own installer, then the controllers for the settings and the
 * account deletion, each with its template as view source.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Settings;

/// <summary>The gear and the settings of the menu.</summary>
public sealed class SettingsViewInstaller : Installer
{
    public override void Install(Context context)
    {
        new SettingsMenuButtonInstaller().Install(context);
        context.Register<SettingsViewController>().FromNew().NonLazy();
        context.RegisterFactory(SettingsView.Template).To<IViewSource<SettingsView>>();
        // Has no NonLazy, unlike the settings controller, which resolves this one as a dependency.
        context.Register<AccountDeletionViewController>().FromNew();
        context.RegisterFactory(AccountDeletionView.Template).To<IViewSource<AccountDeletionView>>();
    }
}
