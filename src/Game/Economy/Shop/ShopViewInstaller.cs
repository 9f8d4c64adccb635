/*
 * Sets up the shop in two layers. The scene's context gets the open event and a viewer, and the
 * nested installer fills the viewer's own context with the controller, the view and one pool per
 * card template.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Velk.Economy.Shop.Cards;

namespace Velk.Economy.Shop;

/// <summary>Gives a scene its shop, on a canvas above the scene's own popups.</summary>
public sealed class ShopViewInstaller : Installer
{
    public override void Install(Context context)
    {
        // Registered out here and not in Services, so that the scene can send it too.
        context.RegisterEvent<ShopOpenCommand>();
        context.RegisterViewer<Services>("ShopContext", DrawingOrders.Shop);
    }

    sealed class Services : Installer
    {
        public override void Install(Context context)
        {
            context.Register<ShopList>().FromNew();
            // Must exist from the start: it opens the shop only if it already follows the event.
            context.Register<ShopViewController>().FromNew().NonLazy();
            context.RegisterFactory(ShopView.Template).To<IViewSource<ShopView>>();
            context.RegisterPool(CardTemplates.Coins);
            context.RegisterPool(CardTemplates.Third);
            context.RegisterPool(CardTemplates.Row);
            context.RegisterPool(CardTemplates.Bundle);
            context.RegisterPool(CardTemplates.RemoveAds);
            context.RegisterPool(CardTemplates.Subscription);
            context.Register<ShopAdmin>().FromNew().NonLazy();
        }
    }
}
