using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A timer was started while another of its type runs.</summary>
public sealed class TimerAlreadyStartedException(string message) : Exception(message)
{
    public static TimerAlreadyStartedException Create(Type type) =>
        new($"Timer '{type}' is already started.")
        {
            Data = { ["Type"] = type },
        };
}
