using System;
using System.Collections.Generic;
using Tervin.Engine;
using Velk.Board.Levels;
using Velk.Board.Views;

namespace Velk.Boosters;

/// <summary>
/// Up to three rockets in each level show a letter each. A rocket and its letter are spent before it flies, so that whoever
/// leaves meanwhile loses neither.
/// </summary>
public sealed class FireworksController(IFireworksSideEffects effects, FireworksCellPicker picker, RevealedCellRegistry revealed)
{
    public const int MAX_FIREWORKS = 3;

    int _remaining;
    int _fireworkIndex;
    int _shotsInFlight;

    /// <summary>Told once, when the last rocket has landed and the button has left.</summary>
    public Action? OnAllShotsResolved { get; set; }

    /// <summary>How many rockets will fly now.</summary>
    public int Begin(int firedCount, int credits)
    {
        _fireworkIndex = firedCount;
        _remaining = _shotsInFlight = Math.Min(Math.Min(Math.Max(0, MAX_FIREWORKS - firedCount), credits), picker.CountSafeCandidates());
        if (_remaining == 0 && firedCount > 0)
            effects.HideButtonPermanently();
        return _remaining;
    }

    public void LaunchNext()
    {
        if (_remaining <= 0)
            return;
        _remaining--;
        var index = _fireworkIndex++;
        var isFlying = false;
        try
        {
            if (!picker.TryPick(out var cell))
            {
                ConsoleLog.Warning("[Fireworks] No safe candidate for shot — skipping");
                return;
            }
            effects.Spend(cell);
            effects.StartLaunch(index, cell, () => Land(index, cell));
            isFlying = true;
            if (_remaining == 0)
                effects.RetireStand();
        }
        finally
        {
            // The level waits for every rocket, also for one that failed.
            if (!isFlying)
                Resolve();
        }
    }

    public void Restore(IReadOnlyList<CellPos> cells)
    {
        for (var i = 0; i < cells.Count; i++)
        {
            // On the capsule of a found word there is no dot, but the letter stays known.
            if (!picker.IsCellOfFoundWord(cells[i]))
                effects.ReplayRevealNoAnim(cells[i], i);
            revealed.Mark(cells[i], -1);
        }
    }

    void Land(int index, CellPos cell)
    {
        try
        {
            effects.ApplyImpact(index, cell);
        }
        finally
        {
            Resolve();
        }
    }

    void Resolve()
    {
        if (--_shotsInFlight == 0)
            effects.StartButtonExit(() => OnAllShotsResolved?.Invoke());
    }
}
