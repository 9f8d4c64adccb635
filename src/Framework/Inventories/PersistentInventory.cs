using System.Globalization;
using Tervin.Engine;

namespace Tervin.Palvo.Inventory;

/// <summary>An inventory that is kept in the preferences.</summary>
public abstract class PersistentInventory : Inventory
{
    /// <summary>Tells the stored amounts of this inventory from those of others.</summary>
    protected abstract string KeyPrefix { get; }

    protected override void PostAddToItem(Item item) =>
        Preferences.Set(item.finalKey!, item.amount.ToString("D10", CultureInfo.InvariantCulture));

    protected override void PostCreateItem(Item item)
    {
        item.finalKey = $"{KeyPrefix}.{item.key}";
        item.amount = int.Parse(Preferences.GetText(item.finalKey, "0"), CultureInfo.InvariantCulture);
    }
}
