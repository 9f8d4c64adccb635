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

    public int CountSafeCandidates() => new HashSet<CellPos>(Candidates(static _ => true)).Count;

    public bool TryPick(out CellPos cell)
    {
        var pool = Candidates(word => !_volleyWords.Contains(word.Word));
        if (pool.Count == 0)
            pool = Candidates(static _ => true);
        cell = pool.Count > 0 ? pool[dice.NextInt(0, pool.Count)] : default;
        if (pool.Count > 0 && WordAt(cell) is { } word)
            _volleyWords.Add(word.Word);
        return pool.Count > 0;
    }

    public bool IsCellOfFoundWord(CellPos cell) => level.Words.Any(word => isFound(word) && word.Cells().Contains(cell));

    // Plain loops: the first level after a start would wait for queries over such values to be compiled.
    List<CellPos> Candidates(Predicate<WordPlacement> isWanted)
    {
        // Where words cross, a letter may be the last one of the other word.
        var last = new List<CellPos>();
        foreach (var word in level.Words)
        {
            if (HiddenCells(word) is [var only])
                last.Add(only);
        }
        var candidates = new List<CellPos>();
        foreach (var word in level.Words)
        {
            if (!isWanted(word) || HiddenCells(word) is not { Count: > 1 } cells)
                continue;
            foreach (var cell in cells)
            {
                if (!last.Contains(cell))
                    candidates.Add(cell);
            }
        }
        return candidates;
    }

    List<CellPos> HiddenCells(WordPlacement word)
    {
        var cells = new List<CellPos>();
        if (isFound(word))
            return cells;
        foreach (var cell in word.Cells())
        {
            if (!revealed.Contains(cell))
                cells.Add(cell);
        }
        return cells;
    }

    WordPlacement? WordAt(CellPos cell) => level.Words.FirstOrDefault(word => word.Cells().Contains(cell));
}
