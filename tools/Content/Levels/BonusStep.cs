using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text.Json;

namespace Velk.Content.Levels;

/// <summary>Finds the seeds from which the game grows its bonus boards, each with many copies of one word.</summary>
public sealed class BonusStep : IContentStep
{
    const int LevelsPerFile = 50;
    const int Seeds = 2000;

    /// <summary>How many copies there are to find: a short round, a long one and a very long one.</summary>
    static readonly int[] Targets = [8, 16, 24];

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
        ContentException.ThrowIfAny([.. words.Where(word => language.Objection(word.Word) != null)
            .Select(word => word.Line.Fault(language.Objection(word.Word)!, word.Column))]);
        return JsonSerializer.SerializeToUtf8Bytes(new
        {
            BonusLevels = words.Select((word, i) => new
            {
                l = Text(first + i),
                w = word.Word.ToUpperInvariant(),
                Stages = Targets.Select(target => Stage(word, target, language)),
            }),
        }, JsonText.Compact);
    }

    static object Stage((TextLine Line, string Word, int Column) word, int target, Language language)
    {
        var text = word.Word.ToUpperInvariant();
        var (columns, rows) = Size(text.Length, target);
        for (var seed = 1; seed <= Seeds; seed++)
        {
            if (BonusBoards.IsSound(text, seed, target, rows, columns, language.Dictionary))
                return new { t = Text(target), s = Text(seed), g = $"{columns}x{rows}" };
        }
        throw new ContentException(word.Line.Fault($"\"{word.Word}\" never fits {target} times on a board; take another word.", word.Column));
    }

    // The copies cross each other often; about a fifth of the board stays free for other letters.
    static (int Columns, int Rows) Size(int length, int target)
    {
        var cells = target * length;
        var columns = Math.Max(length, (int)Math.Sqrt(cells));
        return (columns, Math.Max(length, (cells + columns - 1) / columns));
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}
