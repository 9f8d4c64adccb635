using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>An object that no context knows asked for its context.</summary>
public sealed class ServiceNotFoundException(string message) : Exception(message)
{
    public static ServiceNotFoundException Create(Type type) =>
        new($"Service '{type}' can not be found in any of the active contexts.")
        {
            Data = { ["Type"] = type },
        };
}
