/*
 * Creates the shower at once, since it acts only through the stream it follows.
 */
using Tervin.Palvo.ServiceLocator;

namespace Velk.LevelEnd;

public sealed class InterstitialShowerInstaller : Installer
{
    public override void Install(Context context) => context.Register<InterstitialShower>().FromNew().NonLazy();
}
