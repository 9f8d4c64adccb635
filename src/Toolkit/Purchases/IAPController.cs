/*
 * Builds the store's product list from the catalogue and grants the goods of each successful
 * purchase. Initialize registers the products with Purchaser, then lets PaidGoods repeat payments
 * that the current ledger lacks; both routes arrive in End, which goes on to HandOver and Deliver.
 * New payments pass through PaidGoods.Give, while restored ones go around it. Pro subscriptions
 * only call UserData.SetPro and take no part in this path.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;

namespace Tervin.Trellan.Purchases;

/// <summary>Offers the catalogue in the store, and hands over what was bought.</summary>
public sealed class IAPController : IInitializable
{
    [Resolve] readonly ImmediateInventory _inventory = null!;
    [Resolve] readonly PersistentDataManager _data = null!;
    [Resolve] readonly IAPConfigProvider _catalogue = null!;
    [Resolve] readonly IAPAttemptRegistry _attempts = null!;
    [Resolve] readonly PendingIAPRewardStore _unseen = null!;
    [Resolve] readonly PaidGoods _paid = null!;

    public void Initialize()
    {
        var products = new List<TervinProduct>();
        foreach (var config in _catalogue.Configs)
            products.Add(CreateProduct(config));
        Purchaser.Init(products);
        // Repeated payments reach End as not restored, so their consumables are added again.
        // ToDictionary throws if two configs share a ProductId.
        _paid.GiveLost(_catalogue.Configs.ToDictionary(static config => config.ProductId), End);
    }

    TervinProduct CreateProduct(IAPConfig config)
    {
        if (config.HasPro)
            return new TervinProduct(config.ProductId, ProductType.Subscription, config.DefaultPrice, UserData.SetPro);
        // One lasting part makes the whole product non-consumable, even if it also holds
        // consumables.
        var isLasting = config.HasNoAds || config.NonConsumableItems.Count > 0;
        return new TervinProduct(
            config.ProductId, isLasting ? ProductType.NonConsumable : ProductType.Consumable, config.DefaultPrice, transaction => End(config, transaction));
    }

    void End(IAPConfig config, Transaction transaction)
    {
        // Read before it is forgotten. The mark goes after a failed attempt too, so it cannot hide
        // a later purchase from the queue.
        var wasAttempted = _attempts.WasAttempted(config.ProductId);
        _attempts.Forget(config.ProductId);
        if (transaction.Result != IAPAttemptResult.Succeeded)
            return;
        if (transaction.IsRestored)
        {
            HandOver(config, transaction, wasAttempted);
            return;
        }
        // The config alone settles what is handed over, so there is no load to note and the
        // returned line is empty.
        _paid.Give(transaction, _ =>
        {
            HandOver(config, transaction, wasAttempted);
            return "";
        });
    }

    void HandOver(IAPConfig config, Transaction transaction, bool wasAttempted)
    {
        // The goods are granted before the event goes out, so its listeners find them in place.
        Deliver(config, transaction.IsRestored);
        if (IAPRedeliveryPolicy.ShouldQueue(transaction.IsRestored, wasAttempted, config.ConsumableItems.Count > 0))
            _unseen.Enqueue(config.ProductId);
        this.SendEvent(new IAPProductDeliveredEvent(config.ProductId, transaction.IsRestored));
    }

    void Deliver(IAPConfig config, bool isRestored)
    {
        if (config.HasNoAds)
            UserData.SetNoAds();
        // Consumables would pile up with every restore; the switches below can be set again
        // without harm.
        if (!isRestored)
        {
            foreach (var item in config.ConsumableItems)
                _inventory.Add(item.ItemType, item.Amount, "Purchase");
        }
        foreach (var item in config.NonConsumableItems)
            _data.Set(item.Key, item.Domain, true);
    }
}
