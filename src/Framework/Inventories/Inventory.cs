using System;
using System.Collections.Generic;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Inventory;

/// <summary>Counts things by their kind, within each kind's bounds, and tells who listens when an amount changes.</summary>
public abstract partial class Inventory
{
    readonly OrderedDictionary<Type, Item> _items = [];
    readonly Dictionary<Type, Action<int, int>> _listeners = [];

    /// <summary>Any amount has changed.</summary>
    public event Action? Changed;

    /// <summary>What has been used so far, first used first.</summary>
    private protected IEnumerable<KeyValuePair<Type, Item>> Items => _items;

    protected virtual ItemLogger? logger => null;

    /// <summary>Adds within the bounds. Whoever listens hears what was asked for and what there is now.</summary>
    protected internal virtual void AddInternal(Type kind, int diff, string? reason)
    {
        if (diff == 0)
            return;
        var item = GetItem(kind);
        Change(item, diff, item.minAmount, item.maxAmount, reason);
    }

    protected virtual void ResetInternal(Type kind, string? reason)
    {
        var item = GetItem(kind);
        AddInternal(kind, Difference(item.defaultAmount, item.amount), reason);
    }

    protected virtual bool HasInternal(Type kind) => GetItem(kind).amount > 0;

    /// <summary>Runs after every change, before anyone hears of it.</summary>
    protected abstract void PostAddToItem(Item item);

    /// <summary>Runs when a kind is first used.</summary>
    protected abstract void PostCreateItem(Item item);

    private protected Item GetItem(Type kind)
    {
        if (_items.TryGetValue(kind, out var item))
            return item;
        item = (Item)Activator.CreateInstance(kind)!;
        PostCreateItem(item);
        _items.Add(kind, item);
        return item;
    }

    void ForceAddInternal(Type kind, int diff, string? reason)
    {
        if (diff != 0)
            Change(GetItem(kind), diff, int.MinValue, int.MaxValue, reason);
    }

    void Change(Item item, int diff, int min, int max, string? reason)
    {
        // A large balance must not run over and come out as nothing.
        item.amount = (int)Math.Clamp((long)item.amount + diff, min, max);
        PostAddToItem(item);
        if (item is ILoggable loggable)
            logger?.Log(loggable.itemId, diff, item.amount, reason);
        _listeners.GetValueOrDefault(item.GetType()).SafeInvoke(diff, item.amount);
        Changed.SafeInvoke();
    }

    TransferInventory TransferInternal(Type kind, int diff)
    {
        var transfer = new TransferInventory(this);
        transfer.AddInternal(kind, diff, reason: null);
        return transfer;
    }

    TransferInventory TransferAllInternal(Type kind)
    {
        var item = GetItem(kind);
        return TransferInternal(kind, Difference(item.amount, item.defaultAmount));
    }

    static int Difference(int a, int b) => (int)Math.Clamp((long)a - b, int.MinValue, int.MaxValue);
}
