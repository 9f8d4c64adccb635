using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text;
using System.Text.RegularExpressions;
using Tervin.Quassel.Tools;
using Velk.Board.Words;
using Velk.Modes.Daily;

namespace Velk.Content.Levels;

/// <summary>Makes a board for the saying of every day; the words to find stand between stars in it.</summary>
public sealed partial class SayingStep : IContentStep
{
    const int FewestWords = 3;

    /// <summary>With 29 February in it. Years without that day read the same files.</summary>
    const int LeapYear = 2028;

    public IEnumerable<Product> Plan(ContentSource source)
    {
        foreach (var language in Language.All(source))
        {
            for (var month = 1; month <= 12; month++)
            {
                var first = new DateTime(LeapYear, month, 1);
                var name = first.ToString("MMMM", CultureInfo.InvariantCulture).ToLowerInvariant();
                if (source.Files($"sayings/{language.Key}", name + ".txt") is [var file])
                    yield return new($"DailyLevelData/{language.Key}/{name}_0.json", [file, .. language.Files], () => Month(file, first, language));
            }
        }
    }

    static byte[] Month(SourceFile file, DateTime first, Language language)
    {
        var faults = new List<Fault>();
        var levels = new List<DailyLevelDto>();
        foreach (var line in TextLines.Read(file))
        {
            var day = levels.Count + 1;
            levels.Add(new());
            if (Line().Match(line.Text) is not { Success: true } match)
                faults.Add(line.Fault("a day is written as: 1. A saying with some *words* to *find*. — Who says it"));
            else if (match.Groups["day"].Value != day.ToString(CultureInfo.InvariantCulture))
                faults.Add(line.Fault($"this should be day {day}: every day has one line."));
            else
                levels[^1] = Day(line, match, first.AddDays(day - 1), language, faults);
        }
        var days = DateTime.DaysInMonth(first.Year, first.Month);
        if (faults.Count == 0 && levels.Count != days)
            faults.Add(file.Fault(1, 1, $"the month has {days} days, but {levels.Count} sayings."));
        ContentException.ThrowIfAny(faults);
        return Encoding.UTF8.GetBytes(QuasselJson.Serialize(levels.ToArray()));
    }

    static DailyLevelDto Day(TextLine line, Match match, DateTime date, Language language, List<Fault> faults)
    {
        var start = match.Groups["saying"].Index + 1;
        var words = new List<string>();
        var hidden = new List<int>();
        var tokens = match.Groups["saying"].Value.Split(' ');
        for (var i = 0; i < tokens.Length; start += tokens[i++].Length + 1)
        {
            if (!tokens[i].Contains('*'))
                continue;
            var word = Normalize(tokens[i], language.Alphabet);
            var objection = tokens[i].Count(letter => letter == '*') != 2 ? "the stars go around a single word." : language.Objection(word.ToLowerInvariant())
                ?? (words.Find(other => WordPile.Clash(word, other)) is { } clash ? $"\"{word}\" and \"{clash}\" cannot be told apart on the board." : null);
            if (objection != null)
                faults.Add(line.Fault(objection, start));
            words.Add(word);
            hidden.Add(i);
        }
        if (words.Count < FewestWords)
            faults.Add(line.Fault($"a saying has {FewestWords} or more words to find, each between two stars."));
        if (faults.Count > 0)
            return new();

        var plan = Plan(words);
        var placed = BoardMaker.Make(plan, words, language.Checker, new(date.DayOfYear));
        if (placed == null)
            faults.Add(line.Fault("these words don't go together on a board; mark other ones."));
        return new()
        {
            Id = date.DayOfYear.ToString(CultureInfo.InvariantCulture),
            WordsRaw = LevelTokens.Write(placed ?? []).Replace(".", ""),
            Size = LevelTokens.Size(plan),
            Category = match.Groups["voice"].Value,
            Quote = match.Groups["saying"].Value.Replace("*", ""),
            HiddenIndices = [.. hidden],
        };
    }

    static string Normalize(string token, AlphabetEntry letters) => TokenNormalizer.NormalizeToken(
        TokenNormalizer.StripAccents(token, letters.AccentStripMap), letters.Alphabet, letters.AlphabetLower, letters.CaseFoldExpansions);

    static BoardPlan Plan(IReadOnlyList<string> words)
    {
        var letters = words.Sum(word => word.Length);
        var side = Math.Max(words.Max(word => word.Length), (int)Math.Ceiling(Math.Sqrt(letters * 1.7)));
        return new(side, side, words.Count, 8);
    }

    [GeneratedRegex(@"^(?<day>\d+)\. (?<saying>.+) — (?<voice>.+)$")]
    private static partial Regex Line();
}
