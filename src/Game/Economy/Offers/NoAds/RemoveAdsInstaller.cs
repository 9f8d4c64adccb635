/*
 * Binds the offer in two places: config, service, events, timer and popup in one installer, the
 * menu button in another. The button resolves RemoveAdsService, so its context must be able to
 * reach the bindings of the first. The nested Popup installer holds what belongs to the popup's
 * own context.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;

namespace Velk.Economy.Offers.NoAds;

/// <summary>Binds the offer to end the ads for the whole program: it also opens at a level's end.</summary>
public sealed class RemoveAdsInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<RemoveAdsConfig>().FromInstance(RemoteConfigManager.GetJsonClass(RC.remove_ads_config, new RemoveAdsConfig()));
        // Created without being asked for, since it must already be listening when an
        // advertisement is seen.
        context.Register<RemoveAdsService>().FromNew().NonLazy();
        context.RegisterEvent<RemoveAdsOpenCommand>();
        context.RegisterEvent<RemoveAdsStateRefreshEvent>();
        context.RegisterTimer<RemoveAdsDiscountTimer>();
        context.RegisterViewer<Popup>("RemoveAdsContext", DrawingOrders.Shop);
    }

    sealed class Popup : Installer
    {
        public override void Install(Context context)
        {
            // The controller follows RemoveAdsOpenCommand itself, so it has to exist before
            // anybody sends one.
            context.Register<RemoveAdsViewController>().FromNew().NonLazy();
            context.RegisterFactory(RemoveAdsView.Template).To<IViewSource<RemoveAdsView>>();
        }
    }
}

/// <summary>Puts the offer into the menu.</summary>
public sealed class RemoveAdsMenuInstaller : Installer
{
    public override void Install(Context context) => context.Register<RemoveAdsMenuButton>().FromNew().NonLazy();
}
