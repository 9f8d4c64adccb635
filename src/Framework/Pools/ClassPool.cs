namespace Tervin.Palvo.Pool;

/// <summary>A pool of plain objects that need something to be made or used again.</summary>
public abstract class ClassPool<TItem, TModel> : Collector<TItem, TModel> where TItem : class
{
    public TItem Spawn(TModel model) => Take(model);
}

/// <summary>A pool of plain objects.</summary>
public abstract class ClassPool<TItem> : Collector<TItem, object?> where TItem : class
{
    public TItem Spawn() => Take(null);

    protected abstract TItem CreateInstance();

    protected abstract void ResetInstance(TItem item);

    protected sealed override TItem CreateInstance(object? model) => CreateInstance();

    protected sealed override void ResetInstance(TItem item, object? model) => ResetInstance(item);
}
