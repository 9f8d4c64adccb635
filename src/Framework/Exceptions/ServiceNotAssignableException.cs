using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A service was exposed as something that it is not.</summary>
public sealed class ServiceNotAssignableException(string message) : Exception(message)
{
    public static ServiceNotAssignableException Create(ServiceType registerKey, ServiceType serviceKey) =>
        new($"Register type '{registerKey}' must be assignable from service type '{serviceKey}'.")
        {
            Data = { ["RegisterType"] = registerKey, ["ServiceType"] = serviceKey },
        };
}
