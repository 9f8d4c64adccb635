using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Modes.Bonus;

public sealed class BonusEndGameOfferInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<BonusCoinDelivery>().FromNew();
        context.Register<BonusEndGameOfferViewController>().FromNew();
        context.RegisterFactory(BonusEndGameOfferTemplate.View).To<IViewSource<BonusEndGameOfferView>>();
        context.Register<BonusEndGameOfferCoordinator>().FromNew().NonLazy();
    }
}
