/*
 * Fills the empty cells of a bonus board in random order with letters of the board's own word. For
 * each cell Draw looks for a letter that passes all four checks, GiveWay gives up the checks one
 * by one, and Force takes any letter and logs a warning. The grid is changed in place and is the
 * same one the checks were given, so the letters already set bear on the later choices.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Velk.Board.Filling;
using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Modes.Bonus;

/// <summary>Fills what the copies leave empty with letters of the same word, without spelling it once more.</summary>
static class BonusBoardFiller
{
    const int MaxAttempts = 80;

    public static void Fill(
        char[,] grid, string word, HashSet<(int R, int C, WordDirection Dir)> placed,
        BonusPcgAdapter rng, DictionaryService? dictionary, int maxConsecutive)
    {
        var (pool, cumulative) = BuildPool(word);
        var index = new FillerProviderBase.WordIndex([], [], [word]);
        var checks = new BonusLetterChecks(grid, word, placed);
        var empty = new List<(int R, int C)>();
        for (var r = 0; r < grid.GetLength(1); r++)
        {
            for (var c = 0; c < grid.GetLength(0); c++)
            {
                // The grid is indexed by column first, while the tuples hold the row first. A cell
                // of value 0 is empty.
                if (grid[c, r] == 0)
                    empty.Add((r, c));
            }
        }
        rng.Shuffle(empty);
        foreach (var (r, c) in empty)
            grid[c, r] = Draw(r, c) ?? GiveWay(r, c) ?? Force(r, c);

        char? Draw(int r, int c)
        {
            // Draws are weighted and may repeat, so a rare letter that would fit can be missed;
            // GiveWay then tries each distinct letter.
            for (var attempt = 0; attempt < MaxAttempts; attempt++)
            {
                var letter = pool[WeightedIndex(cumulative, rng)];
                if (!checks.WouldCreateWord(r, c, letter) && !IsRestricted(r, c, letter)
                    && !checks.WouldExceedConsecutive(r, c, letter, maxConsecutive) && !checks.WouldNearlyCreateWord(r, c, letter))
                    return letter;
            }
            return null;
        }

        char? GiveWay(int r, int c)
        {
            // Shuffles a copy, since the sums in cumulative match the pool's order and would give
            // wrong weights if the pool itself were mixed. The near-word check goes first, then
            // the limit on runs, then the restricted words; the check against spelling the word
            // again stays in all three rounds.
            var letters = (char[])pool.Clone();
            rng.Shuffle(letters);
            foreach (var letter in letters)
            {
                if (!checks.WouldCreateWord(r, c, letter) && !IsRestricted(r, c, letter)
                    && !checks.WouldExceedConsecutive(r, c, letter, maxConsecutive))
                    return letter;
            }
            rng.Shuffle(letters);
            foreach (var letter in letters)
            {
                if (!checks.WouldCreateWord(r, c, letter) && !IsRestricted(r, c, letter))
                    return letter;
            }
            foreach (var letter in letters)
            {
                if (!checks.WouldCreateWord(r, c, letter))
                    return letter;
            }
            return null;
        }

        char Force(int r, int c)
        {
            // Reached only when each letter of the pool would spell the word once more at this
            // cell.
            ConsoleLog.Warning($"[BonusBoardFiller] forced fill at (r{r},c{c}); a placed-word duplicate is unavoidable");
            return pool[rng.Index(pool.Length)];
        }

        bool IsRestricted(int r, int c, char letter) =>
            FillerProviderBase.WouldCreateRestricted(grid, dictionary, index, c, r, letter);
    }

    /// <summary>The word's letters in the order of their codes, each with how often it and those before it occur.</summary>
    static (char[] Letters, int[] Cumulative) BuildPool(string word)
    {
        var counts = new SortedDictionary<char, int>();
        foreach (var letter in word)
            counts[letter] = counts.GetValueOrDefault(letter) + 1;
        var letters = new char[counts.Count];
        counts.Keys.CopyTo(letters, 0);
        var cumulative = new int[letters.Length];
        var total = 0;
        // For "LEVEL" the letters are E, L, V and the sums 2, 4, 5.
        for (var i = 0; i < letters.Length; i++)
            cumulative[i] = total += counts[letters[i]];
        return (letters, cumulative);
    }

    static int WeightedIndex(int[] cumulative, BonusPcgAdapter rng)
    {
        // The last sum is the word's length, so the word must not be empty. With sums 2, 4, 5 a
        // draw of 0 or 1 gives the first letter, 2 or 3 the second and 4 the third.
        var drawn = rng.Index(cumulative[^1]);
        return Array.FindIndex(cumulative, sum => drawn < sum);
    }
}
