using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>Two sub-contexts expose the same service to one parent.</summary>
public sealed class ServiceAlreadyAdoptedException(string message) : Exception(message)
{
    public static ServiceAlreadyAdoptedException Create(ServiceType key) =>
        new($"Service '{key}' is already adopted.")
        {
            Data = { ["Type"] = key },
        };
}
