/*
 * Puts Ask into the static LocalStore.Customer from Initialize until Dismiss. For each question
 * Ask finds a name and a price for the product and leaves the asking, and the call to answered, to
 * TestPurchase.
 */
using System;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Platform.Store;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Purchases;

namespace Tervin.Trellan.StandIns;

/// <summary>Shows the store's questions to the player, with the names from the game's catalogue.</summary>
public sealed class TestStoreCustomer : IInitializable, IDismissible
{
    [Resolve] readonly IAPConfigProvider _catalogue = null!;
    [Resolve(false)] readonly InventoryItemConfigProvider? _items;

    public void Initialize() => LocalStore.Customer = Ask;

    public void Dismiss() => LocalStore.Customer = null;

    void Ask(StoreProduct product, Action<StoreAnswer> answered) =>
        TestPurchase.Open(NameOf(product.Id), IAPPricing.ResolvePriceString(product.Id, product.Price), answered);

    /// <summary>
    /// Tries the product's own name, then that of its only item, then a general text.
    /// </summary>
    string NameOf(string productId)
    {
        var config = _catalogue.Configs.FirstOrDefault(config => config.ProductId == productId);
        if (config is { DisplayName: not "" })
            return Localization.GetText(config.DisplayName);
        // The list pattern matches exactly one item. A bundle of two, a missing item provider or
        // an item without a name falls through to the general text.
        if (config is { ConsumableItems: [var item] } && _items?.GetDisplayName(item.ItemType) is { Length: > 0 } name)
            return $"{Localization.GetText(name)} × {AmountText.Format(item.Amount)}";
        return Localization.GetText("TestPurchaseOfferText");
    }
}
