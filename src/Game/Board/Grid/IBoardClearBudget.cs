using System;

namespace Velk.Board.Grid;

/// <summary>How many letters the magnet may still take: all that belong to no word.</summary>
public interface IBoardClearBudget
{
    int InitialCount { get; }

    int RemainingCount { get; }

    bool HasCapacityFor(int amount);

    bool TryConsume(int amount);

    event Action? Changed;

    event Action? Exhausted;
}
