using System;
using Tervin.Engine;
using Tervin.Palvo.Pool;
using Tervin.Palvo.ServiceLocator;

namespace Tervin.Palvo.Factory;

/// <summary>Makes scene objects from a template.</summary>
public abstract class BaseObjectFactory<TItem> : Factory where TItem : class
{
    TemplateSource _templates;

    private protected BaseObjectFactory()
    {
    }

    /// <summary>A new item below the parent, or at the top of the scene.</summary>
    public virtual TItem Spawn(Transform? parent = null) => Fulfill(Create(parent));

    internal void Build(Context ownerContext, Func<Template> prefabGetter)
    {
        OwnerContext = ownerContext;
        _templates = new TemplateSource(prefabGetter);
    }

    private protected TItem Create(Transform? parent) => FromRoot(_templates.Instantiate(parent));

    private protected abstract TItem FromRoot(Component root);
}
