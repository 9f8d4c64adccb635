using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.Tools;
using Velk.Board.Levels;
using Velk.Board.Views;

namespace Velk.Boosters;

/// <summary>Finds letters worth showing: never the last hidden one of a word, and each time another word while there are any.</summary>
public sealed class FireworksCellPicker(LevelData level, RevealedCellRegistry revealed, Predicate<WordPlacement> isFound, PCGRandom dice)
{
    readonly HashSet<string> _volleyWords = [];

    public int CountSafeCandidates() => Candidates().Select(candidate => candidate.Cell).Distinct().Count();

    public bool TryPick(out CellPos cell)
    {
        var candidates = Candidates().ToLookup(candidate => _volleyWords.Contains(candidate.Word.Word));
        var pool = (candidates.Contains(false) ? candidates[false] : candidates[true]).ToList();
        cell = pool.Count > 0 ? pool[dice.NextInt(0, pool.Count)].Cell : default;
        if (pool.Count > 0 && WordAt(cell) is { } word)
            _volleyWords.Add(word.Word);
        return pool.Count > 0;
    }

    public bool IsCellOfFoundWord(CellPos cell) => level.Words.Any(word => isFound(word) && word.Cells().Contains(cell));

    List<(CellPos Cell, WordPlacement Word)> Candidates()
    {
        var hidden = level.Words.Where(word => !isFound(word))
            .Select(word => (Word: word, Cells: word.Cells().Where(cell => !revealed.Contains(cell)).ToList())).ToList();
        // Where words cross, a letter may be the last one of the other word.
        var last = hidden.Where(word => word.Cells.Count == 1).Select(word => word.Cells[0]).ToHashSet();
        return [.. hidden.Where(word => word.Cells.Count > 1)
            .SelectMany(word => word.Cells.Where(cell => !last.Contains(cell)).Select(cell => (cell, word.Word)))];
    }

    WordPlacement? WordAt(CellPos cell) => level.Words.FirstOrDefault(word => word.Cells().Contains(cell));
}
