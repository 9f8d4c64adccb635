using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A type was bound as a service that needs another kind of registration.</summary>
public sealed class ServiceTypeException(string message) : Exception(message)
{
    public static ServiceTypeException Create(ServiceType key) =>
        new($"Service type '{key}' cannot be registered with Register method, use other suitable methods.")
        {
            Data = { ["Type"] = key },
        };
}
