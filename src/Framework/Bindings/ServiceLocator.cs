using System;
using System.Collections.Generic;
using System.Linq;
using System.Runtime.ExceptionServices;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The services of one context: first as bindings, then, once asked for, as objects.</summary>
sealed class ServiceLocator(Context ownerContext)
{
    readonly Dictionary<ServiceType, object> _services = [];
    readonly List<object> _serviceInstances = [];
    readonly HashSet<object> _knownInstances = new(ReferenceEqualityComparer.Instance);

    /// <summary>The bindings whose service does not exist yet, by the key they were registered with.</summary>
    readonly OrderedDictionary<ServiceType, ServiceInitializer> _serviceInitializers = [];

    /// <summary>Every key under which such a service will be found, and the key of its binding.</summary>
    readonly Dictionary<ServiceType, ServiceType> _pendingTargets = [];

    readonly Dictionary<ServiceType, ServiceLocator> _adoptedServices = [];
    bool _isInitialized;

    public Context OwnerContext => ownerContext;

    public T Register<T>(ServiceType key, T initializer) where T : ServiceInitializer
    {
        if (_isInitialized)
            throw ContextAlreadyInitializedException.Create(key);
        if (key.Type!.IsSubclassOf(typeof(Context)))
            throw ServiceTypeException.Create(key);
        if (_services.ContainsKey(key))
            throw ServiceAlreadyRegisteredException.Create(key);
        initializer.Locator = this;
        initializer.Key = key;
        _serviceInitializers.Add(key, initializer);
        return initializer;
    }

    /// <summary>Puts a binding that now knows how to make its service in the place of the one that did not.</summary>
    public void Replace(ServiceInitializer initializer) => _serviceInitializers[initializer.Key] = initializer;

    public void Expose(ServiceInitializer initializer, ServiceType target)
    {
        _pendingTargets.Add(target, initializer.Key);
        initializer.RegisterTargets.Add(target);
    }

    /// <summary>All installers have spoken: a service that names no other key is found as what it was registered as.</summary>
    public void ProcessInstalls()
    {
        foreach (var initializer in _serviceInitializers.Values)
        {
            if (initializer.RegisterTargets.Count == 0)
                Expose(initializer, initializer.Key);
        }
    }

    /// <summary>Offers services of a sub-context as if they were of this one.</summary>
    public void AdoptServices(ServiceLocator child, List<ServiceType> exposedServiceTypes)
    {
        foreach (var key in exposedServiceTypes)
        {
            if (_adoptedServices.ContainsKey(key))
                throw ServiceAlreadyAdoptedException.Create(key);
            if (_services.ContainsKey(key) || _pendingTargets.ContainsKey(key))
                throw ServiceAlreadyRegisteredException.Create(key);
            _adoptedServices.Add(key, child);
        }
    }

    /// <summary>Closes the registration and creates the services that do not wait to be asked for.</summary>
    public void Initialize()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        foreach (var key in _serviceInitializers.Keys.ToArray())
        {
            // One of the earlier services may have asked for it already.
            if (_serviceInitializers.TryGetValue(key, out var initializer) && !initializer.IsLazy)
                Create(initializer);
        }
    }

    /// <summary>Creates also those that wait to be asked for.</summary>
    public void CreateAll()
    {
        while (_serviceInitializers.Count > 0)
            Create(_serviceInitializers.GetAt(0).Value);
    }

    public bool TryGetService(ServiceType key, out object? service)
    {
        if (_services.TryGetValue(key, out service))
            return true;
        if (_pendingTargets.TryGetValue(key, out var registered))
        {
            service = Create(_serviceInitializers[registered]);
            return true;
        }
        return _adoptedServices.TryGetValue(key, out var child) && child.TryGetService(key, out service);
    }

    public bool ContainsServiceInstance(object obj) => _knownInstances.Contains(obj);

    public List<object> GetServiceInstances() => [.. _serviceInstances];

    /// <summary>Says farewell to every service, in the order of their creation.</summary>
    public void ResetServices()
    {
        ExceptionDispatchInfo? failure = null;
        // By index: a farewell may ask for a service that was not needed before.
        for (var i = 0; i < _serviceInstances.Count; i++)
        {
            try
            {
                Dismiss(_serviceInstances[i]);
            }
            catch (Exception exception)
            {
                // Only a development build comes here. The others must go too, or they would listen on after their end.
                failure ??= ExceptionDispatchInfo.Capture(exception);
            }
        }
        _serviceInitializers.Clear();
        _pendingTargets.Clear();
        _services.Clear();
        _serviceInstances.Clear();
        _knownInstances.Clear();
        failure?.Throw();
    }

    static void Dismiss(object service)
    {
        try
        {
            (service as IDismissible)?.Dismiss();
        }
        catch (Exception exception)
        {
            SafeListenerExtensions.OnCatch(exception, service, nameof(IDismissible.Dismiss));
        }
    }

    object Create(ServiceInitializer initializer)
    {
        var instance = initializer.CreateInstance();
        foreach (var target in initializer.RegisterTargets)
        {
            _services.Add(target, instance);
            _pendingTargets.Remove(target);
        }
        _serviceInitializers.Remove(initializer.Key);
        if (_knownInstances.Add(instance))
            _serviceInstances.Add(instance);

        // Found before it is filled, so that two services may know each other.
        ownerContext.FulfillDependencies(instance);
        ownerContext.CheckRefresh(instance);
        return instance;
    }
}
