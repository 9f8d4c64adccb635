namespace Tervin.Palvo.Inventory;

/// <summary>An inventory that is gone with the program.</summary>
public abstract class TemporaryInventory : Inventory
{
    protected override void PostAddToItem(Item item)
    {
    }

    protected override void PostCreateItem(Item item)
    {
    }
}
