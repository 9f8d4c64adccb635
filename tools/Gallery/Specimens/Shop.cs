/*
 * Opens the shop over a harbour with just the services it needs. Build hands FirstRow and IsBuying
 * to Services as plain values and opens a context from it and three installers. Initialize then
 * sets the stock, sends the command that opens the shop, and schedules the scrolling and, if asked
 * for, a purchase. Subclasses change only those two values.
 */
using Tervin.Engine;
using Tervin.Palvo.Inventory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Trellan.Items;
using Tervin.Trellan.Look;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.Scrolling;
using Velk.Economy.Catalogue;
using Velk.Economy.Shop;

namespace Velk.Gallery.Specimens;

/// <summary>The shop over a place of the journey. Nothing can be bought here.</summary>
class Shop : Specimen
{
    /// <summary>The row that the list begins with.</summary>
    protected virtual int FirstRow => 0;

    /// <summary>Somebody wants to buy, and the store has not opened.</summary>
    protected virtual bool IsBuying => false;

    public sealed override void Build(Ui ui)
    {
        // Chosen before the services open, so that whatever they create finds the store already
        // set.
        ResourceData.Instance.BuildStore = Store.PlayStore;
        ui.Place(Sceneries.Harbour);
        ProgramServices.Open(new Services(FirstRow, IsBuying), typeof(ItemTableInstaller), typeof(InfoPopupInstaller), typeof(ShopViewInstaller));
    }

    sealed class Services(int firstRow, bool isBuying) : ScriptableObjectInstaller, IInitializable
    {
        [Resolve] readonly FinalInventory _inventory = null!;
        [Resolve] readonly IAPConfigProvider _catalogue = null!;
        /// <summary>
        /// Lazy puts off creating the purchaser until Value is read, which happens only when
        /// isBuying is true.
        /// </summary>
        [Resolve] readonly Lazy<ShopPurchaser> _purchaser = null!;

        public override void Install(Context context)
        {
            context.Register<FinalInventory>().FromNew();
            context.Register<ImmediateInventory>().FromNew();
            context.Register<GrantLedger>().FromNew();
            context.Register<PaidGoods>().FromNew();
            context.RegisterEvent<IAPProductDeliveredEvent>();
            context.Register<IAPAttemptRegistry>().FromNew();
            context.Register<PendingIAPRewardStore>().FromNew();
            context.Register<IAPController>().FromNew().NonLazy();
            RewardsInstaller.AddTo(context);
            context.Register<ConsoleLogger>().FromNew().To<ItemLogger>(FirebaseLogger.Id);
            context.Register<IAPConfigProvider>().FromInstance(static () => ShopCatalogue.Create(""));
            context.Register<PurchaseNotice>().FromNew();
            context.Register<ShopPurchaser>().FromNew();
            // Registers the installer itself as a service, so that its Resolve fields are filled
            // and Initialize is called.
            context.Register<Services>().FromInstance(this).NonLazy();
        }

        public void Initialize()
        {
            // Adds the difference to reach a fixed stock: with 20 fireworks it adds 12 - 20 = -8.
            _inventory.Add<FireworksInventoryItem>(12 - _inventory.Get<FireworksInventoryItem>());
            _inventory.Add<HintInventoryItem>(4 - _inventory.Get<HintInventoryItem>());
            _inventory.Add<MagnetInventoryItem>(2 - _inventory.Get<MagnetInventoryItem>());
            this.SendEvent(new ShopOpenCommand("gallery"));
            // The delay gives the shop time to stand, as its list is looked up only then. Without
            // a list nothing is scrolled.
            Tweens.Call(0.5, () => Scenes.Find<DynamicScroll>()?.ScrollTo(firstRow, animated: false));
            // Comes a tenth of a second after the scroll, so the list already rests at its row.
            // The catalogue needs at least one entry for Configs[0].
            if (isBuying)
                Tweens.Call(0.6, () => _purchaser.Value.Buy(_catalogue.Configs[0]));
        }
    }
}

sealed class ShopFurtherDown : Shop
{
    protected override int FirstRow => 5;
}

sealed class ShopAtTheEnd : Shop
{
    protected override int FirstRow => 9;
}

sealed class ShopAfterAFailure : Shop
{
    protected override bool IsBuying => true;
}
