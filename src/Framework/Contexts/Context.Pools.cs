using System;
using Tervin.Engine;
using Tervin.Palvo.Factory;
using Tervin.Palvo.Pool;

namespace Tervin.Palvo.ServiceLocator;

public partial class Context
{
    /// <summary>Binds a pool of plain objects.</summary>
    public ClassPoolInitializer<TItem, object?, TPool> RegisterPool<TItem, TPool>(string? id = null)
        where TItem : class where TPool : ClassPool<TItem>, new() =>
        Register<ClassPoolInitializer<TItem, object?, TPool>, TPool>(id, new(null));

    /// <summary>Binds a pool of plain objects that need something to be made; those made ahead get the default.</summary>
    public ClassPoolInitializer<TItem, TModel, TPool> RegisterPool<TItem, TModel, TPool>(TModel defaultModel, string? id = null)
        where TItem : class where TPool : ClassPool<TItem, TModel>, new() =>
        Register<ClassPoolInitializer<TItem, TModel, TPool>, TPool>(id, new(defaultModel));

    /// <summary>Binds a pool of components on copies of a template.</summary>
    public ObjectPoolInitializer<TItem, TPool> RegisterPool<TItem, TPool>(Template<TItem> prefab, string? id = null)
        where TItem : Component, new() where TPool : ObjectPool<TItem>, new() => RegisterPool<TItem, TPool>(() => prefab, id);

    public ObjectPoolInitializer<TItem, TPool> RegisterPool<TItem, TPool>(Func<Template<TItem>> prefabGetter, string? id = null)
        where TItem : Component, new() where TPool : ObjectPool<TItem>, new() =>
        Register<ObjectPoolInitializer<TItem, TPool>, TPool>(id, new(prefabGetter));

    /// <summary>Binds a pool that needs no class of its own.</summary>
    public ObjectPoolInitializer<TItem, ObjectPool<TItem>> RegisterPool<TItem>(Template<TItem> prefab, string? id = null)
        where TItem : Component, new() => RegisterPool<TItem, ObjectPool<TItem>>(prefab, id);

    /// <summary>Binds a pool of bare objects, copies of a template.</summary>
    public ObjectPoolInitializer<SceneObject, TPool> RegisterPool<TPool>(Template prefab, string? id = null)
        where TPool : ObjectPool, new() => RegisterPool<TPool>(() => prefab, id);

    public ObjectPoolInitializer<SceneObject, TPool> RegisterPool<TPool>(Func<Template> prefabGetter, string? id = null)
        where TPool : ObjectPool, new() => Register<ObjectPoolInitializer<SceneObject, TPool>, TPool>(id, new(prefabGetter));

    /// <summary>Binds a factory of plain objects.</summary>
    public NoArgFactoryInitializer<TFactory> RegisterFactory<TItem, TFactory>(string? id = null)
        where TItem : class where TFactory : ClassFactory<TItem>, new() => Register<NoArgFactoryInitializer<TFactory>, TFactory>(id, new());

    public NoArgFactoryInitializer<TFactory> RegisterFactory<TItem, TModel, TFactory>(string? id = null)
        where TItem : class where TFactory : ClassFactory<TItem, TModel>, new() =>
        Register<NoArgFactoryInitializer<TFactory>, TFactory>(id, new());

    /// <summary>Binds a factory of components on copies of a template.</summary>
    public ObjectFactoryInitializer<TItem, TFactory> RegisterFactory<TItem, TFactory>(Template<TItem> prefab, string? id = null)
        where TItem : Component, new() where TFactory : ObjectFactory<TItem>, new() => RegisterFactory<TItem, TFactory>(() => prefab, id);

    public ObjectFactoryInitializer<TItem, TFactory> RegisterFactory<TItem, TFactory>(Func<Template<TItem>> prefabGetter, string? id = null)
        where TItem : Component, new() where TFactory : ObjectFactory<TItem>, new() =>
        Register<ObjectFactoryInitializer<TItem, TFactory>, TFactory>(id, new(prefabGetter));

    /// <summary>Binds a factory that needs no class of its own.</summary>
    public ObjectFactoryInitializer<TItem, ObjectFactory<TItem>> RegisterFactory<TItem>(Template<TItem> prefab, string? id = null)
        where TItem : Component, new() => RegisterFactory<TItem, ObjectFactory<TItem>>(prefab, id);

    /// <summary>Binds a factory of bare objects, copies of a template.</summary>
    public ObjectFactoryInitializer<SceneObject, TFactory> RegisterFactory<TFactory>(Template prefab, string? id = null)
        where TFactory : ObjectFactory, new() => RegisterFactory<TFactory>(() => prefab, id);

    public ObjectFactoryInitializer<SceneObject, TFactory> RegisterFactory<TFactory>(Func<Template> prefabGetter, string? id = null)
        where TFactory : ObjectFactory, new() => Register<ObjectFactoryInitializer<SceneObject, TFactory>, TFactory>(id, new(prefabGetter));

    /// <summary>Binds a factory of sub-contexts.</summary>
    public ContextFactoryInitializer<TFactory> RegisterFactory<TFactory>(Template<Context> prefab, string? id = null)
        where TFactory : ContextFactory, new() => RegisterFactory<TFactory>(() => prefab, id);

    public ContextFactoryInitializer<TFactory> RegisterFactory<TFactory>(Func<Template<Context>> prefabGetter, string? id = null)
        where TFactory : ContextFactory, new() => Register<ContextFactoryInitializer<TFactory>, TFactory>(id, new(prefabGetter));
}
