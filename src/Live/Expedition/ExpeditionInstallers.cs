/*
 * Registers the map's event, its controller and view, and the pools that the controller draws its
 * cards from; a second installer adds the menu button. That one counts on ExploreOpenCommand being
 * registered, which the first installer does.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;

namespace Velk.Expedition;

/// <summary>Binds the map.</summary>
public sealed class ExploreViewInstaller : Installer
{
    public override void Install(Context context)
    {
        context.RegisterEvent<ExploreOpenCommand>();
        // Made at once, because it has to follow the event before the button can send it.
        context.Register<ExploreViewController>().FromNew().NonLazy();
        context.RegisterFactory(ExploreView.Template).To<IViewSource<ExploreView>>();
        context.RegisterPool(ExploreCountryCard.Template);
        context.RegisterPool(ExploreLocationCard.Template);
        context.RegisterPool(ExplorePlayMoreCard.Template);
    }
}

/// <summary>Binds the way to the map from the menu.</summary>
public sealed class ExploreMenuButtonInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<ExploreMenuButtonController>().FromNew().NonLazy();
        context.RegisterPool(ExploreMenuButton.Template).To<IViewSource<ExploreMenuButton>>();
    }
}
