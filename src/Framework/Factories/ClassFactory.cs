/*
 * Each Spawn lets the subclass make the object in CreateInstance, then passes it to Fulfill, which
 * has the owner context supply its services.
 */
namespace Tervin.Palvo.Factory;

/// <summary>Makes plain objects from something given.</summary>
public abstract class ClassFactory<TItem, TModel> : Factory where TItem : class
{
    public TItem Spawn(TModel model) => Fulfill(CreateInstance(model));

    /// <summary>
    /// Runs before Fulfill, so the new item's marked fields are not filled yet.
    /// </summary>
    protected abstract TItem CreateInstance(TModel model);
}

/// <summary>Makes plain objects.</summary>
public abstract class ClassFactory<TItem> : Factory where TItem : class
{
    public TItem Spawn() => Fulfill(CreateInstance());

    protected abstract TItem CreateInstance();
}
