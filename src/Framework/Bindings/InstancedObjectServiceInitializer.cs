using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A service that exists already, or that a function gives.</summary>
public sealed class InstancedObjectServiceInitializer<TService>
    : ServiceInitializer<InstancedObjectServiceInitializer<TService>, TService>
{
    readonly Func<TService> _instanceGetter;

    internal InstancedObjectServiceInitializer(Func<TService> instanceGetter) => _instanceGetter = instanceGetter;

    internal override object CreateInstance() => Call(_instanceGetter);
}
