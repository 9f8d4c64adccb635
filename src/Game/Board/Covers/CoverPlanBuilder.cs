/*
 * Builds the mask that CoverRenderer reads, one flag for each character of the word. Only
 * FirstLetterOpenCovered reveals anything; other styles get a mask that is all false. The category
 * picks a rule by position or by vowels, and a rule that finds nothing falls back to the first
 * letter.
 */
using System;

namespace Velk.Board.Covers;

/// <summary>Chooses the letters that a covered word shows. The kind of the level's theme decides which tell most.</summary>
public static class CoverPlanBuilder
{
    public static CoverPlan Build(string word, HiddenStyle style, int categoryType, string vowels)
    {
        var mask = new bool[word.Length];
        if (style == HiddenStyle.FirstLetterOpenCovered)
            Reveal(mask, word, categoryType, vowels);
        return new CoverPlan(word, mask);
    }

    static void Reveal(bool[] mask, string word, int categoryType, string vowels)
    {
        var first = Array.FindIndex(word.ToCharArray(), static letter => letter != ' ');
        // An empty word or one of spaces alone has no letter to show, and index -1 would throw
        // below.
        if (first < 0)
            return;
        var last = Array.FindLastIndex(word.ToCharArray(), static letter => letter != ' ');
        // Without vowels every letter would pass as a consonant, and 12 would uncover the whole
        // word; hence the length checks.
        var isShown = categoryType switch
        {
            1 => mask[first] = mask[last] = true,
            10 => mask[last] = true,
            3 => vowels.Length > 0 && RevealPair(mask, word, vowels, areVowels: true),
            4 => vowels.Length > 0 && RevealPair(mask, word, vowels, areVowels: false),
            5 or 6 or 11 or 13 => vowels.Length > 0 && RevealAll(mask, word, vowels, areVowels: true),
            12 => vowels.Length > 0 && RevealAll(mask, word, vowels, areVowels: false),
            _ => false,
        };
        // A failed rule has set no flag, so this is the only letter shown: "SKY" with type 3 and
        // vowels "AEIOU" gives "S**".
        if (!isShown)
            mask[first] = true;
    }

    static bool RevealPair(bool[] mask, string word, string vowels, bool areVowels)
    {
        for (var i = 0; i + 1 < word.Length; i++)
        {
            // Takes the leftmost pair only: "QUEEN" shows "UE". A space never matches, so no pair
            // spans two words.
            if (Is(word[i], vowels, areVowels) && Is(word[i + 1], vowels, areVowels))
                return mask[i] = mask[i + 1] = true;
        }
        return false;
    }

    static bool RevealAll(bool[] mask, string word, string vowels, bool areVowels)
    {
        var isAny = false;
        for (var i = 0; i < word.Length; i++)
            isAny |= mask[i] = Is(word[i], vowels, areVowels);
        return isAny;
    }

    /// <summary>
    /// Whatever is neither a space nor in the vowels counts as a consonant, digits and hyphens
    /// included.
    /// </summary>
    static bool Is(char letter, string vowels, bool vowel) => letter != ' ' && IsVowel(letter, vowels) == vowel;

    static bool IsVowel(char letter, string vowels)
    {
        foreach (var vowel in vowels)
        {
            if (char.ToUpperInvariant(vowel) == char.ToUpperInvariant(letter))
                return true;
        }
        return false;
    }
}
