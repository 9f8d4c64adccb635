using System;
using Tervin.Engine;
using Tervin.Palvo.Pool;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The binding of a pool of scene objects.</summary>
public sealed class ObjectPoolInitializer<TItem, TPool> : PoolInitializer<ObjectPoolInitializer<TItem, TPool>, TPool>
    where TItem : class
    where TPool : BaseObjectPool<TItem>, new()
{
    readonly Func<Template> _prefabGetter;
    Transform? _parentTransform;

    internal ObjectPoolInitializer(Func<Template> prefabGetter) => _prefabGetter = prefabGetter;

    /// <summary>Where resting items wait; below the context when nothing is said.</summary>
    public ObjectPoolInitializer<TItem, TPool> WithParent(Transform parent)
    {
        _parentTransform = parent;
        return this;
    }

    internal override object CreateInstance()
    {
        var context = Locator.OwnerContext;
        var pool = new TPool();
        pool.Build(context, MinimumCount, _parentTransform ?? context.Transform, _prefabGetter);
        return pool;
    }
}
