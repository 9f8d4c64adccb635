using System;

namespace Velk.Board.Flights;

/// <summary>Lets others wait for the letters of found words that are still in the air.</summary>
public interface IWordFlightGate
{
    /// <summary>Calls back once: now, or when the last letters have landed.</summary>
    void WhenIdle(Action? onIdle);
}
