using System;
using System.Collections.Generic;

namespace Tervin.Palvo.ServiceLocator;

public partial class Context
{
    ServiceLocator Locator =>
        _serviceLocator ?? throw new InvalidOperationException($"The context \"{Object.Name}\" is not registered yet.");

    /// <summary>Begins the binding of a service; say next how it is made.</summary>
    public IncompleteServiceInitializer<TService> Register<TService>(string? id = null) =>
        Register<IncompleteServiceInitializer<TService>, TService>(id, new());

    /// <summary>Begins the binding of a sub-context; say next how it is made.</summary>
    public IncompleteContextInitializer RegisterContext()
    {
        var initializer = new IncompleteContextInitializer(_contextInitializers);
        _contextInitializers.Add(initializer);
        return initializer;
    }

    TInitializer Register<TInitializer, TService>(string? id, TInitializer initializer) where TInitializer : ServiceInitializer =>
        Locator.Register(new ServiceType(typeof(TService), id), initializer);

    /// <summary>Creates every service and names them all: for a test of a program's composition.</summary>
    internal IReadOnlyList<object> CreateAllServices()
    {
        Locator.CreateAll();
        return Locator.GetServiceInstances();
    }

    internal object? Resolve(ServiceType key, Type resolverType, bool throwIfNotFound)
    {
        for (var context = this; context != null; context = context._parentContext)
        {
            if (context.Locator.TryGetService(key, out var service))
                return service;
        }
        return throwIfNotFound ? throw ServiceResolutionException.Create(key, resolverType, objectName) : null;
    }

    internal TService? Resolve<TService>(Type resolverType, string? id, bool throwIfNotFound) =>
        (TService?)(Resolve(new ServiceType(typeof(TService), id), resolverType, throwIfNotFound) ?? default(TService));
}
