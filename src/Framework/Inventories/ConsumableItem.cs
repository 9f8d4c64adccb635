namespace Tervin.Palvo.Inventory;

/// <summary>Something that is counted and used up.</summary>
public abstract class ConsumableItem : Item;
