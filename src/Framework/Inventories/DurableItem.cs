using System;

namespace Tervin.Palvo.Inventory;

/// <summary>Something that is held for a time: adding to it adds minutes.</summary>
public abstract class DurableItem : Item
{
    /// <summary>The end in universal time, so that it does not move when the clocks change.</summary>
    public DateTime expirationDate { get; internal set; }
}
