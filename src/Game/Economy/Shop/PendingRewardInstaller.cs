using Tervin.Palvo.ServiceLocator;

namespace Velk.Economy.Shop;

/// <summary>Lets the menu show what was paid for while nobody could show it.</summary>
public sealed class PendingRewardInstaller : Installer
{
    public override void Install(Context context) => context.Register<PendingRewardPresenter>().FromNew().NonLazy();
}
