using System;
using System.Collections.Generic;
using System.Globalization;

namespace Tervin.Trellan.Levels;

/// <summary>
/// Reads a level-type text such as "3-AB,0-X": each group is repeated as often as its count says,
/// and the last group is what repeats for ever.
/// </summary>
public static class DifficultyStringParser
{
    /// <summary>Far more than there are levels. A few characters can ask for gigabytes.</summary>
    const int MostEntries = 100_000;

    public static DifficultyTable<char> ParseLetters(string? input) => Parse(input, LetterTokens);

    public static DifficultyTable<T> Parse<T>(string? input, Func<string, IReadOnlyList<T>> tokenize)
    {
        if (string.IsNullOrEmpty(input))
            return new([], []);
        var groups = input.Split(',');
        var prefix = new List<T>();
        for (var i = 0; i < groups.Length - 1; i++)
        {
            var (count, payload) = SplitGroup(groups[i]);
            var tokens = tokenize(payload);
            if (prefix.Count + (long)count * Math.Max(tokens.Count, 1) > MostEntries)
                throw new FormatException($"Difficulty group '{groups[i]}' makes the table longer than {MostEntries} levels.");
            for (var round = 0; round < count; round++)
                prefix.AddRange(tokens);
        }
        return new(prefix, tokenize(SplitGroup(groups[^1]).Payload));
    }

    public static (int Count, string Payload) SplitGroup(string group)
    {
        var dash = group.IndexOf('-');
        if (dash < 0)
            throw new FormatException($"Difficulty group '{group}' is missing a '-' separator.");
        return (int.Parse(group[..dash], NumberStyles.Integer, CultureInfo.InvariantCulture), group[(dash + 1)..]);
    }

    public static IReadOnlyList<char> LetterTokens(string payload) => payload.ToCharArray();
}
