using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Quassel.Tools;
using Velk.Board.Levels;

namespace Velk.Board.Session;

/// <summary>
/// Reads a saved level so that whoever uses the record can rely on it: every found word is a word of the level, once, and
/// every cell is one that the booster could have touched. The words of a level can stay while their places change.
/// </summary>
static class LevelSessionReader
{
    public static LevelSessionData? Read(string? json, LevelData level)
    {
        if (QuasselJson.DeserializeOrDefault<LevelSessionData>(json) is not { } data)
            return null;
        data.BonusWords ??= [];
        data.HintStates = FitHints(data.HintStates ?? [], level);
        FitFoundWords(data, level);

        var free = level.FillerCells.ToHashSet();
        data.KnownLetters = [.. (data.KnownLetters ?? []).Where(cell => IsOnBoard(cell.X, cell.Y, level))];
        data.MagnetStates = [.. (data.MagnetStates ?? []).Where(cell => free.Contains(new(cell.X, cell.Y)))];
        // Left of the board lie the rockets that testers count as fired.
        data.FireworksStates = [.. (data.FireworksStates ?? []).Where(cell => cell.X < 0 || (IsOnBoard(cell.X, cell.Y, level) && !free.Contains(new(cell.X, cell.Y))))];
        return data;
    }

    static void FitFoundWords(LevelSessionData data, LevelData level)
    {
        var saved = data.FoundWords ?? [];
        var indices = data.FoundPlacementIndices?.Count == saved.Count ? data.FoundPlacementIndices : null;
        var taken = new HashSet<int>();
        data.FoundWords = [];
        data.FoundPlacementIndices = [];
        for (var i = 0; i < saved.Count; i++)
        {
            var index = FindPlacement(level, saved[i], indices?[i] ?? -1, taken);
            if (!taken.Add(index) || index < 0)
                continue;
            data.FoundWords.Add(level.Words[index].Word);
            data.FoundPlacementIndices.Add(index);
        }
    }

    static List<HintStateData> FitHints(List<HintStateData> hints, LevelData level)
    {
        var taken = new HashSet<int>();
        foreach (var hint in hints)
        {
            hint.PlacementIndex = FindPlacement(level, hint.Word, hint.PlacementIndex, taken);
            taken.Add(hint.PlacementIndex);
            if (hint.Letters is { } letters && !AreLetters(letters, hint.RevealedCount, hint.Word))
                hint.Letters = null;
        }
        return hints.FindAll(hint => hint.PlacementIndex >= 0);
    }

    static bool AreLetters(List<int> letters, int count, string? word) =>
        letters.Count == count && letters.Distinct().Count(letter => letter >= 0 && letter < word?.Length) == count;

    /// <summary>The saved place if the word stands there, else the first other place with its text; -1 when there is none.</summary>
    static int FindPlacement(LevelData level, string word, int saved, HashSet<int> taken)
    {
        if (saved >= 0 && saved < level.Words.Count && level.Words[saved].Word == word)
            return saved;
        for (var i = 0; i < level.Words.Count; i++)
        {
            if (!taken.Contains(i) && string.Equals(level.Words[i].Word, word, StringComparison.OrdinalIgnoreCase))
                return i;
        }
        return -1;
    }

    static bool IsOnBoard(int x, int y, LevelData level) => x >= 0 && x < level.Width && y >= 0 && y < level.Height;
}
