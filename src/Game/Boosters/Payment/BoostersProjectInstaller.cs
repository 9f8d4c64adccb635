using Tervin.Palvo.ServiceLocator;

namespace Velk.Boosters;

/// <summary>What the player has of the helpers, and when they begin.</summary>
public sealed class BoostersProjectInstaller : Installer
{
    public override void Install(Context context) => context.Register<PowerUpParamsService>().FromNew().NonLazy();
}
