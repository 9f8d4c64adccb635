using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A service was registered without saying how it is made.</summary>
public sealed class IncompleteServiceDefinitionException(string message) : Exception(message)
{
    public static IncompleteServiceDefinitionException Create(ServiceType key) =>
        new($"Initialization method of the service '{key}' is not defined.")
        {
            Data = { ["Type"] = key },
        };
}
