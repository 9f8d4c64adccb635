using System;
using System.Collections.Generic;
using System.Diagnostics.CodeAnalysis;
using Velk.Board.Levels;

namespace Velk.Board.Matching;

/// <summary>Compares letters with the words of a level, forwards and backwards, wherever on the board they were read.</summary>
public sealed class WordValidator
{
    readonly Dictionary<string, string> _normalized = [];

    /// <summary>The first word with this text.</summary>
    public bool TryMatch(string? input, LevelData? level, [NotNullWhen(true)] out WordPlacement? match) =>
        TryFind(input, level, static (_, _) => true, null, out match);

    /// <summary>The first word with this text that is still to be found.</summary>
    public bool TryMatchTextUnfound(string? input, LevelData? level, FoundWords? found, [NotNullWhen(true)] out WordPlacement? match) =>
        TryFind(input, level, static (word, found) => found?.IsFound(word) != true, found, out match);

    public bool HasFoundTextMatch(string? input, LevelData? level, FoundWords? found) =>
        found != null && TryFind(input, level, static (word, found) => found!.IsFound(word), found, out _);

    /// <summary>A word as its letters stand on the board.</summary>
    public static string StripSpacesUpper(string? text) =>
        string.IsNullOrEmpty(text) ? "" : text.Replace(" ", "").ToUpperInvariant();

    public static bool ReverseEquals(string a, string b)
    {
        if (a.Length != b.Length)
            return false;
        for (var i = 0; i < a.Length; i++)
        {
            if (a[i] != b[^(i + 1)])
                return false;
        }
        return true;
    }

    bool TryFind(
        string? input, LevelData? level, Func<WordPlacement, FoundWords?, bool> isWanted, FoundWords? found,
        [NotNullWhen(true)] out WordPlacement? match)
    {
        match = null;
        if (string.IsNullOrEmpty(input) || level == null)
            return false;
        var letters = input.ToUpperInvariant();
        for (var i = 0; i < level.Words.Count; i++)
        {
            var word = OnBoard(level.Words[i].Word);
            if (word.Length == 0 || !isWanted(level.Words[i], found) || (word != letters && !ReverseEquals(word, letters)))
                continue;
            match = level.Words[i];
            return true;
        }
        return false;
    }

    // Asked in every frame of a drag.
    string OnBoard(string word)
    {
        if (!_normalized.TryGetValue(word, out var letters))
            _normalized[word] = letters = StripSpacesUpper(word);
        return letters;
    }
}
