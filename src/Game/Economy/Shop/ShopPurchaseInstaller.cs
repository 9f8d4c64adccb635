using Tervin.Palvo.ServiceLocator;

namespace Velk.Economy.Shop;

/// <summary>Binds the seller for the whole program: a purchase may outlive the scene in which it began.</summary>
public sealed class ShopPurchaseInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<PurchaseNotice>().FromNew();
        context.Register<ShopPurchaser>().FromNew().NonLazy();
    }
}
