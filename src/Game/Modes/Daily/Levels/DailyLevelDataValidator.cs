/*
 * Checks a daily level in both directions: each hidden place of the quote must lead to a board
 * word, and each board word must be hidden in the quote. All entry points go through Check, which
 * collects problems and returns the places worth keeping. ValidateAndClean throws if there are
 * problems and otherwise builds a level with those places; Validate leaves the problems to its
 * caller.
 */
using System.Collections.Generic;
using System.Linq;
using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Modes.Daily;

/// <summary>Makes sure that the board of a day and its quote belong together. It names every problem at once.</summary>
public static class DailyLevelDataValidator
{
    /// <summary>The level without hidden places that hold no letters, or an error with all its problems.</summary>
    public static DailyLevelData ValidateAndClean(
        DailyLevelData level, string alphabet, string alphabetLower, string accentedUpper,
        IReadOnlyDictionary<char, char>? accentStripMap, IReadOnlyDictionary<char, string>? caseFoldExpansions)
    {
        var errors = new List<string>();
        var kept = Check(level, alphabet, alphabetLower, accentedUpper, accentStripMap, errors, caseFoldExpansions);
        if (errors.Count > 0)
            throw new LevelDataParseException($"DailyLevel {level.LevelId}: {string.Join("; ", errors)}");
        return new(level.LevelId, level.Width, level.Height, level.CategoryName, [.. level.Words], level.Quote, kept);
    }

    /// <summary>
    /// With no accented letters given, an accented letter outside the alphabet is reported as a
    /// non-alphabet one.
    /// </summary>
    public static DailyLevelData ValidateAndClean(
        DailyLevelData level, string alphabet, string alphabetLower, IReadOnlyDictionary<char, string>? caseFoldExpansions) =>
        ValidateAndClean(level, alphabet, alphabetLower, accentedUpper: "", accentStripMap: null, caseFoldExpansions);

    /// <summary>
    /// Adds to the caller's collection and does not throw; the kept places are dropped.
    /// </summary>
    public static void Validate(
        DailyLevelData level, string alphabet, string alphabetLower, string accentedUpper,
        IReadOnlyDictionary<char, char>? accentStripMap, ICollection<string> errors, IReadOnlyDictionary<char, string>? caseFoldExpansions) =>
        Check(level, alphabet, alphabetLower, accentedUpper, accentStripMap, errors, caseFoldExpansions);

    public static void Validate(
        DailyLevelData level, string alphabet, string alphabetLower, ICollection<string> errors,
        IReadOnlyDictionary<char, string>? caseFoldExpansions) =>
        Check(level, alphabet, alphabetLower, accentedUpper: "", accentStripMap: null, errors, caseFoldExpansions);

    static List<int> Check(
        DailyLevelData level, string alphabet, string alphabetLower, string accentedUpper,
        IReadOnlyDictionary<char, char>? accentStripMap, ICollection<string> errors, IReadOnlyDictionary<char, string>? caseFoldExpansions)
    {
        foreach (var word in level.Words)
        {
            if (FindWrongLetter(word.Word) is { } problem)
                errors.Add(problem);
        }
        foreach (var problem in WordListProblems.Find(level.Words))
            errors.Add(problem);

        var tokens = level.QuoteTokens;
        var words = level.Words.Select(word => word.Word).ToHashSet();
        // A set, so a word that the quote hides twice satisfies its board word once, while both
        // places are kept.
        var hidden = new HashSet<string>();
        var kept = new List<int>();
        foreach (var index in level.HiddenWordIndices)
        {
            if (index < 0 || index >= tokens.Length)
            {
                errors.Add($"hidden index {index} out of range (quote has {tokens.Length} tokens)");
                // Goes on to the next index, since the token could not be read, and so later
                // problems are still found.
                continue;
            }
            // Board words carry no accents, so the token loses its own before it is compared:
            // "Café" has to meet CAFE.
            var plain = TokenNormalizer.StripAccents(tokens[index], accentStripMap);
            var word = TokenNormalizer.NormalizeToken(plain, alphabet, alphabetLower, caseFoldExpansions);
            // A place without letters, such as a lone dash, is left out of the kept ones and is no
            // error.
            if (word.Length == 0)
                continue;
            if (!words.Contains(word))
            {
                errors.Add($"hidden token at index {index} ('{tokens[index]}' → '{word}') has no matching word in level word list");
                continue;
            }
            hidden.Add(word);
            kept.Add(index);
        }
        // The way back. With the words CAFE and SUN, the quote "Café — closed" and the places 0
        // and 1, CAFE is matched, the dash is dropped and SUN is reported.
        foreach (var word in level.Words)
        {
            if (!hidden.Contains(word.Word))
                errors.Add($"word '{word.Word}' in word list has no matching hidden index");
        }
        return kept;

        string? FindWrongLetter(string word)
        {
            // The whole word is searched for accents first, so in "A-É" the É is named and not the
            // dash. Only one problem per word is returned.
            foreach (var letter in word)
            {
                if (accentedUpper.Contains(letter))
                    return $"word '{word}' contains accented char '{letter}' (board allows only unaccented)";
            }
            foreach (var letter in word)
            {
                if (!DailyLevelDataParser.IsLetter(letter, alphabet, alphabetLower, caseFoldExpansions))
                    return $"word '{word}' contains non-alphabet char '{letter}'";
            }
            return null;
        }
    }
}
