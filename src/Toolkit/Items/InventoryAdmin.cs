/*
 * Shows testers four counted amounts of the FinalInventory and lets them enter new ones. Reading
 * goes straight to the inventory, while writing passes through Set. No amount is kept here.
 */
using Tervin.Palvo.Inventory;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Trellan.Items;

/// <summary>Lets testers change what they have.</summary>
public sealed class InventoryAdmin
{
    [Resolve] readonly FinalInventory _inventory = null!;

    [AdminValue("Inventory/Coin")]
    public int Coin
    {
        get => _inventory.Get<CoinInventoryItem>();
        set => Set<CoinInventoryItem>(value);
    }

    [AdminValue("Inventory/Hint")]
    public int Hint
    {
        get => _inventory.Get<HintInventoryItem>();
        set => Set<HintInventoryItem>(value);
    }

    [AdminValue("Inventory/Magnet")]
    public int Magnet
    {
        get => _inventory.Get<MagnetInventoryItem>();
        set => Set<MagnetInventoryItem>(value);
    }

    [AdminValue("Inventory/Fireworks")]
    public int Fireworks
    {
        get => _inventory.Get<FireworksInventoryItem>();
        set => Set<FireworksInventoryItem>(value);
    }

    /// <summary>
    /// Add takes a difference, not a total: with 30 held, a wanted 100 adds 70 and a wanted 10 adds
    /// -20.
    /// </summary>
    void Set<TItem>(int amount) where TItem : Item => _inventory.Add<TItem>(amount - _inventory.Get<TItem>(), "admin");
}
