/*
 * Works out the magnet's share of the board's letters and whether it can be used now.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Grid;
using Velk.Board.Session;

namespace Velk.Boosters;

/// <summary>How many letters one magnet takes, and whether so many are left.</summary>
public sealed class MagnetReach
{
    const float SmallestShare = 0.01f;

    [Resolve] readonly IBoardClearBudget _budget = null!;
    [Resolve] readonly PowerUpParamsService _params = null!;
    [Resolve] readonly PowerupAvailability _availability = null!;

    /// <summary>
    /// The setting is a fraction despite its name, held between 0.01 and 1, and the result is cut
    /// to a whole number: 0.25 of 50 letters is 12.5, so 12.
    /// </summary>
    public int PerUse => (int)(Math.Clamp(_params.PowerUp.MagnetUnusedLetterPercentage, SmallestShare, 1) * _budget.InitialCount);

    public bool CanAct => _availability.MagnetEnabled && _budget.HasCapacityFor(PerUse);
}
