/*
 * Binds a factory that exists as soon as the binding does: Expose adds keys to it, and
 * CreateInstance builds that same object with the owner context and the uncalled prefab getter.
 */
using System;
using Tervin.Engine;
using Tervin.Palvo.Factory;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The binding of a factory of sub-contexts.</summary>
public sealed class ContextFactoryInitializer<TFactory> : ServiceInitializer<ContextFactoryInitializer<TFactory>, TFactory>
    where TFactory : ContextFactory, new()
{
    readonly Func<Template> _prefabGetter;
    /// <summary>
    /// Made here and not in CreateInstance, because Expose writes to its ExposedTypes before that.
    /// </summary>
    readonly TFactory _factory = new();

    internal ContextFactoryInitializer(Func<Template> prefabGetter) => _prefabGetter = prefabGetter;

    /// <summary>Lets the proxies of the sub-contexts show a service.</summary>
    public ContextFactoryInitializer<TFactory> Expose<TService>(string? id = null)
    {
        _factory.ExposedTypes.Add(new ServiceType(typeof(TService), id));
        return this;
    }

    internal override object CreateInstance()
    {
        _factory.Build(Locator.OwnerContext, _prefabGetter);
        return _factory;
    }
}
