using System;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>The clock that timers go by; without one they go by the computer's.</summary>
public interface ITimerProvider
{
    DateTime Now { get; }

    /// <summary>Whether the time comes from a server, so that the player cannot turn it.</summary>
    bool IsServerTime { get; }
}
