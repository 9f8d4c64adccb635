using Tervin.Palvo.Inventory;

namespace Tervin.Palvo.Example;

/// <summary>What the player owns; the preferences remember it.</summary>
public sealed class Purse : PersistentInventory
{
    protected override string KeyPrefix => "Example";
}
