using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.Tools;

namespace Velk.Content.Levels;

/// <summary>The shuffled words of a theme. A word that was used goes to the bottom, so that it comes back as late as possible.</summary>
sealed class WordPile
{
    readonly List<string> _words;

    public WordPile(IEnumerable<string> words, PCGRandom dice)
    {
        _words = [.. words];
        for (var i = _words.Count - 1; i >= 1; i--)
        {
            var j = dice.NextInt(0, i + 1);
            (_words[i], _words[j]) = (_words[j], _words[i]);
        }
    }

    /// <summary>
    /// Words that fit the board and never hold one another, or nothing when too few do.
    /// Words that don't go together on it are avoided by skipping some at the top.
    /// </summary>
    public IReadOnlyList<string>? Take(BoardPlan plan, int skipped)
    {
        var taken = new List<string>();
        var letters = plan.Letters;
        // Room is kept for each word still to come, so that a long one doesn't leave only crumbs.
        var usualLength = Math.Min(4, letters / plan.Words);
        for (var i = 0; i < _words.Count && taken.Count < plan.Words; i++)
        {
            var word = _words[(i + skipped) % _words.Count];
            var left = plan.Words - taken.Count - 1;
            if (word.Length > plan.Longest || word.Length + left * usualLength > letters || taken.Exists(other => Clash(word, other)))
                continue;
            taken.Add(word);
            letters -= word.Length;
        }
        return taken.Count == plan.Words ? taken : null;
    }

    public int Count => _words.Count;

    public void PutBack(IReadOnlyCollection<string> used)
    {
        _words.RemoveAll(used.Contains);
        _words.AddRange(used);
    }

    public static bool Clash(string one, string other)
    {
        var (part, whole) = one.Length <= other.Length ? (one, other) : (other, one);
        return whole.Contains(part, StringComparison.Ordinal) || whole.Contains(string.Concat(part.Reverse()), StringComparison.Ordinal);
    }
}
