using Tervin.Palvo.Inventory;

namespace Tervin.Trellan.Items;

/// <summary>What every counted thing of the game has in common.</summary>
public abstract class GameItem : ConsumableItem, ILoggable
{
    public sealed override string key => itemId;

    public string itemId => InventoryDefinitions.GetIDForType(GetType());
}
