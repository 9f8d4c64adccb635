using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>No context up to the root has registered the stream type.</summary>
public sealed class StreamResolutionException(string message) : Exception(message)
{
    public static StreamResolutionException Create(Type streamType, Type resolverType, string contextName) =>
        new($"Stream '{streamType}' can not be resolved by service '{resolverType}' located in context '{contextName}'.")
        {
            Data = { ["StreamType"] = streamType, ["ResolverType"] = resolverType, ["ContextName"] = contextName },
        };
}
