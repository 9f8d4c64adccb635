using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text.Json;

namespace Velk.Content.Levels;

/// <summary>Finds the seeds from which the game grows its bonus boards, each with many copies of one word.</summary>
public sealed class BonusStep : IContentStep
{
    const int LevelsPerFile = 50;

    /// <summary>How many boards of one size are tried. Where these don't do, the copies would lie too close anyway.</summary>
    const int Seeds = 10;

    const int SmallestSide = 5;
    const int LargestSide = 10;

    /// <summary>How many copies there are to find: a short round, a long one and a very long one.</summary>
    static readonly int[] Targets = [8, 16, 24];

    static readonly (int Columns, int Rows)[] Sizes =
        [.. Enumerable.Range(SmallestSide, LargestSide - SmallestSide + 1).SelectMany(side => new[] { (side, side), (side, side + 1) })];

    public IEnumerable<Product> Plan(ContentSource source)
    {
        foreach (var language in Language.All(source))
        {
            if (source.Files("bonus", language.Key + ".txt") is not [var file])
                continue;
            var words = TextLines.Read(file).SelectMany(line => line.Words().Select(word => (line, word.Word, word.Column))).ToList();
            for (var first = 0; first < words.Count; first += LevelsPerFile)
            {
                var (number, some) = (first + 1, words.Skip(first).Take(LevelsPerFile).ToList());
                yield return new($"BonusLevelData/{language.Key}/bonuslevels_{first / LevelsPerFile}.json", [file, .. language.Files], () => Levels(number, some, language));
            }
        }
    }

    static byte[] Levels(int first, IReadOnlyList<(TextLine Line, string Word, int Column)> words, Language language)
    {
        var faults = new List<Fault>();
        var levels = words.Select((word, i) => new
        {
            l = Text(first + i),
            w = word.Word.ToUpperInvariant(),
            Stages = Stages(word, language, faults),
        }).ToList();
        ContentException.ThrowIfAny(faults);
        return JsonSerializer.SerializeToUtf8Bytes(new { BonusLevels = levels }, JsonText.Compact);
    }

    static IReadOnlyList<object> Stages((TextLine Line, string Word, int Column) word, Language language, List<Fault> faults)
    {
        var text = word.Word.ToUpperInvariant();
        var stages = new List<object>();
        var objection = language.Objection(word.Word);
        foreach (var copies in Targets.TakeWhile(_ => objection == null))
        {
            if (FindBoard(text, copies, language) is { } board)
                stages.Add(new { t = Text(copies), s = Text(board.Seed), g = $"{board.Columns}x{board.Rows}" });
            else
                objection = $"\"{word.Word}\" finds no board for {copies} copies: it is too long, or its letters spell something that must never appear.";
        }
        if (objection != null)
            faults.Add(word.Line.Fault(objection, word.Column));
        return stages;
    }

    static (int Seed, int Columns, int Rows)? FindBoard(string word, int copies, Language language)
    {
        foreach (var (columns, rows) in Sizes.Where(size => size.Columns >= word.Length))
        {
            for (var seed = 1; seed <= Seeds; seed++)
            {
                if (BonusChecker.FindProblems(word, seed, copies, rows, columns, language.Dictionary, language.Checker).Count == 0)
                    return (seed, columns, rows);
            }
        }
        return null;
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
