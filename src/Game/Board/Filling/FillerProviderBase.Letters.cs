/*
 * Chooses a letter for one empty cell and writes it into the grid. PlaceLetter tries weighted
 * draws first, then fixed scans over the pool, and at last takes any letter, so that no cell stays
 * empty. Judge and IsBadFiller rate a letter against the grid as it stands, including letters
 * filled in earlier. Only the draws and the forced choice use the shared generator, so the number
 * of draws made here shifts the letters of later cells.
 */
using System;
using Tervin.Engine;
using Tervin.Palvo.Tools;

namespace Velk.Board.Filling;

// How one cell gets its letter: draw until a letter fits, then give way step by step.
public abstract partial class FillerProviderBase
{
    enum Verdict : byte
    {
        /// <summary>
        /// Must stay the zero value, because DrawLetter takes its freshly zeroed span as untested.
        /// </summary>
        Untested,
        Good,
        Near,
        Bad,
    }

    /// <summary>
    /// Letters and CumWeights run in parallel and must not be empty, since PickWeighted reads the
    /// last sum; RareLetters holds the rarest first.
    /// </summary>
    readonly record struct LetterPool(char[] Letters, int[] CumWeights, char[] RareLetters);

    /// <summary>
    /// DrawLetter sets near, but it is used only after the rare letters, so a Good rare letter
    /// beats a Near one that was drawn.
    /// </summary>
    void PlaceLetter(char[,] grid, in WordIndex index, in LetterPool pool, int x, int y, PCGRandom rng) =>
        grid[x, y] = DrawLetter(grid, index, pool, x, y, rng, out var near)
            ?? FirstGoodRareLetter(grid, index, pool, x, y)
            ?? near
            ?? FirstTolerableLetter(grid, index, pool, x, y)
            ?? ForcedLetter(pool, x, y, rng);

    char? DrawLetter(char[,] grid, in WordIndex index, in LetterPool pool, int x, int y, PCGRandom rng, out char? near)
    {
        near = null;
        // A letter's verdict cannot change while one cell is filled, but every draw must still be made.
        Span<Verdict> verdicts = stackalloc Verdict[pool.Letters.Length];
        for (var draw = 0; draw < MaxDraws; draw++)
        {
            var picked = PickWeighted(pool.CumWeights, rng);
            var letter = pool.Letters[picked];
            if (verdicts[picked] == Verdict.Untested)
            {
                verdicts[picked] = Judge(grid, index, x, y, letter);
                if (verdicts[picked] == Verdict.Near)
                    near ??= letter;
            }
            if (verdicts[picked] == Verdict.Good)
                return letter;
        }
        return null;
    }

    Verdict Judge(char[,] grid, in WordIndex index, int x, int y, char letter)
    {
        if (IsBadFiller(grid, index, x, y, letter))
            return Verdict.Bad;
        return WouldNearlyCreateWord(grid, index, x, y, letter) ? Verdict.Near : Verdict.Good;
    }

    char? FirstGoodRareLetter(char[,] grid, in WordIndex index, in LetterPool pool, int x, int y)
    {
        foreach (var letter in pool.RareLetters)
        {
            if (Judge(grid, index, x, y, letter) == Verdict.Good)
                return letter;
        }
        return null;
    }

    /// <summary>
    /// Gives up one rule per stage: near misses are accepted first, then letter runs, then
    /// restricted words. Null means that every letter of the pool would create a word.
    /// </summary>
    char? FirstTolerableLetter(char[,] grid, in WordIndex index, in LetterPool pool, int x, int y)
    {
        foreach (var letter in pool.RareLetters)
        {
            if (!IsBadFiller(grid, index, x, y, letter))
                return letter;
        }
        foreach (var letter in pool.Letters)
        {
            if (!IsBadFiller(grid, index, x, y, letter))
                return letter;
        }
        foreach (var letter in pool.Letters)
        {
            if (!WouldCreateWord(grid, index, x, y, letter) && !WouldCreateRestricted(grid, _dictionary, index, x, y, letter))
                return letter;
        }
        foreach (var letter in pool.Letters)
        {
            if (!WouldCreateWord(grid, index, x, y, letter))
                return letter;
        }
        return null;
    }

    static char ForcedLetter(in LetterPool pool, int x, int y, PCGRandom rng)
    {
        ConsoleLog.Warning($"[FillerProvider] forced fill at ({x},{y}); a placed-word duplicate is unavoidable");
        return pool.Letters[rng.NextInt(0, pool.Letters.Length)];
    }

    // With letters of weight 0 the halving decides which one is hit, so it must not be replaced by a simpler search.
    static int PickWeighted(int[] cumWeights, PCGRandom rng)
    {
        var total = cumWeights[^1];
        if (total <= 0)
            return rng.NextInt(0, cumWeights.Length);
        // Sums 2 and 5 share the draws 0 to 4: 0 and 1 give index 0, while 2, 3 and 4 give index
        // 1.
        var drawn = rng.NextInt(0, total);
        var low = 0;
        var high = cumWeights.Length - 1;
        while (low <= high)
        {
            var middle = low + (high - low) / 2;
            // A sum equal to the draw is where its own range ends, so the draw belongs to the next
            // letter; drawn is below the total, so that letter exists.
            if (cumWeights[middle] == drawn)
                return middle + 1;
            if (cumWeights[middle] < drawn)
                low = middle + 1;
            else
                high = middle - 1;
        }
        return low;
    }

    bool IsBadFiller(char[,] grid, in WordIndex index, int x, int y, char letter) =>
        WouldCreateLetterRun(grid, x, y, letter)
        || WouldCreateWord(grid, index, x, y, letter)
        || WouldCreateRestricted(grid, _dictionary, index, x, y, letter);
}
