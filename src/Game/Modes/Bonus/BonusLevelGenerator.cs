/*
 * Packs copies of a word into an empty board by a greedy search. BuildCandidates lists each place
 * where the word fits, the seeded generator shuffles the list, and Packing then takes the
 * candidate with the most shared cells, again and again, until the target is reached or nothing
 * fits. GenerateBoard passes the same generator on to BonusBoardFiller for the remaining cells, so
 * the board hangs on the order of the draws as well as on the seed. Too few copies end in an
 * exception.
 */
using System;
using System.Collections.Generic;
using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Modes.Bonus;

/// <summary>Grows a bonus board, many copies of one word, from the seed that its file holds.</summary>
public static class BonusLevelGenerator
{
    /// <summary>How many more copies may lie on one diagonal than on the other.</summary>
    const int SlopeMargin = 2;

    const int MaxConsecutive = 2;

    /// <summary>
    /// Cells holds the flat index of each letter, row times columns plus column, in the order of
    /// the word.
    /// </summary>
    readonly record struct Candidate(int R, int C, WordDirection Dir, BonusAxis Ax, int[] Cells);

    public static BonusBoard GenerateBoard(string word, int seed, int target, int rows, int cols, DictionaryService? dictionary)
    {
        var rng = new BonusPcgAdapter(seed);
        var (letters, placed) = PackNCopies(word, target, rows, cols, rng);
        RequireComplete(placed.Count, target, word, seed, rows, cols);

        var grid = new char[cols, rows];
        for (var r = 0; r < rows; r++)
        {
            for (var c = 0; c < cols; c++)
                grid[c, r] = letters[r * cols + c];
        }
        BonusBoardFiller.Fill(grid, word, [.. placed], rng, dictionary, MaxConsecutive);
        return new(cols, rows, grid, Placements(word, placed));
    }

    /// <summary>The copies alone, without the letters around them.</summary>
    public static LevelData Generate(
        string word, int seed, int target, int rows, int cols,
        int levelId, int sectionId, int setId, string categoryName, int categoryType)
    {
        // A fresh generator with the same seed repeats the packing of GenerateBoard, so the copies
        // lie in the same places.
        var (_, placed) = PackNCopies(word, target, rows, cols, new(seed));
        RequireComplete(placed.Count, target, word, seed, rows, cols);
        return new(sectionId, setId, levelId, cols, rows, categoryName, categoryType, Placements(word, placed));
    }

    static void RequireComplete(int placed, int target, string word, int seed, int rows, int cols)
    {
        // The greedy packing takes no copy back, so the seed decides whether it gets there; a
        // short board is refused rather than handed out with fewer words.
        if (placed == target)
            return;
        throw new InvalidOperationException(
            $"BonusLevelGenerator: placed {placed}/{target} copies of '{word}' (seed {seed}, {rows}x{cols}). "
            + "Seed is not valid for this size.");
    }

    static WordPlacement[] Placements(string word, List<(int R, int C, WordDirection Dir)> placed) =>
        [.. placed.ConvertAll(copy => new WordPlacement(word, copy.C, copy.R, copy.Dir, isBestWord: false))];

    static List<Candidate> BuildCandidates(int length, int rows, int cols)
    {
        var candidates = new List<Candidate>();
        // The nesting of the loops and the order of Dirs fix the list before the shuffle; another
        // order would turn the same seed into another board.
        foreach (var (dir, dr, dc, ax) in BonusGeometry.Dirs)
        {
            for (var r = 0; r < rows; r++)
            {
                for (var c = 0; c < cols; c++)
                {
                    var (endRow, endColumn) = (r + (length - 1) * dr, c + (length - 1) * dc);
                    if (endRow < 0 || endRow >= rows || endColumn < 0 || endColumn >= cols)
                        continue;
                    var cells = new int[length];
                    // One step adds cols * dr + dc: with 6 columns, a copy going SE from row 1,
                    // column 2 covers cells 8, 15, 22 and so on.
                    for (var k = 0; k < length; k++)
                        cells[k] = r * cols + c + k * (cols * dr + dc);
                    candidates.Add(new(r, c, dir, ax, cells));
                }
            }
        }
        return candidates;
    }

    static (char[] Letters, List<(int R, int C, WordDirection Dir)> Placed) PackNCopies(
        string word, int target, int rows, int cols, BonusPcgAdapter rng)
    {
        var candidates = BuildCandidates(word.Length, rows, cols);
        rng.Shuffle(candidates);
        var packing = new Packing(word, rows * cols);
        var placed = new List<(int, int, WordDirection)>();
        while (placed.Count < target && packing.FindBest(candidates) is { } best)
        {
            packing.Place(best);
            placed.Add((best.R, best.C, best.Dir));
        }
        return (packing.Letters, placed);
    }

    sealed class Packing(string word, int cells)
    {
        readonly bool[] _starts = new bool[cells];
        /// <summary>
        /// One bit for each axis on which a copy already runs through the cell.
        /// </summary>
        readonly int[] _axes = new int[cells];
        int _d1;
        int _d2;

        public char[] Letters { get; } = new char[cells];

        /// <summary>The first candidate that shares the most cells with what stands already.</summary>
        public Candidate? FindBest(List<Candidate> candidates)
        {
            Candidate? best = null;
            // Starting at -1 lets a candidate without shared cells win, as the first copy must; on
            // a tie the earlier one in the shuffled list stays.
            var mostShared = -1;
            foreach (var candidate in candidates)
            {
                if (!KeepsBalance(candidate.Ax) || CountShared(candidate) is not { } shared || shared <= mostShared)
                    continue;
                best = candidate;
                mostShared = shared;
            }
            return best;
        }

        public void Place(in Candidate candidate)
        {
            for (var k = 0; k < word.Length; k++)
            {
                Letters[candidate.Cells[k]] = word[k];
                _axes[candidate.Cells[k]] |= 1 << (int)candidate.Ax;
            }
            _starts[candidate.Cells[0]] = true;
            _d1 += candidate.Ax == BonusAxis.D1 ? 1 : 0;
            _d2 += candidate.Ax == BonusAxis.D2 ? 1 : 0;
        }

        /// <summary>
        /// Counts the copy as if it were placed: with 2 on D1 and none on D2, another D1 would make
        /// the difference 3 and is refused, while a D2 brings it down to 1. H and V are free.
        /// </summary>
        bool KeepsBalance(BonusAxis axis) => axis switch
        {
            BonusAxis.D1 => Math.Abs(_d1 + 1 - _d2) <= SlopeMargin,
            BonusAxis.D2 => Math.Abs(_d1 - (_d2 + 1)) <= SlopeMargin,
            _ => true,
        };

        // Copies may cross, but never along the same line, at a first letter, or at two neighbouring letters.
        int? CountShared(in Candidate candidate)
        {
            // Null refuses the candidate; 0 is a fit that crosses nothing. The first cell of a
            // copy must be empty, and _starts below keeps later copies off it.
            if (Letters[candidate.Cells[0]] != 0)
                return null;
            var shared = 0;
            var previousShared = false;
            for (var k = 0; k < word.Length; k++)
            {
                var cell = candidate.Cells[k];
                var isShared = Letters[cell] != 0;
                if (_starts[cell] || (_axes[cell] & (1 << (int)candidate.Ax)) != 0)
                    return null;
                if (isShared && (previousShared || Letters[cell] != word[k]))
                    return null;
                shared += isShared ? 1 : 0;
                previousShared = isShared;
            }
            return shared;
        }
    }
}
