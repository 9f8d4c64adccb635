using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A turn ended on a stream that is not being played.</summary>
public sealed class StreamStateException(string message) : Exception(message)
{
    public static StreamStateException Create(Type type, StreamState state) =>
        new($"Stream '{type}' is in an invalid state '{state}'.")
        {
            Data = { ["Type"] = type, ["State"] = state },
        };
}
