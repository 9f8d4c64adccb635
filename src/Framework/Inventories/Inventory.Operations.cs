/*
 * Turns the public calls of an inventory into calls on its internal methods, which do the
 * counting. A name goes through Find to become a type, a type goes through Check, and a type
 * argument needs neither because its constraint already holds. Overrides of the internal methods
 * therefore see the same kind whichever form was called. Listeners are kept here by kind, as one
 * combined delegate each, and Change in the other half of the class calls them.
 */
using System;
using System.Collections.Generic;

namespace Tervin.Palvo.Inventory;

// Every operation takes the kind as a type argument, as a type or as the type's name.
public abstract partial class Inventory
{
    /// <summary>
    /// The first use of a kind creates its item through GetItem, even when it is only read. In a
    /// DurablePersistentInventory a timed item shows 0 here, because its minutes go into the
    /// expiration date.
    /// </summary>
    public int Get<TItem>() where TItem : Item => GetItem(typeof(TItem)).amount;

    public int Get(Type kind) => GetItem(Check<Item>(kind)).amount;

    public int Get(string kind) => Get(Find(kind));

    /// <summary>
    /// With 98 held and a maximum of 100, adding 5 leaves 100, and listeners hear 5 and 100.
    /// </summary>
    public void Add<TItem>(int diff, string? reason = null) where TItem : Item => AddInternal(typeof(TItem), diff, reason);

    public void Add(Type kind, int diff, string? reason = null) => AddInternal(Check<Item>(kind), diff, reason);

    public void Add(string kind, int diff, string? reason = null) => Add(Find(kind), diff, reason);

    /// <summary>Adds without regard to the bounds.</summary>
    public void ForceAdd<TItem>(int diff, string? reason = null) where TItem : Item => ForceAddInternal(typeof(TItem), diff, reason);

    /// <summary>
    /// Skips AddInternal, so a running timed partner does not make a negative change free.
    /// </summary>
    public void ForceAdd(Type kind, int diff, string? reason = null) => ForceAddInternal(Check<Item>(kind), diff, reason);

    public void ForceAdd(string kind, int diff, string? reason = null) => ForceAdd(Find(kind), diff, reason);

    /// <summary>Goes back to the default amount.</summary>
    public void Reset<TItem>(string? reason = null) where TItem : Item => ResetInternal(typeof(TItem), reason);

    /// <summary>
    /// Works as an addition: 7 with a default of 2 adds -5. At the default the difference is 0 and
    /// nobody is told.
    /// </summary>
    public void Reset(Type kind, string? reason = null) => ResetInternal(Check<Item>(kind), reason);

    public void Reset(string kind, string? reason = null) => Reset(Find(kind), reason);

    public bool Has<TItem>() where TItem : Item => HasInternal(typeof(TItem));

    public bool Has(Type kind) => HasInternal(Check<Item>(kind));

    public bool Has(string kind) => Has(Find(kind));

    /// <summary>Prepares to move an amount; nothing changes before <see cref="TransferInventory.To"/>.</summary>
    public TransferInventory Transfer<TItem>(int diff) where TItem : Item => TransferInternal(typeof(TItem), diff);

    public TransferInventory Transfer(Type kind, int diff) => TransferInternal(Check<Item>(kind), diff);

    public TransferInventory Transfer(string kind, int diff) => Transfer(Find(kind), diff);

    /// <summary>Prepares to move everything above the default amount.</summary>
    public TransferInventory TransferAll<TItem>() where TItem : Item => TransferAllInternal(typeof(TItem));

    public TransferInventory TransferAll(Type kind) => TransferAllInternal(Check<Item>(kind));

    public TransferInventory TransferAll(string kind) => TransferAll(Find(kind));

    /// <summary>Hears the change that was asked for and the new amount.</summary>
    public void AddListener<TItem>(Action<int, int> listener) where TItem : Item => AddListenerInternal(typeof(TItem), listener);

    public void AddListener(Type kind, Action<int, int> listener) => AddListenerInternal(Check<Item>(kind), listener);

    public void AddListener(string kind, Action<int, int> listener) => AddListener(Find(kind), listener);

    public void RemoveListener<TItem>(Action<int, int> listener) where TItem : Item => RemoveListenerInternal(typeof(TItem), listener);

    public void RemoveListener(Type kind, Action<int, int> listener) => RemoveListenerInternal(Check<Item>(kind), listener);

    public void RemoveListener(string kind, Action<int, int> listener) => RemoveListener(Find(kind), listener);

    /// <summary>Prepares to move everything above the default amounts, of all kinds used so far.</summary>
    public TransferInventory TransferAll()
    {
        var transfer = new TransferInventory(this);
        // A kind enters _items at its first use, so an amount that is only stored is not included.
        // An amount of 2 with a default of 5 goes in as -3.
        foreach (var (kind, item) in _items)
            transfer.AddInternal(kind, Difference(item.amount, item.defaultAmount), reason: null);
        return transfer;
    }

    /// <summary>
    /// IsSubclassOf is strict, so the base type itself is refused.
    /// </summary>
    private protected static Type Check<TBase>(Type kind) => kind.IsSubclassOf(typeof(TBase)) ? kind : throw new ArgumentException(
        typeof(TBase) == typeof(DurableItem)
            ? $"{kind.FullName} is not a durable item. Derive it from DurableItem."
            : $"{kind.FullName} is not a inventory item. Derive it from Item.");

    /// <summary>
    /// Type.GetType needs the namespace, and the assembly too for a type outside this one and the
    /// core library. The result may be any type; the callers' Check narrows it.
    /// </summary>
    private protected static Type Find(string kind) =>
        Type.GetType(kind) ?? throw new ArgumentException("Couldn't find specified item type");

    /// <summary>
    /// Delegates do not change in place, so the combined one is stored again. A listener added
    /// twice is called twice.
    /// </summary>
    void AddListenerInternal(Type kind, Action<int, int> listener) => _listeners[kind] = _listeners.GetValueOrDefault(kind) + listener;

    void RemoveListenerInternal(Type kind, Action<int, int> listener)
    {
        // Subtracting the last listener gives null, and the entry goes. Removing one that was
        // never added changes nothing.
        if (_listeners.GetValueOrDefault(kind) - listener is { } left)
            _listeners[kind] = left;
        else
            _listeners.Remove(kind);
    }
}
