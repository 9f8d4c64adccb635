using Tervin.Palvo.ServiceLocator;

namespace Velk.Progression.Redeem;

/// <summary>Registers what a code may give, for whichever features there are.</summary>
public sealed class RedeemProjectInstaller : Installer
{
    public override void Install(Context context) => context.RegisterEvent<DailyGrantRedeemedEvent>();
}
