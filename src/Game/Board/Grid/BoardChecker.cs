using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Filling;
using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Board.Grid;

/// <summary>
/// Looks at a level's board as the player will see it, and says what is wrong with it.
/// Levels are checked when content is built, so the game itself never has to.
/// </summary>
/// <param name="filler">What fills the board in the game.</param>
/// <param name="dictionary">The loaded word lists of the level's language.</param>
public sealed class BoardChecker(IFillerProvider filler, DictionaryService dictionary)
{
    static readonly WordDirection[] Directions = Enum.GetValues<WordDirection>();

    readonly BoardBuilder _builder = new BoardBuilder().WithServices(filler);

    /// <summary>Every problem of the level in a sentence of its own; none when the board is sound.</summary>
    public IReadOnlyList<string> FindProblems(LevelData level)
    {
        var words = level.Words.Select(word => OnBoard(word.Word)).ToList();
        var problems = words.SelectMany(FindProblemsOfWord).Concat(FindProblemsOfPairs(words)).ToList();
        try
        {
            problems.AddRange(FindProblemsOfBoard(_builder.Build(level), words.Distinct().ToDictionary(word => word, _ => 1)));
        }
        catch (InvalidOperationException exception)
        {
            problems.Add(exception.Message);
        }
        return problems;
    }

    /// <summary>The problems of a board that is filled already and hides one word many times.</summary>
    public IReadOnlyList<string> FindProblems(BoardGrid board, string word, int copies) =>
        [.. FindProblemsOfWord(word), .. FindProblemsOfBoard(board, new Dictionary<string, int> { [word] = copies })];

    /// <summary>The words of the dictionary that can be read on the board beside its own, parts of these included.</summary>
    public IReadOnlyCollection<string> FindOtherWords(LevelData level)
    {
        var words = new HashSet<string>();
        foreach (var line in ReadFromEveryCell(_builder.Build(level)))
        {
            for (var length = 2; length <= line.Length; length++)
            {
                if (dictionary.Contains(line[..length]))
                    words.Add(line[..length]);
            }
        }
        words.ExceptWith(level.Words.Select(word => OnBoard(word.Word)));
        return words;
    }

    static IEnumerable<string> FindProblemsOfWord(string word)
    {
        if (word == Reverse(word))
            yield return $"'{word}' reads the same both ways";
    }

    static IEnumerable<string> FindProblemsOfPairs(List<string> words)
    {
        for (var i = 0; i < words.Count; i++)
        {
            for (var k = 0; k < words.Count; k++)
            {
                var (part, whole) = (words[i], words[k]);
                // Of two words of one length each is part of the other: that is one problem, not two.
                if (i == k || (part.Length == whole.Length && i > k))
                    continue;
                var reversed = Reverse(part);
                if (whole.StartsWith(part, StringComparison.Ordinal) || whole.EndsWith(part, StringComparison.Ordinal)
                    || whole.StartsWith(reversed, StringComparison.Ordinal) || whole.EndsWith(reversed, StringComparison.Ordinal))
                    yield return $"'{part}' is the beginning or the end of '{whole}'";
            }
        }
    }

    IEnumerable<string> FindProblemsOfBoard(BoardGrid board, Dictionary<string, int> copies)
    {
        var counts = copies.Keys.ToDictionary(word => word, _ => 0);
        var restricted = new SortedDictionary<string, int>(StringComparer.Ordinal);
        foreach (var line in ReadFromEveryCell(board))
        {
            foreach (var word in counts.Keys)
                counts[word] += line.StartsWith(word, StringComparison.Ordinal) ? 1 : 0;
            foreach (var length in dictionary.RestrictedWordLengths)
            {
                if (length <= line.Length && dictionary.IsRestricted(line.AsSpan(0, length)))
                    restricted[line[..length]] = restricted.GetValueOrDefault(line[..length]) + 1;
            }
        }
        foreach (var (word, count) in counts)
        {
            if (count != copies[word])
                yield return $"'{word}' can be read {count} times on the board";
        }
        foreach (var (text, count) in restricted)
        {
            // Hidden in a good word it offends nobody: POWDER may be played.
            if (count > copies.Sum(word => word.Value * (Count(text, word.Key) + Count(text, Reverse(word.Key)))))
                yield return $"'{text}', which must never appear, can be read on the board";
        }
    }

    static int Count(string part, string whole) =>
        Enumerable.Range(0, whole.Length).Count(start => string.CompareOrdinal(whole, start, part, 0, part.Length) == 0);

    /// <summary>What a finger could read from each cell in each direction, up to the edge.</summary>
    static IEnumerable<string> ReadFromEveryCell(BoardGrid board)
    {
        var line = new char[Math.Max(board.Cols, board.Rows)];
        for (var y = 0; y < board.Rows; y++)
        {
            for (var x = 0; x < board.Cols; x++)
            {
                foreach (var direction in Directions)
                {
                    var step = direction.ToVector();
                    var length = 0;
                    for (var (cx, cy) = (x, y); cx >= 0 && cx < board.Cols && cy >= 0 && cy < board.Rows; cx += step.X, cy += step.Y)
                        line[length++] = board.Letters[cx, cy];
                    yield return new(line, 0, length);
                }
            }
        }
    }

    static string OnBoard(string word) => word.Replace(" ", "").ToUpperInvariant();

    static string Reverse(string word) => string.Concat(word.Reverse());
}
