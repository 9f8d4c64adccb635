/*
 * Ties inventory item types to an icon and a text key and installs the resulting provider into the
 * context, with timed and plain variants sharing both picture and name.
 */
using Tervin.Palvo.Inventory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;
using Tervin.Trellan.Look;
using Tervin.Trellan.Purchases;

namespace Velk.Economy.Catalogue;

/// <summary>How the things in the inventory look and what they are called.</summary>
public sealed class ItemTableInstaller : Installer
{
    public override void Install(Context context) => new InventoryItemConfigProvider(
        Item<CoinInventoryItem>(Icons.Coin, "ItemCoinsText"),
        Item<HintInventoryItem>(Icons.Hint, "ItemHintsText"),
        Item<MagnetInventoryItem>(Icons.Magnet, "ItemMagnetsText"),
        Item<FireworksInventoryItem>(Icons.Fireworks, "ItemFireworksText"),
        Item<TimedFireworksInventoryItem>(Icons.Fireworks, "ItemFireworksText"),
        Item<DoubleTrailProgressItem>(Icons.Trail, "ItemDoubleTrailText"),
        Item<TimedDoubleTrailProgressItem>(Icons.Trail, "ItemDoubleTrailText"),
        Item<EndlessOfferProgressItem>(Icons.Whistle, "ItemWhistlesText"),
        Item<VoyageInventoryItem>(Icons.Xp, "ItemVoyageText")).Install(context);

    /// <summary>
    /// The type argument stands for the item: Item&lt;HintInventoryItem&gt;(Icons.Hint,
    /// "ItemHintsText") gives a config with typeof(HintInventoryItem), the loaded picture and the
    /// text key. The constraint stops types that are no Item at compile time.
    /// </summary>
    static ConsumableItemConfig Item<TItem>(string icon, string name) where TItem : Item => new(typeof(TItem), Icons.Load(icon), name);
}
