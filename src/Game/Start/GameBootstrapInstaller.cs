using Tervin.Palvo.ServiceLocator;

namespace Velk.Start;

/// <summary>Binds what this game needs from the start of the program, beyond what all our games share.</summary>
public sealed class GameBootstrapInstaller : Installer
{
    public override void Install(Context context) => context.Register<ColdStartCounter>().FromNew().NonLazy();
}
