/*
 * Reports a failed search with the service, the type that asked and its context, both in the
 * message and under separate keys in Data, so that handlers need not parse text.
 */
using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>No context up to the root has the required service.</summary>
public sealed class ServiceResolutionException(string message) : Exception(message)
{
    public static ServiceResolutionException Create(ServiceType serviceKey, Type resolverType, string contextName) =>
        new($"Service '{serviceKey}' can not be resolved by service '{resolverType}' located in context '{contextName}'.")
        {
            Data = { ["ServiceType"] = serviceKey, ["ResolverType"] = resolverType, ["ContextName"] = contextName },
        };
}
