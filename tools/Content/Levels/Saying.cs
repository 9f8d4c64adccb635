/*
 * Reads one line of a month's sayings into its text, its speaker and the words between stars. A
 * line of the wrong form or day is refused at once, while the faults of its words are gathered
 * first and thrown together. Words and Places are filled in step, so the same index in both
 * belongs to the same word.
 */
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text.RegularExpressions;
using Velk.Board.Words;

namespace Velk.Content.Levels;

/// <summary>What somebody says on a day, and the words in it that the player hunts for.</summary>
/// <param name="Places">Where these words stand, counted in words from 0.</param>
sealed partial record Saying(string Text, string Voice, IReadOnlyList<string> Words, IReadOnlyList<int> Places)
{
    const int FewestWords = 3;

    /// <summary>Reads a line such as: 1. Fog only means: go *slow*. — The foghorn keeper</summary>
    public static Saying Read(TextLine line, int day, Language language)
    {
        var match = Line().Match(line.Text);
        if (!match.Success)
            throw new ContentException(line.Fault("a day is written as: 1. A saying with some *words* to *find*. — Who says it"));
        // Compared as text, so 01 is not taken for day 1.
        if (match.Groups["day"].Value != day.ToString(CultureInfo.InvariantCulture))
            throw new ContentException(line.Fault($"this should be day {day}: every day has one line."));

        var (words, places, faults) = (new List<string>(), new List<int>(), new List<Fault>());
        var saying = match.Groups["saying"];
        // Index counts from 0 and columns from 1: after "1. " the saying has index 3 and begins in
        // column 4.
        var column = saying.Index + 1;
        // Every token counts as a place, with or without stars: in "Fog only means: go *slow*."
        // the word to find has place 4.
        foreach (var (place, token) in saying.Value.Split(' ').Index())
        {
            if (token.Contains('*'))
            {
                var word = Normalize(token, language.Alphabet);
                // Asked before the word joins the list, or it would clash with itself.
                if (Objection(token, word, words, language) is { } objection)
                    faults.Add(line.Fault(objection, column));
                // A word with a fault is added as well, so that it does not also cause the
                // complaint about too few words.
                words.Add(word);
                places.Add(place);
            }
            column += token.Length + 1;
        }
        if (words.Count < FewestWords)
            faults.Add(line.Fault($"a saying has {FewestWords} or more words to find, each between two stars."));
        ContentException.ThrowIfAny(faults);
        return new(saying.Value.Replace("*", ""), match.Groups["voice"].Value, words, places);
    }

    static string? Objection(string token, string word, List<string> others, Language language)
    {
        // Stars around two words, as in *two words*, leave one star in each token and are refused
        // here.
        if (token.Count(letter => letter == '*') != 2)
            return "the stars go around a single word.";
        if (language.Objection(word, word) is { } objection)
            return objection;
        return others.Find(other => WordChoice.Clash(word, other)) is { } clash ? $"\"{word}\" and \"{clash}\" cannot be told apart." : null;
    }

    static string Normalize(string token, AlphabetEntry letters) => TokenNormalizer.NormalizeToken(
        TokenNormalizer.StripAccents(token, letters.AccentStripMap), letters.Alphabet, letters.AlphabetLower, letters.CaseFoldExpansions);

    /// <summary>
    /// The saying takes as much as it can, so the last dash with spaces around it parts it from the
    /// voice; earlier dashes stay in the saying.
    /// </summary>
    [GeneratedRegex(@"^(?<day>\d+)\. (?<saying>.+) — (?<voice>.+)$")]
    private static partial Regex Line();
}
