using Tervin.Palvo.Inventory;

namespace Tervin.Trellan.Items;

/// <summary>What every thing that is held for a time has in common; its amount is minutes.</summary>
public abstract class TimedGameItem : DurableItem, ILoggable
{
    public sealed override string key => itemId;

    public string itemId => InventoryDefinitions.GetIDForType(GetType());
}
