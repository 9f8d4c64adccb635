using Tervin.Palvo.ServiceLocator;

namespace Velk.Economy.Shop;

/// <summary>Lets the menu show what was paid for while nobody could show it.</summary>
public sealed class PendingRewardInstaller : Installer
{
    public override void Install(Context context) => context.Register<PendingRewardPresenter>().FromNew().NonLazy();
}

/// <summary>Lets a level have it at once.</summary>
public sealed class LateGoodsInstaller : Installer
{
    public override void Install(Context context) => context.Register<LateGoods>().FromNew().NonLazy();
}
