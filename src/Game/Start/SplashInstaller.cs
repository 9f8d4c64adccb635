/*
 * Registers the splash as non-lazy, so that it needs no other consumer to be created.
 */
using Tervin.Palvo.ServiceLocator;

namespace Velk.Start;

public sealed class SplashInstaller : Installer
{
    public override void Install(Context context) => context.Register<Splash>().FromNew().NonLazy();
}
