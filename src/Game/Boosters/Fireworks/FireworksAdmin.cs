/*
 * Offers test values and actions over the rocket inventory, the level session and the button. The
 * number fired is read from the session's states on each call, so clearing or filling them changes
 * the remaining slots at once.
 */
using System;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Items;
using Velk.Board.Levels;
using Velk.Board.Session;

namespace Velk.Boosters;

/// <summary>Lets testers have rockets without end, and levels that have seen none.</summary>
public sealed class FireworksAdmin
{
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly FireworksViewController _button = null!;

    [AdminValue("Fireworks/Credits")]
    public int Credits
    {
        get => _inventory.Get<FireworksInventoryItem>();
        // The inventory takes a difference, not a total: with 5 owned, setting 0 adds -5.
        set => _inventory.Add<FireworksInventoryItem>(value - Credits, "admin");
    }

    [AdminValue("Fireworks/Fired This Level")]
    public int FiredThisLevel => _session.FireworksStates.Count;

    [AdminValue("Fireworks/Slots Remaining")]
    public int SlotsRemaining => Math.Max(0, FireworksController.MAX_FIREWORKS - FiredThisLevel);

    [AdminValue("Fireworks/Button Visible")]
    public bool ButtonVisible => _button.isOpen;

    [AdminMethod("Fireworks/Add 3 Credits")]
    public void AddCredits() => Credits += 3;

    [AdminMethod("Fireworks/Set Credits = 0")]
    public void ClearCredits() => Credits = 0;

    [AdminMethod("Fireworks/Clear Fired State")]
    public void ClearFired()
    {
        // ToList takes a copy, because removing from a collection while walking through it can
        // break the loop.
        foreach (var state in _session.FireworksStates.ToList())
            _session.RemoveFireworksReveal(new CellPos(state.X, state.Y));
    }

    /// <summary>Counts rockets as fired that hit no letter.</summary>
    [AdminMethod("Fireworks/Max Fired")]
    public void FillFired()
    {
        // Each pass needs a new cell off the board: (-1, -1) with none fired, then (-1, -2). The
        // loop ends because each added state lowers SlotsRemaining.
        while (SlotsRemaining > 0)
            _session.AddFireworksReveal(new CellPos(-1, -1 - FiredThisLevel));
    }
}
