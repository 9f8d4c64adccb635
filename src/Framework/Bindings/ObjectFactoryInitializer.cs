/*
 * Creates the factory when the service is needed and builds it with the owner context and the
 * prefab getter, which is passed on uncalled, so no template is resolved here.
 */
using System;
using Tervin.Engine;
using Tervin.Palvo.Factory;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The binding of a factory of scene objects.</summary>
public sealed class ObjectFactoryInitializer<TItem, TFactory> : ServiceInitializer<ObjectFactoryInitializer<TItem, TFactory>, TFactory>
    where TItem : class
    where TFactory : BaseObjectFactory<TItem>, new()
{
    readonly Func<Template> _prefabGetter;

    internal ObjectFactoryInitializer(Func<Template> prefabGetter) => _prefabGetter = prefabGetter;

    internal override object CreateInstance()
    {
        var factory = new TFactory();
        factory.Build(Locator.OwnerContext, _prefabGetter);
        return factory;
    }
}
