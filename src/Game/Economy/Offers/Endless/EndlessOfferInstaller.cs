/*
 * Binds the offer in two scopes: rules, stored progress and purchases for the whole program, and
 * the button, gift meter and popup for the menu, which build on them.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Envelope;
using Tervin.Trellan.PeriodLocks;

namespace Velk.Economy.Offers.Endless;

/// <summary>Binds the train for the whole program.</summary>
public sealed class EndlessOfferProjectInstaller : Installer
{
    public override void Install(Context context)
    {
        // Comes first because the scheduler below is built from the config that this returns.
        var config = context.RegisterPeriodLock(EndlessOfferPeriodAdapter.FEATURE_ID, RC.endless_offer_config, new EndlessOfferPeriodAdapter());
        context.Register<EndlessOfferScheduler>().FromInstance(new EndlessOfferScheduler(config));
        context.Register<EndlessOfferDataManager>().FromNew();
        // Made at once and not on first request, since its Initialize starts the timer that
        // carries the offer from one period to the next.
        context.Register<EndlessOfferController>().FromNew().NonLazy();
        // The catalog's constructor throws on an empty prefix, so a missing key prefix stops the
        // installation here.
        context.Register<EndlessOfferIapCatalog>().FromInstance(new EndlessOfferIapCatalog(ActiveGameConfig.Instance.RuntimeConfig.IapKeyPrefix));
        context.Register<EndlessOfferPurchases>().FromNew().NonLazy();
        context.RegisterTimer<EndlessOfferUpdateTimer>();
        context.RegisterEvent<EndlessOfferOpenCommand>();
        context.RegisterEvent<EndlessOfferStateRefreshEvent>();
    }
}

/// <summary>Lets the train be seen in the menu.</summary>
public sealed class EndlessOfferMenuInstaller : Installer
{
    public override void Install(Context context)
    {
        context.Register<EndlessOfferMenuButton>().FromNew().NonLazy();
        context.Register<EndlessOfferGift>().FromNew();
        context.Register<EndlessOfferViewController>().FromNew().NonLazy();
        context.RegisterFactory(EndlessOfferTemplates.View).To<IViewSource<EndlessOfferView>>();
        context.RegisterPool(EndlessOfferTemplates.Wagon);
    }
}
