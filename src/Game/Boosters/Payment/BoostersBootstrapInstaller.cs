using Tervin.Palvo.ServiceLocator;
using Velk.Economy.Shop;

namespace Velk.Boosters;

/// <summary>Lets the player feel in every scene that coins are missing.</summary>
public sealed class BoostersBootstrapInstaller : Installer
{
    public override void Install(Context context)
    {
        context.RegisterEvent<InsufficientFundsEvent>();
        context.Register<PowerupHapticSource>().FromNew();
        context.Register<PowerupHapticHandler>().FromNew().NonLazy();
    }
}
