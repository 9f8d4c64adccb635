/*
 * Tells, for one cell and one letter, whether putting it there would spell a restricted word, a
 * further copy of a level word, a copy that lacks just one more letter, or a run of equal letters.
 * BuildWordIndex prepares the level's words first, and the word checks read from that index.
 * WouldCreateRestricted and WouldCreateWord gather the letters through the cell with ReadRun and
 * test only stretches that include it. An empty cell holds 0, and indexed words are upper case, so
 * the grid and the letter must be upper case too for a match.
 */
using System;
using System.Collections.Generic;
using System.Text;
using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Board.Filling;

// What a letter in an empty cell would bring about. The grid itself is never touched.
public abstract partial class FillerProviderBase
{
    /// <summary>
    /// Grids with sides up to this length are read into a stack buffer; larger ones cost an array
    /// for each check.
    /// </summary>
    const int CommonLineLength = 64;

    static readonly WordDirection[] AllDirs8 =
    [
        WordDirection.N, WordDirection.S, WordDirection.E, WordDirection.W,
        WordDirection.NE, WordDirection.NW, WordDirection.SE, WordDirection.SW,
    ];

    /// <summary>
    /// Four axes are enough, as each is walked both ways.
    /// </summary>
    static readonly CellPos[] RunAxes = [new(1, 0), new(0, 1), new(1, 1), new(1, -1)];

    /// <summary>The level's words as the checks look them up.</summary>
    internal readonly record struct WordIndex(
        Dictionary<int, HashSet<string>> WordsByLength, List<PlacedWord> PlacedInstances, List<string> WordsForNearly)
    {
        /// <summary>
        /// Start and direction must match too, so a copy of the word elsewhere is not taken for the
        /// placed one.
        /// </summary>
        public bool IsPlaced(string word, int x, int y, WordDirection direction)
        {
            foreach (var placed in PlacedInstances)
            {
                if (placed.X == x && placed.Y == y && placed.Direction == direction && placed.Word == word)
                    return true;
            }
            return false;
        }
    }

    // A class on purpose: collections of values are compiled only when the first level opens, while the player waits.
    internal sealed record PlacedWord(string Word, int X, int Y, WordDirection Direction);

    /// <summary>Whether the letter makes a word readable that must never appear, unless it is part of a word of the level.</summary>
    internal static bool WouldCreateRestricted(char[,] grid, DictionaryService? dictionary, in WordIndex index, int x, int y, char ch)
    {
        if (dictionary == null || dictionary.RestrictedWordLengths.Count == 0)
            return false;
        var lengths = dictionary.RestrictedWordLengths;
        // A straight run, even a diagonal one, is never longer than the longer side, so the buffer
        // holds any run.
        var longest = Math.Max(grid.GetLength(0), grid.GetLength(1));
        Span<char> line = longest <= CommonLineLength ? stackalloc char[CommonLineLength] : new char[longest];
        foreach (var direction in AllDirs8)
        {
            var run = ReadRun(grid, x, y, ch, direction.ToVector(), line, out var before);
            for (var i = 0; i < lengths.Count; i++)
            {
                var length = lengths[i];
                // The starts are limited so that each stretch holds the new letter: with 6 letters
                // in the run, before = 2 and length = 4, start goes from 0 to 2. A length above
                // that of the run gives no start.
                for (var start = Math.Max(0, before + 1 - length); start <= Math.Min(run.Length - length, before); start++)
                {
                    var text = run.Slice(start, length);
                    // The exemption goes by letters alone, wherever they stand on the board.
                    if (dictionary.IsRestricted(text) && !IsPartOfPlaced(text, index.WordsForNearly))
                        return true;
                }
            }
        }
        return false;
    }

    static bool WouldCreateWord(char[,] grid, in WordIndex index, int x, int y, char ch)
    {
        var longest = Math.Max(grid.GetLength(0), grid.GetLength(1));
        Span<char> line = longest <= CommonLineLength ? stackalloc char[CommonLineLength] : new char[longest];
        foreach (var direction in AllDirs8)
        {
            var step = direction.ToVector();
            var run = ReadRun(grid, x, y, ch, step, line, out var before);
            foreach (var (length, words) in index.WordsByLength)
            {
                // Looks up a span without making a string, and hands back the stored word that
                // IsPlaced needs.
                var lookup = words.GetAlternateLookup<ReadOnlySpan<char>>();
                for (var start = Math.Max(0, before + 1 - length); start <= Math.Min(run.Length - length, before); start++)
                {
                    if (!lookup.TryGetValue(run.Slice(start, length), out var word))
                        continue;
                    // Leads from the cell back to the word's first letter: before = 2 and start =
                    // 0 give -2, so with x = 5 and step.X = 1 the word begins at x = 3.
                    var fromCell = start - before;
                    if (!index.IsPlaced(word, x + fromCell * step.X, y + fromCell * step.Y, direction))
                        return true;
                }
            }
        }
        return false;
    }

    /// <summary>Whether one more letter would then complete a second copy of a word.</summary>
    static bool WouldNearlyCreateWord(char[,] grid, in WordIndex index, int x, int y, char ch)
    {
        foreach (var word in index.WordsForNearly)
        {
            for (var position = 0; position < word.Length; position++)
            {
                if (word[position] != ch)
                    continue;
                foreach (var direction in AllDirs8)
                {
                    var step = direction.ToVector();
                    var start = new CellPos(x - position * step.X, y - position * step.Y);
                    if (LacksOneLetter(grid, word, start, step, position)
                        && !index.IsPlaced(word, start.X, start.Y, direction))
                        return true;
                }
            }
        }
        return false;
    }

    static bool LacksOneLetter(char[,] grid, string word, CellPos start, CellPos step, int probed)
    {
        // A straight line whose two ends lie on the grid lies on it throughout, so the loop needs
        // no further bounds check.
        if (!Contains(grid, start.X, start.Y)
            || !Contains(grid, start.X + (word.Length - 1) * step.X, start.Y + (word.Length - 1) * step.Y))
            return false;
        var missing = 0;
        for (var k = 0; k < word.Length; k++)
        {
            if (k == probed)
                continue;
            var letter = grid[start.X + k * step.X, start.Y + k * step.Y];
            if (letter == 0)
                missing++;
            else if (letter != word[k])
                return false;
            if (missing > 1)
                return false;
        }
        // With no gap left the letter would complete the word at once, which is for
        // WouldCreateWord to report. For CAT with A probed, a C before it and an empty cell after
        // it give missing = 1.
        return missing == 1;
    }

    static bool WouldCreateLetterRun(char[,] grid, int x, int y, char ch, int runLen = 3)
    {
        foreach (var axis in RunAxes)
        {
            // Starts at 1 for the new letter itself; one equal neighbour before it and two after
            // it make 4.
            var count = 1;
            for (var (cx, cy) = (x + axis.X, y + axis.Y); Contains(grid, cx, cy) && grid[cx, cy] == ch; cx += axis.X, cy += axis.Y)
                count++;
            for (var (cx, cy) = (x - axis.X, y - axis.Y); Contains(grid, cx, cy) && grid[cx, cy] == ch; cx -= axis.X, cy -= axis.Y)
                count++;
            if (count >= runLen)
                return true;
        }
        return false;
    }

    // The filled cells in a row through the cell, read along the step, as if the letter stood there already.
    static ReadOnlySpan<char> ReadRun(char[,] grid, int x, int y, char ch, CellPos step, Span<char> line, out int before)
    {
        // Becomes the index of the new letter in the run: C and A in front give before = 2, a new
        // T goes to line[2], and an S behind it makes the length 4.
        before = 0;
        while (IsFilled(grid, x - (before + 1) * step.X, y - (before + 1) * step.Y))
            before++;
        for (var k = 0; k < before; k++)
            line[k] = grid[x - (before - k) * step.X, y - (before - k) * step.Y];
        line[before] = ch;
        var length = before + 1;
        for (var (cx, cy) = (x + step.X, y + step.Y); IsFilled(grid, cx, cy); cx += step.X, cy += step.Y)
            line[length++] = grid[cx, cy];
        // This is a view of the caller's buffer, so the next ReadRun into the same buffer
        // overwrites it.
        return line[..length];
    }

    static bool IsPartOfPlaced(ReadOnlySpan<char> text, List<string>? words)
    {
        foreach (var word in words ?? [])
        {
            if (word.AsSpan().IndexOf(text) >= 0)
                return true;
        }
        return false;
    }

    static bool IsFilled(char[,] grid, int x, int y) => Contains(grid, x, y) && grid[x, y] != 0;

    /// <summary>
    /// A negative value cast to uint is larger than any length, so one comparison covers both
    /// bounds.
    /// </summary>
    static bool Contains(char[,] grid, int x, int y) =>
        (uint)x < (uint)grid.GetLength(0) && (uint)y < (uint)grid.GetLength(1);

    static WordIndex BuildWordIndex(IReadOnlyList<WordPlacement> words)
    {
        var index = new WordIndex([], [], []);
        foreach (var placement in words)
        {
            var word = NormalizeWord(placement.Word);
            if (word.Length == 0)
                continue;
            if (!index.WordsByLength.TryGetValue(word.Length, out var sameLength))
                index.WordsByLength[word.Length] = sameLength = new(StringComparer.Ordinal);
            index.PlacedInstances.Add(new(word, placement.X, placement.Y, placement.Direction));
            // A word placed twice has two instances above but is listed once here, which spares a
            // second identical check.
            if (sameLength.Add(word))
                index.WordsForNearly.Add(word);
        }
        return index;
    }

    /// <summary>
    /// Drops whatever is not a letter: ice-cream becomes ICECREAM with length 8. Null gives an
    /// empty string, which BuildWordIndex skips.
    /// </summary>
    static string NormalizeWord(string? word)
    {
        var letters = new StringBuilder();
        foreach (var letter in word ?? "")
        {
            if (char.IsLetter(letter))
                letters.Append(char.ToUpperInvariant(letter));
        }
        return letters.ToString();
    }
}
