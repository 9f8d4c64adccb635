/*
 * Records in the session data what hints, magnet and fireworks have done, and saves after each
 * change. Hints are kept per word until RemoveHintState turns their letters into known cells,
 * which outlive the word's own entry. Magnet and fireworks cells are kept once each, so adding one
 * again neither changes nor saves anything.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Velk.Board.Levels;

namespace Velk.Board.Session;

/// <summary>What the boosters have done to the level. Cells are those of the level file, however the board is drawn.</summary>
public sealed partial class LevelSessionTracker
{
    /// <summary>The magnet was used once more.</summary>
    public event Action? MagnetUsedCountChanged;

    /// <summary>
    /// This is the list itself. Clear replaces the whole record, so a reference kept across it
    /// still shows the old one.
    /// </summary>
    public IReadOnlyList<HintStateData> HintStates => _data.HintStates;

    /// <summary>Letters that hints showed in words found since.</summary>
    public IEnumerable<CellPos> KnownLetters => _data.KnownLetters.Select(static letter => new CellPos(letter.X, letter.Y));

    public IReadOnlyList<MagnetStateData> MagnetStates => _data.MagnetStates;

    public IReadOnlyList<FireworksStateData> FireworksStates => _data.FireworksStates;

    public int MagnetUsedCount => _data.MagnetUsedCount;

    /// <summary>Remembers which letters of a word the hints have shown, and in which colour.</summary>
    public void SetHintState(int placementIndex, string word, int colorIndex, IReadOnlyCollection<int> letters)
    {
        // The count and the letters are written together below, because LevelSessionReader drops a
        // list whose length differs from RevealedCount.
        var state = _data.HintStates.Find(state => IsOf(state, placementIndex, word));
        if (state == null)
            _data.HintStates.Add(state = new HintStateData { Word = word });
        (state.PlacementIndex, state.ColorIndex) = (placementIndex, colorIndex);
        (state.RevealedCount, state.Letters) = (letters.Count, [.. letters]);
        Save();
    }

    public void RemoveHintState(int placementIndex, string word)
    {
        // A state without a place has no cells to look up, so it is only removed below.
        foreach (var state in _data.HintStates.Where(state => IsOf(state, placementIndex, word) && state.PlacementIndex >= 0))
        {
            var cells = Level.Words[state.PlacementIndex].Cells().ToList();
            // Without a list the first letters are meant: a RevealedCount of 3 gives 0, 1 and 2.
            var letters = state.Letters ?? [.. Enumerable.Range(0, state.RevealedCount)];
            _data.KnownLetters.AddRange(letters.Select(letter => new KnownLetterData { X = cells[letter].X, Y = cells[letter].Y }));
        }
        // Comes after the loop, which still needs the states to find their cells.
        _data.HintStates.RemoveAll(state => IsOf(state, placementIndex, word));
        Save();
    }

    /// <summary>For testers: no letter has been shown.</summary>
    public void ForgetHints()
    {
        _data.HintStates.Clear();
        _data.KnownLetters.Clear();
        Save();
    }

    public void AddMagnetRemoval(CellPos cell)
    {
        if (_data.MagnetStates.Exists(state => (state.X, state.Y) == (cell.X, cell.Y)))
            return;
        _data.MagnetStates.Add(new MagnetStateData { X = cell.X, Y = cell.Y });
        Save();
    }

    public void IncrementMagnetUseCount()
    {
        _data.MagnetUsedCount++;
        Save();
        // Raised after saving, so that listeners find the new count in the record and in the
        // store.
        MagnetUsedCountChanged?.Invoke();
    }

    public void AddFireworksReveal(CellPos cell)
    {
        if (_data.FireworksStates.Exists(state => (state.X, state.Y) == (cell.X, cell.Y)))
            return;
        _data.FireworksStates.Add(new FireworksStateData { X = cell.X, Y = cell.Y });
        Save();
    }

    public void RemoveFireworksReveal(CellPos cell)
    {
        if (_data.FireworksStates.RemoveAll(state => (state.X, state.Y) == (cell.X, cell.Y)) > 0)
            Save();
    }

    /// <summary>
    /// A state without a place is matched by its text, any other by its place alone, so equal words
    /// at places 2 and 5 keep separate hints.
    /// </summary>
    static bool IsOf(HintStateData state, int placementIndex, string word) =>
        state.PlacementIndex < 0 ? state.Word == word : state.PlacementIndex == placementIndex;
}
