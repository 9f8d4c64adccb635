/*
 * Puts the state of the shop and a few of its actions on the testers' admin panel. The values are
 * read anew from the catalogue, the inventory and the user data at each access, and nothing is
 * kept here. Opening goes through the same event as in the game, and buying through the same
 * ShopPurchaser, so its connection check, popups and rewards apply here too.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.GameData;
using Tervin.Trellan.Items;
using Tervin.Trellan.Purchases;

namespace Velk.Economy.Shop;

/// <summary>Lets testers open the shop and buy from anywhere.</summary>
public sealed class ShopAdmin
{
    const string ROOT = "Shop/";

    [Resolve] readonly IAPConfigProvider _catalogue = null!;
    [Resolve] readonly ShopPurchaser _purchaser = null!;
    [Resolve] readonly FinalInventory _inventory = null!;

    [AdminValue(ROOT + "Product Count")]
    public int ProductCount => _catalogue.Configs.Count;

    [AdminValue(ROOT + "Has NoAds")]
    public bool HasNoAds => UserData.HasNoAds();

    [AdminValue(ROOT + "Inventory")]
    public string Inventory =>
        $"C={_inventory.Get<CoinInventoryItem>()} H={_inventory.Get<HintInventoryItem>()} "
        + $"M={_inventory.Get<MagnetInventoryItem>()} F={_inventory.Get<FireworksInventoryItem>()}";

    /// <summary>
    /// The source "admin" ends up in the shop's open parameters, which sets testers' visits apart
    /// in the reports.
    /// </summary>
    [AdminMethod(ROOT + "Open")]
    public void Open() => this.SendEvent(new ShopOpenCommand("admin"));

    [AdminMethod(ROOT + "Log Products")]
    public void LogProducts()
    {
        foreach (var product in _catalogue.Configs)
            ConsoleLog.Write($"[ShopAdmin] {product.ProductId} ({product.Type})");
    }

    [AdminMethod(ROOT + "Buy First Coin Pack")]
    public void BuyCoins() => BuyFirst(IAPType.SingleCurrency);

    [AdminMethod(ROOT + "Buy First Bundle")]
    public void BuyBundle() => BuyFirst(IAPType.Bundle);

    [AdminMethod(ROOT + "Buy NoAds")]
    public void BuyNoAds() => BuyFirst(IAPType.NoAds);

    /// <summary>
    /// A type without a product in the catalogue only leaves a warning in the log, and no purchase
    /// is begun.
    /// </summary>
    void BuyFirst(IAPType type)
    {
        if (_catalogue.GetByType(type) is { } product)
            _purchaser.Buy(product);
        else
            ConsoleLog.Warning($"[ShopAdmin] No IAP config of type {type}");
    }
}
