using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>No context up to the root has registered the event type.</summary>
public sealed class EventResolutionException(string message) : Exception(message)
{
    public static EventResolutionException Create(Type eventType, Type resolverType, string contextName) =>
        new($"Event '{eventType}' can not be resolved by service '{resolverType}' located in context '{contextName}'.")
        {
            Data = { ["EventType"] = eventType, ["ResolverType"] = resolverType, ["ContextName"] = contextName },
        };
}
