/*
 * Creates the pool with its parameterless constructor, then builds it from the owner context, the
 * count given to WithMinimumCount (zero when none was given) and the model stored at binding.
 */
using Tervin.Palvo.Pool;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The binding of a pool of plain objects.</summary>
public sealed class ClassPoolInitializer<TItem, TModel, TPool> : PoolInitializer<ClassPoolInitializer<TItem, TModel, TPool>, TPool>
    where TItem : class
    where TPool : Collector<TItem, TModel>, new()
{
    readonly TModel _defaultModel;

    internal ClassPoolInitializer(TModel defaultModel) => _defaultModel = defaultModel;

    internal override object CreateInstance()
    {
        var pool = new TPool();
        pool.Build(Locator.OwnerContext, MinimumCount, _defaultModel);
        return pool;
    }
}
