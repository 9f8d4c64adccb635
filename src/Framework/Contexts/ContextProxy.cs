/*
 * Checks a request against the exposed keys before handing it to the context, in the name of the
 * resolver type fixed at construction.
 */
using System;
using System.Collections.Generic;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A window to the services that a sub-context exposes, and to no others.</summary>
public sealed class ContextProxy
{
    readonly Context _context;
    readonly HashSet<ServiceType> _exposedTypes;
    readonly Type _resolverType;

    internal ContextProxy(Context context, HashSet<ServiceType> exposedTypes, Type resolverType)
    {
        _context = context;
        _exposedTypes = exposedTypes;
        _resolverType = resolverType;
    }

    public T? Resolve<T>(bool throwIfNotFound = true) => Resolve<T>(id: null, throwIfNotFound);

    public T? Resolve<T>(string? id, bool throwIfNotFound = true)
    {
        var key = new ServiceType(typeof(T), id);
        // throwIfNotFound has no say here: a key that is not exposed throws even when it is false.
        if (!_exposedTypes.Contains(key))
            throw ServiceNotExposedException.Create(key, _context.objectName);
        return _context.Resolve<T>(_resolverType, id, throwIfNotFound);
    }
}
