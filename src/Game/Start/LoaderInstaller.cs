using Tervin.Palvo.ServiceLocator;

namespace Velk.Start;

public sealed class LoaderInstaller : Installer
{
    public override void Install(Context context) => context.Register<LoadProcessor>().FromNew().NonLazy();
}
