using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A payload type was registered twice on one bus.</summary>
public sealed class BusAlreadyRegisteredException(string message) : Exception(message)
{
    public static BusAlreadyRegisteredException Create(Type type) =>
        new($"Bus '{type}' is already registered.")
        {
            Data = { ["Type"] = type },
        };
}
