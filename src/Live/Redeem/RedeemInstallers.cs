using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Redeem;

/// <summary>Binds what asks for a gift and gives it, wherever the player is when the answer comes.</summary>
public sealed class RedeemServicesInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<RedeemConfig>().FromNew();
        context.Register<RedeemBackend>().FromNew().To<IRedeemBackend>();
        context.Register<RedeemService>().FromNew().NonLazy();
        context.Register<RedeemRewardGranter>().FromNew().NonLazy();
    }
}

/// <summary>Binds the card on which a code is typed.</summary>
public sealed class RedeemInstaller : Installer
{
    public override void Install(Context context)
    {
        context.RegisterEvent<RedeemOpenCommand>();
        context.Register<RedeemViewController>().FromNew().NonLazy();
        context.RegisterFactory(RedeemView.Template).To<IViewSource<RedeemView>>();
    }
}
