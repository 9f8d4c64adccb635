/*
 * Counts the flights in the air and holds callbacks until the count is back at zero, so each
 * FlightStarted needs exactly one FlightLanded.
 */
using System;
using System.Collections.Generic;

namespace Velk.Board.Flights;

public sealed class WordFlightGate : IWordFlightGate
{
    readonly List<Action> _pending = [];
    int _activeFlights;

    public void WhenIdle(Action? onIdle)
    {
        // With nothing in the air the callback runs at once, inside this call.
        if (_activeFlights > 0 && onIdle != null)
            _pending.Add(onIdle);
        else
            onIdle?.Invoke();
    }

    public void FlightStarted() => _activeFlights++;

    public void FlightLanded()
    {
        _activeFlights--;
        if (_activeFlights > 0)
            return;
        // Whoever is called may wait again.
        var waiting = _pending.ToArray();
        _pending.Clear();
        foreach (var onIdle in waiting)
            onIdle();
    }
}
