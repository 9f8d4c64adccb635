using System;
using System.Collections.Generic;
using System.Runtime.CompilerServices;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Pool;

/// <summary>
/// Makes items, keeps those that are given back and hands them out again, the one that rested longest first.
/// An item receives its services once, when it is made.
/// </summary>
public abstract class Collector<TItem, TModel> where TItem : class
{
    /// <summary>What this pool has made. It remembers nobody who is forgotten elsewhere: a lent item may end with its scene.</summary>
    readonly ConditionalWeakTable<TItem, object> _allObjects = [];
    readonly Queue<TItem> _inactiveItems = [];
    Context _ownerContext = null!;
    int _minimumCount;

    /// <summary>Takes an item back; one that this pool has not made is disposed of.</summary>
    public void Despawn(TItem? item)
    {
        if (item == null)
            return;
        if (!Exists(item))
            return;
        if (!_allObjects.TryGetValue(item, out _))
        {
            Dispose(item);
            return;
        }

        _inactiveItems.Enqueue(item);
        Deactivate(item);
        try
        {
            (item as IDespawnable)?.OnDespawn();
        }
        catch (Exception exception)
        {
            SafeListenerExtensions.OnCatch(exception, item, "Despawn");
        }
    }

    /// <summary>Disposes of the resting items, or only of those above the minimum.</summary>
    public void Clear(bool ignoreMinimumCount = true)
    {
        var kept = ignoreMinimumCount ? 0 : _minimumCount;
        while (_inactiveItems.Count > kept)
        {
            var item = _inactiveItems.Dequeue();
            _allObjects.Remove(item);
            Dispose(item);
        }
    }

    internal void Build(Context ownerContext, int minimumCount, TModel defaultModel)
    {
        _ownerContext = ownerContext;
        _minimumCount = minimumCount;
        for (var i = 0; i < minimumCount; i++)
        {
            var item = CreateInstance(defaultModel);
            Deactivate(item);
            _inactiveItems.Enqueue(item);
            _allObjects.Add(item, this);
            ownerContext.FulfillDependencies(item);
        }
    }

    private protected TItem Take(TModel model)
    {
        var item = FindResting();
        if (item != null)
        {
            ResetInstance(item, model);
        }
        else
        {
            item = CreateInstance(model);
            _allObjects.Add(item, this);
            _ownerContext.FulfillDependencies(item);
        }

        try
        {
            (item as ISpawnable)?.OnSpawn();
        }
        catch (Exception exception)
        {
            SafeListenerExtensions.OnCatch(exception, item, "Spawn");
        }
        return item;
    }

    // What rested below something that is gone by now is gone with it.
    TItem? FindResting()
    {
        while (_inactiveItems.TryDequeue(out var item))
        {
            if (Exists(item))
                return item;
        }
        return null;
    }

    protected abstract TItem CreateInstance(TModel model);

    /// <summary>Prepares an item that has been used before.</summary>
    protected abstract void ResetInstance(TItem item, TModel model);

    private protected virtual bool Exists(TItem item) => true;

    private protected virtual void Deactivate(TItem item)
    {
    }

    private protected virtual void Dispose(TItem item)
    {
    }
}
