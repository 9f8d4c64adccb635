using Tervin.Palvo.ServiceLocator;

namespace Velk.Menu;

public sealed class MenuInstaller : Installer
{
    public override void Install(Context context) => context.Register<MenuController>().FromNew().NonLazy();
}
