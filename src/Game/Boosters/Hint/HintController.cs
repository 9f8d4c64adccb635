using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Velk.Board.Highlights;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;

namespace Velk.Boosters;

/// <summary>Shows the next letter of the word that is known least. A finger that begins on a shown letter takes over its colour.</summary>
/// <param name="level">The level with its words.</param>
/// <param name="isFound">Whether a word was found.</param>
/// <param name="toRendered">Where a cell of the level file is seen.</param>
/// <param name="revealed">All shown letters, by their cells in the level file.</param>
public sealed class HintController(
    IHintSideEffects effects, HighlightColorRotator palette, LevelData level, Predicate<WordPlacement> isFound,
    Func<CellPos, CellPos> toRendered, RevealedCellRegistry revealed)
{
    readonly List<HintedWord> _words = [];

    /// <summary>The word whose dots have made way for a finger.</summary>
    HintedWord? _consumed;

    public void Reveal()
    {
        if (FindTarget() is not { } target)
        {
            ConsoleLog.Error("[HintController] Reveal called with no eligible word — shouldn't happen in practice.");
            return;
        }
        effects.PlayHintSound();
        var word = _words.Find(word => word.Placement == target) ?? Begin(target, palette.GetNext().Index);
        var letter = target.Cells().ToList().FindIndex(cell => !revealed.Contains(cell));
        word.Letters.Add(letter);
        effects.SaveHintState(IndexOf(target), target.Word, word.ColorIndex, word.Letters);
        effects.SwellWordInList(target.Word);
        // Last: a word that is complete now is found at once, and takes its dots and its record away.
        Show(word, letter, isNew: true);
    }

    public bool TryGetHintColor(CellPos cell, out Color color, out string word)
    {
        var hinted = FindShown(cell);
        color = hinted == null ? default : palette.PeekAt(hinted.ColorIndex);
        word = hinted?.Placement.Word ?? "";
        return hinted != null;
    }

    public void ConsumeStart(CellPos cell)
    {
        _consumed = FindShown(cell);
        if (_consumed != null)
            HideDots(_consumed);
    }

    public void OnDragEnded()
    {
        if (_consumed is { } word)
            word.Cells.ForEach(cell => AddDot(word, cell));
        _consumed = null;
    }

    public void OnWordFound(WordPlacement? placement)
    {
        if (_words.Find(word => word.Placement == placement) is not { } word)
            return;
        HideDots(word);
        _words.Remove(word);
        if (_consumed == word)
            _consumed = null;
        effects.RemoveHintState(IndexOf(word.Placement), word.Placement.Word);
    }

    /// <summary>Brings back what hints had shown when the level was left.</summary>
    public void Restore(IEnumerable<HintStateData> states)
    {
        // A word that becomes complete changes the saved ones.
        foreach (var state in states.ToList())
        {
            if (FindPlacement(state) is not { } placement || isFound(placement) || _words.Exists(word => word.Placement == placement)
                || state.RevealedCount < 1 || state.RevealedCount > placement.Length
                || state.ColorIndex < 0 || state.ColorIndex >= palette.PaletteCount)
                continue;
            palette.MarkUsed(state.ColorIndex);
            var word = Begin(placement, state.ColorIndex);
            word.Letters.AddRange(state.Letters ?? Enumerable.Range(0, state.RevealedCount));
            foreach (var letter in word.Letters.ToList())
                Show(word, letter);
        }
    }

    public void Dispose()
    {
        _words.ForEach(HideDots);
        _words.Clear();
        _consumed = null;
    }

    /// <summary>Among the words not found yet the one with the fewest shown letters; of several the longest, then the first.</summary>
    WordPlacement? FindTarget() => level.Words
        .Where(word => !isFound(word))
        .Select(word => (Word: word, Hidden: word.Cells().Count(cell => !revealed.Contains(cell))))
        .Where(word => word.Hidden > 0)
        .OrderBy(word => word.Word.Length - word.Hidden).ThenByDescending(word => word.Word.Length)
        .FirstOrDefault().Word;

    HintedWord Begin(WordPlacement placement, int colorIndex)
    {
        var word = new HintedWord(placement, colorIndex);
        _words.Add(word);
        effects.TintWordInList(placement.Word, palette.PeekAt(colorIndex));
        return word;
    }

    void Show(HintedWord word, int letter, bool isNew = false)
    {
        var cell = word.Placement.Cells().ElementAt(letter);
        var seen = toRendered(cell);
        word.Cells.Add(seen);
        // While a finger draws over the word, its dots come back all together.
        if (word != _consumed)
            AddDot(word, seen, isNew);
        revealed.Mark(cell, word.ColorIndex);
    }

    void AddDot(HintedWord word, CellPos cell, bool isNew = false)
    {
        if (effects.SpawnHighlight(cell, palette.PeekAt(word.ColorIndex), word.ColorIndex) is not { } dot)
            return;
        word.Dots.Add(dot);
        if (isNew)
            effects.Stamp(dot);
        effects.MarkLetterWhite(cell);
    }

    void HideDots(HintedWord word)
    {
        for (var i = 0; i < word.Dots.Count; i++)
        {
            effects.DespawnHighlight(word.Dots[i]);
            effects.UnmarkLetterWhite(word.Cells[i]);
        }
        word.Dots.Clear();
    }

    HintedWord? FindShown(CellPos cell) => _words.Find(word => word.Dots.Count > 0 && word.Cells.Contains(cell));

    int IndexOf(WordPlacement placement) => level.Words.ToList().IndexOf(placement);

    WordPlacement? FindPlacement(HintStateData state)
    {
        if (string.IsNullOrEmpty(state.Word))
            return null;
        if (state.PlacementIndex >= 0 && state.PlacementIndex < level.Words.Count && level.Words[state.PlacementIndex].Word == state.Word)
            return level.Words[state.PlacementIndex];
        return level.Words.FirstOrDefault(word => word.Word == state.Word);
    }
}
