namespace Tervin.Palvo.Inventory;

/// <summary>A kind of thing that an inventory counts: its class is the kind, its object the amount in one inventory.</summary>
public abstract class Item
{
    /// <summary>The kind's name in stored data.</summary>
    public abstract string key { get; }

    public virtual int maxAmount => int.MaxValue;

    public virtual int minAmount => 0;

    public virtual int defaultAmount => 0;

    public int amount { get; internal set; }

    /// <summary>The full key in the preferences; none for an amount that is not stored.</summary>
    internal string? finalKey { get; set; }
}
