using System.Collections.Generic;
using System.Linq;

namespace Velk.Board.Levels;

/// <summary>Finds words that a level may not hold together, because one drag would find both.</summary>
static class WordListProblems
{
    /// <summary>First the words that stand there more than once, then those whose reverse does.</summary>
    public static List<string> Find(IReadOnlyList<WordPlacement> words)
    {
        var duplicates = new List<string>();
        var reversed = new List<string>();
        for (var i = 0; i < words.Count; i++)
        {
            var word = words[i].Word;
            var (first, count, firstReverse) = (i, 0, -1);
            for (var k = words.Count - 1; k >= 0; k--)
            {
                var other = words[k].Word;
                if (other == word)
                    (first, count) = (k, count + 1);
                if (IsReverse(word, other))
                    firstReverse = k;
            }
            if (first < i)
                continue;
            if (count > 1)
                duplicates.Add($"word '{word}' appears {count} times in word list (duplicates not allowed)");
            // A pair is named at the word that stands first; a palindrome is its own reverse and no pair.
            if (firstReverse > i)
                reversed.Add($"word '{word}' and its reverse '{Reverse(word)}' both present in word list (reverse duplicates not allowed)");
        }
        return [.. duplicates, .. reversed];
    }

    public static string Reverse(string word) => string.Concat(word.Reverse());

    static bool IsReverse(string word, string other)
    {
        if (word.Length != other.Length)
            return false;
        for (var i = 0; i < word.Length; i++)
        {
            if (word[i] != other[^(i + 1)])
                return false;
        }
        return true;
    }
}
