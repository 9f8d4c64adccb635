/*
 * Builds the list of products with their prices, looks and contents. Create passes one provider
 * the finished entries, made by three local functions: Product sets the common fields, while
 * Single and Bundle extend its result with items. VelkClubService later finds its two products in
 * that provider by their IAPType and not by id.
 */
using Tervin.Palvo.Inventory;
using Tervin.Trellan.Items;
using Tervin.Trellan.Look;
using Tervin.Trellan.Purchases;

namespace Velk.Economy.Catalogue;

/// <summary>Everything that the game sells, in the order of the shop. The kinds with "Offer" in their name are sold elsewhere.</summary>
public static class ShopCatalogue
{
    /// <param name="prefix">How the ids of all products begin in the store.</param>
    public static IAPConfigProvider Create(string prefix)
    {
        // The order of the arguments is the order of the list. The club relies on there being an
        // entry of type Subscription and one of type SubscriptionOffer, so removing either breaks
        // its lookup.
        return new(
            Bundle("daytrip", 4.99f, Icons.Backpack, Vista.Lake, "ShopDayTripText", "ShopGoodStartText", coins: 1200, hints: 8, magnets: 5),
            Single<CoinInventoryItem>("coins1", 1.99f, IAPType.SingleCurrency, Icons.Coin, Vista.Dune, 500),
            Single<CoinInventoryItem>("coins2", 4.99f, IAPType.SingleCurrency, Icons.CoinsPile, Vista.Dune, 1500),
            Single<CoinInventoryItem>("coins3", 9.99f, IAPType.SingleCurrency, Icons.CoinsChest, Vista.Dune, 3500),
            Single<HintInventoryItem>("hints", 1.99f, IAPType.OneThirdSingleItem, Icons.Hint, Vista.Lake, 10),
            Single<MagnetInventoryItem>("magnets", 1.99f, IAPType.OneThirdSingleItem, Icons.Magnet, Vista.Canyon, 5),
            Single<FireworksInventoryItem>("fireworks", 1.99f, IAPType.OneThirdSingleItem, Icons.Fireworks, Vista.Dusk, 10),
            Bundle("grandtour", 14.99f, Icons.Suitcase, Vista.Dune, "ShopGrandTourText", "ShopBestValueText", coins: 6000, hints: 20, magnets: 15),
            Product("noads", 5.99f, IAPType.NoAds, Icons.NoAds, Vista.Canyon) with { HasNoAds = true, DisplayName = "RemoveAdsText" },
            Product("noadsoffer", 2.99f, IAPType.NoAdsOffer, Icons.NoAds, Vista.Canyon) with { HasNoAds = true, DisplayName = "RemoveAdsText" },
            Product("club", 2.99f, IAPType.Subscription, Icons.Club, Vista.Dusk) with { HasPro = true, DisplayName = "VelkClubText" },
            Product("cluboffer", 2.99f, IAPType.SubscriptionOffer, Icons.Club, Vista.Dusk) with { HasPro = true, DisplayName = "VelkClubText" },
            Product("goldenspin", 1.99f, IAPType.FeatureUnlockOffer, Icons.Wheel, Vista.Dune) with { DisplayName = "GoldenSpinText" });

        // Joins prefix and id without a separator, so a prefix must bring its own: "a." and
        // "hints" give "a.hints". Sets neither items nor flags; entries add those using "with".
        IAPConfig Product(string id, float price, IAPType type, string icon, Vista vista) =>
            new() { ProductId = prefix + id, DefaultPrice = price, Type = type, Icon = Icons.Load(icon), Vista = vista };

        // Takes the item by type, so "coins1" holds one entry: 500 of CoinInventoryItem. Sets no
        // DisplayName.
        IAPConfig Single<TItem>(string id, float price, IAPType type, string icon, Vista vista, int amount) where TItem : Item =>
            Product(id, price, type, icon, vista) with { ConsumableItems = [new(typeof(TItem), amount)] };

        // Fixes the type to Bundle and lists coins, hints and magnets in that order, so "daytrip"
        // holds 1200, 8 and 5.
        IAPConfig Bundle(string id, float price, string icon, Vista vista, string name, string badge, int coins, int hints, int magnets) =>
            Product(id, price, IAPType.Bundle, icon, vista) with
            {
                DisplayName = name,
                BadgeText = badge,
                ConsumableItems = [new(typeof(CoinInventoryItem), coins), new(typeof(HintInventoryItem), hints), new(typeof(MagnetInventoryItem), magnets)],
            };
    }
}
