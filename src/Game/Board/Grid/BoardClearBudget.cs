/*
 * Counts the filler cells that may still be taken. Initialize must run first: it starts from the
 * level's filler cells less the magnet states already in the session, and TryConsume then lowers
 * the count.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Session;

namespace Velk.Board.Grid;

public sealed class BoardClearBudget : IBoardClearBudget, IInitializable
{
    [Resolve] readonly LevelSessionTracker _session = null!;

    public event Action? Changed;

    public event Action? Exhausted;

    public int InitialCount { get; private set; }

    public int RemainingCount { get; private set; }

    public void Initialize()
    {
        InitialCount = _session.Level.FillerCellCount;
        RemainingCount = Math.Max(InitialCount - _session.MagnetStates.Count, 0);
    }

    public bool HasCapacityFor(int amount) => amount > 0 && RemainingCount >= amount;

    public bool TryConsume(int amount)
    {
        // Zero succeeds without an event; with 3 left, a request for 4 fails and takes nothing.
        if (amount == 0)
            return true;
        if (!HasCapacityFor(amount))
            return false;
        RemainingCount -= amount;
        Changed?.Invoke();
        if (RemainingCount == 0)
            Exhausted?.Invoke();
        return true;
    }
}
