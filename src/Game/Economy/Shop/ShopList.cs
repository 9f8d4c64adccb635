/*
 * Turns the catalogue into scroll items that know how to make and give back their own view.
 * CreateRows lets ShopRowBuilder group the products, then picks a pool, a height and a way to fill
 * the card for each row. Nothing is spawned at that point: the scroll list calls the first
 * callback of an item to get its view and the second to return it to the pool.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Scrolling;
using Velk.Economy.Shop.Cards;

namespace Velk.Economy.Shop;

/// <summary>Turns the catalogue into the rows of the shop's list. A card exists only while its row can be seen.</summary>
public sealed class ShopList
{
    [Resolve] readonly IAPConfigProvider _catalogue = null!;
    [Resolve] readonly InventoryItemConfigProvider _looks = null!;
    [Resolve] readonly ObjectPool<CoinView> _coins = null!;
    [Resolve] readonly ObjectPool<OneThirdItemView> _thirds = null!;
    [Resolve] readonly ObjectPool<OneThirdRowView> _thirdRows = null!;
    [Resolve] readonly ObjectPool<BundleView> _bundles = null!;
    [Resolve] readonly ObjectPool<RemoveAdsView> _removeAds = null!;
    [Resolve] readonly ObjectPool<SubscriptionView> _subscriptions = null!;

    /// <summary>Takes up nothing, but keeps the first and the last card off the edge.</summary>
    static readonly DynamicScrollItem Edge = new(static () => null, static _ => { }, 0);

    /// <param name="hasAds">Whether the player sees ads that can be ended.</param>
    /// <param name="buy">What a price does.</param>
    /// <param name="viewClub">What the club's button does.</param>
    public List<DynamicScrollItem> CreateRows(bool hasAds, Action<IAPConfig> buy, Action viewClub)
    {
        // Four thirds between a coin pack and a bundle give Edge, coin pack, a row of three, a row
        // of one, bundle, Edge: six items.
        List<DynamicScrollItem> rows = [Edge, .. ShopRowBuilder.Build(_catalogue.Configs, IsSoldElsewhere, static product => product.Type == IAPType.OneThirdSingleItem)
            .Select(row => row is OneThirdRow<IAPConfig> group ? Thirds(group.Configs) : Single(((SingleRow<IAPConfig>)row).Config)), Edge];
        return rows;

        // The test goes by the name of the enum member, so renaming a type to or from something
        // with "Offer" changes what the shop sells. A product left out here does not break a
        // group: two thirds with an offer between them still share a row.
        bool IsSoldElsewhere(IAPConfig product) =>
            product.Type.ToString().Contains("Offer", StringComparison.Ordinal) || (!hasAds && product.Type == IAPType.NoAds);

        // The rows are built eagerly, so an unlisted type throws while CreateRows runs and not
        // later during scrolling. A new IAPType needs a case here unless IsSoldElsewhere leaves it
        // out.
        DynamicScrollItem Single(IAPConfig product) => product.Type switch
        {
            IAPType.SingleCurrency or IAPType.SingleItem => Card(_coins, product, CardTemplates.LowRow),
            IAPType.Bundle => Card(_bundles, product, CardTemplates.HighRow),
            IAPType.NoAds => Card(_removeAds, product, CardTemplates.HighRow),
            IAPType.Subscription => Row(_subscriptions, card => card.Configure(product, Localization.GetText("ViewText"), viewClub), CardTemplates.HighRow),
            _ => throw new InvalidOperationException("Unexpected config type in SingleRow: " + product.Type),
        };

        DynamicScrollItem Card<TCard>(ObjectPool<TCard> pool, IAPConfig product, float height) where TCard : ProductCard =>
            Row(pool, card => Fill(card, product), height);

        DynamicScrollItem Thirds(IReadOnlyList<IAPConfig> products)
        {
            // Shared by the two callbacks below: filling the row stores the spawned cards here,
            // and releasing it gives back exactly those.
            List<OneThirdItemView> cards = [];
            return Row(_thirdRows, row =>
            {
                cards = [.. products.Select(product => Fill(_thirds.Spawn(row.Transform), product))];
                row.SetSlots(cards);
            }, CardTemplates.HighRow, () => cards.ForEach(_thirds.Despawn));
        }

        TCard Fill<TCard>(TCard card, IAPConfig product) where TCard : ProductCard
        {
            if (card is BundleView bundle)
                bundle.Looks = _looks;
            // This runs whenever a card comes into view, so the price text is resolved afresh each
            // time, not once for the whole list.
            card.Configure(product, IAPPricing.ResolvePriceString(product), () => buy(product));
            return card;
        }
    }

    static DynamicScrollItem Row<TView>(ObjectPool<TView> pool, Action<TView> fill, float height, Action? release = null) where TView : Component
    {
        // Belongs to this one row and links its two callbacks. They must alternate: a second spawn
        // before the release would lose the first view, and a release before any spawn would have
        // none to give back.
        TView? view = null;
        return new DynamicScrollItem(
            () =>
            {
                view = pool.Spawn();
                fill(view);
                return view.Transform;
            },
            _ =>
            {
                // Goes first, because the small cards were spawned under this row's transform and
                // must be back in their own pool before the row is reused.
                release?.Invoke();
                pool.Despawn(view!);
            },
            height);
    }
}
