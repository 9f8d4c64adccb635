using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A proxy was asked for a service that it does not expose.</summary>
public sealed class ServiceNotExposedException(string message) : Exception(message)
{
    public static ServiceNotExposedException Create(ServiceType key, string contextName) =>
        new($"Service '{key}' can not be found in any of the exposed types in context '{contextName}'.")
        {
            Data = { ["Type"] = key, ["ContextName"] = contextName },
        };
}
