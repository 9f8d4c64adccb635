using Tervin.Palvo.ServiceLocator;

namespace Velk.Economy.Offers;

/// <summary>Lets the whole game hear of advertisements that were seen.</summary>
public sealed class MonetizationInstaller : Installer
{
    public override void Install(Context context) => context.RegisterEvent<InterstitialShownEvent>();
}
