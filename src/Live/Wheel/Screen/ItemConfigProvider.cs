/*
 * Fills a lookup from item type to icon and amount flag in its constructor, where the icons are
 * loaded as well.
 */
using Tervin.Engine;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;

namespace Velk.FortuneWheel;

/// <summary>How an item looks on its slice.</summary>
public sealed record ItemConfig(IPictureSource? Icon, bool AmountShown);

/// <summary>What can lie on a slice, and how it looks there.</summary>
public sealed class ItemConfigProvider : ProviderAsset<ItemType, ItemConfig>
{
    public ItemConfigProvider()
    {
        Add(ItemType.Coin, Icons.Coin, amountShown: true);
        Add(ItemType.Hint, Icons.Hint, amountShown: true);
        Add(ItemType.Magnet, Icons.Magnet, amountShown: true);
        Add(ItemType.Firework, Icons.Fireworks, amountShown: true);
        // From here on amountShown keeps its default of false, so these items are marked to show
        // no amount.
        Add(ItemType.Lightning, Icons.Lightning);
        Add(ItemType.GiftBox, Icons.GiftBox);
        Add(ItemType.GoldenWheel, Icons.WheelGolden);
        Add(ItemType.ProSubOffer, Icons.Club);
    }

    /// <summary>
    /// The Icon of an ItemConfig may be null, so whoever reads an entry must allow for a missing
    /// picture.
    /// </summary>
    void Add(ItemType type, string icon, bool amountShown = false) => this[type] = new(Icons.Load(icon), amountShown);
}
