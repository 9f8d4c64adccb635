using System;
using System.Collections.Generic;

namespace Tervin.Trellan.Levels;

/// <summary>Tells what kind of level each level number is.</summary>
public sealed class DifficultyService(string? levelDifficulty)
{
    readonly DifficultyTable<char> _letters = DifficultyStringParser.ParseLetters(levelDifficulty);

    /// <summary>The kind of a level, counted from 1; a level beyond a table that does not repeat has the letter '\0'.</summary>
    public DifficultyInfo GetDifficulty(int level)
    {
        var letter = _letters.At(level);
        return new(letter, Math.Max(CountOccurrences(letter, level) - 1, 0));
    }

    int CountOccurrences(char letter, int level)
    {
        var prefix = _letters.UniquePrefix;
        var tail = _letters.RepeatingTail;
        var count = Count(letter, prefix, Math.Min(prefix.Count, level));
        if (prefix.Count >= level || tail.Count == 0)
            return count;
        var (full, rest) = Math.DivRem(level - prefix.Count, tail.Count);
        return count + Count(letter, tail, tail.Count) * full + Count(letter, tail, rest);
    }

    static int Count(char letter, IReadOnlyList<char> entries, int first)
    {
        var count = 0;
        for (var i = 0; i < first; i++)
            count += entries[i] == letter ? 1 : 0;
        return count;
    }
}
