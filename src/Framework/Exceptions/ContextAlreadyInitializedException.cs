using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A binding was started after its context had created its services.</summary>
public sealed class ContextAlreadyInitializedException(string message) : Exception(message)
{
    public static ContextAlreadyInitializedException Create(ServiceType key) =>
        new($"Cannot register service '{key}' after context initialization.")
        {
            Data = { ["Type"] = key },
        };
}
