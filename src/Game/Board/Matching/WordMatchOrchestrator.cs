using System;
using System.Collections.Generic;
using Velk.Board.Dragging;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Words;

namespace Velk.Board.Matching;

/// <summary>Decides what a selected run of cells means: a word of the level, a bonus word, one found already, or nothing.</summary>
public sealed class WordMatchOrchestrator(
    WordValidator validator, DictionaryService dictionary, FoundWords foundWords, PlacementCellMapper mapper)
{
    const int MinBonusWordLength = 2;

    readonly HashSet<string> _bonusWords = new(StringComparer.OrdinalIgnoreCase);
    LevelData? _level;

    public void SetLevel(LevelData? level)
    {
        _level = level;
        _bonusWords.Clear();
    }

    public void RestoreBonusWords(IEnumerable<string> words) => _bonusWords.UnionWith(words);

    /// <summary>Looks only for words of the level.</summary>
    /// <param name="input">The letters of the run.</param>
    /// <param name="path">Where they were selected.</param>
    /// <param name="placement">The word they are.</param>
    /// <param name="run">Where its capsule belongs.</param>
    public WordMatchResult TryMatchLevelOnly(string? input, DragPathSnap.Path path, out WordPlacement? placement, out DragPathSnap.Path run)
    {
        (placement, run) = (null, default);
        if (string.IsNullOrEmpty(input) || _level == null)
            return WordMatchResult.None;
        if (FindByCells(path, isFound: false, out placement, out run))
            return WordMatchResult.LevelWord;
        if (FindByCells(path, isFound: true, out placement, out _))
            return WordMatchResult.DuplicateLevelWord;

        // The same letters may stand elsewhere by chance: the word counts, and its capsule stays where the finger drew.
        if (validator.TryMatchTextUnfound(input, _level, foundWords, out placement))
        {
            run = path;
            return WordMatchResult.LevelWord;
        }
        return validator.HasFoundTextMatch(input, _level, foundWords) && validator.TryMatch(input, _level, out placement)
            ? WordMatchResult.DuplicateLevelWord
            : WordMatchResult.None;
    }

    /// <summary>Looks for words of the level and, when there is none, for a bonus word.</summary>
    public WordMatchResult TryMatch(string? input, DragPathSnap.Path path, out WordPlacement? placement, out DragPathSnap.Path run)
    {
        var result = TryMatchLevelOnly(input, path, out placement, out run);
        if (result != WordMatchResult.None || string.IsNullOrEmpty(input))
            return result;
        var word = input.ToUpperInvariant();
        if (word.Length < MinBonusWordLength || !dictionary.Contains(word))
            return WordMatchResult.None;
        return _bonusWords.Add(word) ? WordMatchResult.BonusWord : WordMatchResult.DuplicateBonusWord;
    }

    /// <summary>
    /// Tries what the finger selected at the end and, for words of the level only, what it selected a moment before, so
    /// that letting go a little late or early does no harm.
    /// </summary>
    /// <param name="candidatesNewestFirst">The letters and their runs.</param>
    /// <param name="placement">The word of the level that was found.</param>
    /// <param name="run">Where its capsule belongs.</param>
    /// <param name="sawDuplicate">Whether one of them was a word found already.</param>
    public WordMatchResult TryMatchLookback(
        IEnumerable<(string Text, DragPathSnap.Path Path)> candidatesNewestFirst,
        out WordPlacement? placement, out DragPathSnap.Path run, out bool sawDuplicate)
    {
        sawDuplicate = false;
        var isNewest = true;
        foreach (var (text, path) in candidatesNewestFirst)
        {
            var result = isNewest ? TryMatch(text, path, out placement, out run) : TryMatchLevelOnly(text, path, out placement, out run);
            isNewest = false;
            if (result is WordMatchResult.LevelWord or WordMatchResult.BonusWord or WordMatchResult.DuplicateBonusWord)
                return result;
            sawDuplicate |= result == WordMatchResult.DuplicateLevelWord;
        }
        (placement, run) = (null, default);
        return WordMatchResult.None;
    }

    /// <summary>Whether the path covers exactly the cells of the word, in either direction.</summary>
    public bool RunMatches(DragPathSnap.Path path, WordPlacement placement, out DragPathSnap.Path run)
    {
        run = default;
        var own = mapper.RunOf(placement);
        if (path != own && path != own.Reversed)
            return false;
        run = own;
        return true;
    }

    bool FindByCells(DragPathSnap.Path path, bool isFound, out WordPlacement? placement, out DragPathSnap.Path run)
    {
        foreach (var word in _level!.Words)
        {
            if (foundWords.IsFound(word) != isFound || !RunMatches(path, word, out run))
                continue;
            placement = word;
            return true;
        }
        (placement, run) = (null, default);
        return false;
    }
}
