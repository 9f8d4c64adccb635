using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A service key is taken in this context already.</summary>
public sealed class ServiceAlreadyRegisteredException(string message) : Exception(message)
{
    public static ServiceAlreadyRegisteredException Create(ServiceType key) =>
        new($"Service '{key}' is already registered.")
        {
            Data = { ["Type"] = key },
        };
}
