/*
 * Turns the raw strings of a LangEntry into an AlphabetEntry, treating a missing field as empty.
 * Read first checks the strings that must match place by place, then parses the maps and weights
 * from what is left. A faulty field costs only itself or its group, so an entry always comes out.
 */
using System.Collections.Generic;
using Tervin.Engine;

namespace Velk.Board.Words;

/// <summary>Makes an alphabet from a catalogue entry; a faulty field is reported and left out.</summary>
static class AlphabetEntryReader
{
    /// <summary>
    /// These two are shared between alphabets, so nothing may be added to them.
    /// </summary>
    static readonly Dictionary<char, string> _EmptyExpansions = [];
    static readonly Dictionary<char, char> _EmptyAccentMap = [];

    public static AlphabetEntry Read(string id, string alphabet, LangEntry entry)
    {
        var (accentedLower, accentedUpper) = (entry.AccentedLower ?? "", entry.AccentedUpper ?? "");
        var accentMap = entry.WordHollinMap ?? "";
        // The three accent fields are dropped together, because the map takes its upper case from
        // the places in the other two.
        if (!AccentsFit(id, alphabet, accentedLower, accentedUpper))
            accentedLower = accentedUpper = accentMap = "";
        var alphabetLower = entry.AlphabetLower ?? "";
        if (alphabetLower.Length != alphabet.Length)
        {
            ConsoleLog.Error($"[AlphabetService] {id}: alphabet length ({alphabet.Length}) != alphabetLower length "
                + $"({alphabetLower.Length}); dropping lower mapping.");
            alphabetLower = "";
        }
        return new(
            alphabet, alphabetLower, accentedLower, accentedUpper,
            ReadAccentMap(accentMap, accentedLower, accentedUpper),
            ReadWeights(entry.Weights ?? "", alphabet.Length),
            entry.Vowels ?? "",
            ReadExpansions(entry.CaseFoldExpansions ?? ""));
    }

    static bool AccentsFit(string id, string alphabet, string lower, string upper)
    {
        if (lower.Length != upper.Length)
        {
            ConsoleLog.Error($"[AlphabetService] {id}: AccentedLower length ({lower.Length}) != AccentedUpper length "
                + $"({upper.Length}); dropping accent fields.");
            return false;
        }
        // A letter of the board must stay itself and not be stripped to another one.
        foreach (var letter in alphabet)
        {
            if (!upper.Contains(letter))
                continue;
            ConsoleLog.Error($"[AlphabetService] {id}: char '{letter}' appears in both Alphabet and AccentedUpper; dropping accent fields.");
            return false;
        }
        return true;
    }

    /// <summary>
    /// Takes items such as "ß=SS;", which maps ß to "SS"; items of another shape are passed over,
    /// and a repeated letter keeps its last value.
    /// </summary>
    static Dictionary<char, string> ReadExpansions(string text)
    {
        var expansions = new Dictionary<char, string>();
        foreach (var item in text.Split(';'))
        {
            if (item.Length > 2 && item.IndexOf('=') == 1)
                expansions[item[0]] = item[2..];
        }
        return expansions.Count > 0 ? expansions : _EmptyExpansions;
    }

    static Dictionary<char, char> ReadAccentMap(string text, string accentedLower, string accentedUpper)
    {
        var map = new Dictionary<char, char>();
        foreach (var item in text.Split(';'))
        {
            if (item.Length <= 2 || item.IndexOf('=') != 1)
                continue;
            if (item.Length > 3)
            {
                ConsoleLog.Warning($"[AlphabetService] Skipping multi-char fold '{item}' (1→N folds are out of scope).");
                continue;
            }
            map[item[0]] = item[2];
            // The upper case is derived: with "é" and "É" at the same place, "é=e" also maps É to
            // E.
            var position = accentedLower.IndexOf(item[0]);
            if (position >= 0 && position < accentedUpper.Length)
                map[accentedUpper[position]] = char.ToUpperInvariant(item[2]);
        }
        return map.Count > 0 ? map : _EmptyAccentMap;
    }

    static int[] ReadWeights(string digits, int count)
    {
        var weights = new int[count];
        // One digit per letter: "30" for three letters gives 3, 0 and 1, as a missing or
        // unreadable digit counts as 1 while a written 0 stays.
        for (var i = 0; i < count; i++)
            weights[i] = i < digits.Length && char.IsAsciiDigit(digits[i]) ? digits[i] - '0' : 1;
        return weights;
    }
}
