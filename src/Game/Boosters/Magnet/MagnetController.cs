/*
 * Picks random filler cells still on the board, records them as removed and sends their letters
 * off in waves. Reveal does nothing unless cells are left and the budget grants the count. Restore
 * only records saved removals again, without flight, sound or use count.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.Tools;
using Velk.Board.Grid;
using Velk.Board.Levels;

namespace Velk.Boosters;

/// <summary>Takes letters that no word needs, by chance, and lets them fly off ring by ring from the middle.</summary>
public sealed class MagnetController(
    IMagnetSideEffects effects, LevelData level, IBoardClearBudget budget, Predicate<CellPos> isRemoved, PCGRandom dice)
{
    const float FirstDelay = 0.2f;
    const float RingDelay = 0.05f;

    public void Reveal(int count)
    {
        var cells = level.FillerCells.Where(cell => !isRemoved(cell)).ToList();
        if (cells.Count == 0 || !budget.TryConsume(count))
            return;
        Shuffle(cells);
        var taken = cells.Take(count).ToList();
        // All are recorded before any letter flies, so the saved level doesn't depend on the
        // animation finishing.
        taken.ForEach(effects.RecordRemoval);
        effects.IncrementMagnetUseCount();
        var last = 0f;
        foreach (var cell in taken)
        {
            var delay = DelayOf(cell);
            last = Math.Max(last, delay);
            effects.SpawnFlyingLetter(cell, delay);
        }
        // Must come before the illustration, which calls the unlock at once when there is nothing
        // to show.
        effects.LockPowerUps();
        effects.PlayMagnetIllustration(last + FlyingLetterView.Duration, effects.UnlockPowerUps);
    }

    public void Restore(IEnumerable<CellPos> cells)
    {
        // Copied first, because the bridge passes a lazy query over the session's removals while
        // RecordRemoval writes to that same session.
        foreach (var cell in cells.ToList())
            effects.RecordRemoval(cell);
    }

    /// <summary>
    /// Rounds the distance from the middle to whole rings. On a 5 by 5 board the middle is (2, 2):
    /// that cell waits 0.2 s, while corner (4, 4) is 2.83 away, so ring 3, and waits 0.35 s.
    /// </summary>
    float DelayOf(CellPos cell)
    {
        var (x, y) = (cell.X - (level.Width - 1) / 2f, cell.Y - (level.Height - 1) / 2f);
        return MathF.Round(MathF.Sqrt(x * x + y * y)) * RingDelay + FirstDelay;
    }

    void Shuffle(List<CellPos> cells)
    {
        // Each pass swaps a random cell of the first k into place k - 1, which is then settled.
        // NextInt must never return k itself, or the first pass would reach past the list.
        for (var k = cells.Count; k >= 2; k--)
        {
            var j = dice.NextInt(0, k);
            (cells[j], cells[k - 1]) = (cells[k - 1], cells[j]);
        }
    }
}
