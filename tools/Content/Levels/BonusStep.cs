/*
 * Turns each language's bonus words into level files, a fixed number of words to a file. Plan only
 * lists the products; boards are searched when a product's delegate runs. Levels then makes a
 * level of each word, Level seeks a board for each target, and FindBoard tries sizes and seeds
 * until BonusChecker finds no problem. The letters of a board are not written, only what it grows
 * from: word, count, seed and size.
 */
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text;
using Tervin.Quassel.Tools;
using Velk.Modes.Bonus;

namespace Velk.Content.Levels;

/// <summary>Finds the seeds from which the game grows its bonus boards, each with many copies of one word.</summary>
public sealed class BonusStep : IContentStep
{
    /// <summary>How many boards of one size are tried. Where these don't do, the copies would lie too close anyway.</summary>
    const int Seeds = 10;

    const int SmallestSide = 5;
    const int LargestSide = 10;

    /// <summary>How many copies the game asks for: few in an early round, many in a late one.</summary>
    static readonly int[] Targets = [.. BonusLevelConfig.DefaultEntries.Select(entry => entry.Target)];

    /// <summary>
    /// Smallest first: 5x5, 5x6, 6x6, 6x7 and so on to 10x10 and 10x11. Rows are never fewer than
    /// columns, so a word that fits the columns fits both ways.
    /// </summary>
    static readonly (int Columns, int Rows)[] Sizes =
        [.. Enumerable.Range(SmallestSide, LargestSide - SmallestSide + 1).SelectMany(side => new[] { (side, side), (side, side + 1) })];

    readonly record struct Word(string Text, TextLine Line, int Column);

    public IEnumerable<Product> Plan(ContentSource source)
    {
        foreach (var language in Language.All(source))
        {
            if (source.Files("bonus", language.Key + ".txt") is not [var file])
                continue;
            var chunks = TextLines.Read(file)
                .SelectMany(line => line.Words().Select(word => new Word(word.Word, line, word.Column)))
                .Chunk(BonusLevelParser.LevelsPerChunk);
            foreach (var (chunk, words) in chunks.Index())
            {
                // Chunks count from 0 but levels from 1: with n levels to a chunk, chunk 1 begins
                // at level n + 1.
                yield return new(
                    $"BonusLevelData/{language.Key}/bonuslevels_{chunk}.json",
                    [file, .. language.Files],
                    () => Levels(chunk * BonusLevelParser.LevelsPerChunk + 1, words, language));
            }
        }
    }

    static byte[] Levels(int first, IReadOnlyList<Word> words, Language language)
    {
        var faults = new List<Fault>();
        // ToList runs Level for all words now; left lazy, the list of faults would still be empty
        // at the check below.
        var levels = words.Select((word, i) => Level(first + i, word, language, faults)).ToList();
        ContentException.ThrowIfAny(faults);
        return Encoding.UTF8.GetBytes(QuasselJson.Serialize(new BonusLevelFileDto { BonusLevels = levels }));
    }

    static BonusLevelDto? Level(int number, Word word, Language language, List<Fault> faults)
    {
        var level = new BonusLevelDto { l = Text(number), w = language.OnBoard(word.Text) };
        var objection = language.Objection(word.Text);
        // TakeWhile looks at the objection before each target, so a bad word tries no board, and
        // the first target without a board ends the search.
        foreach (var copies in Targets.TakeWhile(_ => objection == null))
        {
            if (FindBoard(level.w, copies, language) is { } board)
                level.Stages!.Add(board);
            else
                objection = $"\"{word.Text}\" finds no board for {copies} copies: it is too long, or spells something restricted.";
        }
        if (objection != null)
            faults.Add(word.Line.Fault(objection, word.Column));
        return level;
    }

    static BonusStageDto? FindBoard(string word, int copies, Language language)
    {
        // A word of 7 letters starts at 7x7, which leaves 8 sizes with 10 seeds each, so at most
        // 80 boards.
        foreach (var (columns, rows) in Sizes.Where(size => size.Columns >= word.Length))
        {
            for (var seed = 1; seed <= Seeds; seed++)
            {
                var board = new BonusStageData(copies, seed, rows, columns);
                if (BonusChecker.FindProblems(word, board, language.Dictionary, language.Checker).Count == 0)
                    return new() { t = Text(copies), s = Text(seed), g = $"{columns}x{rows}" };
            }
        }
        return null;
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
