using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Economy.CoinButton;

/// <summary>Puts the coins into a scene's layout, which must be bound before.</summary>
public sealed class ShopButtonInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<ShopButtonViewController>().FromNew().NonLazy();
        context.RegisterPool(ShopButtonView.Template).To<IViewSource<ShopButtonView>>();
    }
}
