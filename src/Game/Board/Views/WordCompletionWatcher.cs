/*
 * Waits for CellRevealed and looks through the level's words for those that the new cell
 * completes. Each such word that is not yet found goes to WordCompletionSideEffects, with a colour
 * taken from its revealed cells.
 */
using System.Collections.Generic;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Levels;
using Velk.Board.Session;

namespace Velk.Board.Views;

/// <summary>A word whose every letter has been shown is found.</summary>
public sealed class WordCompletionWatcher : IInitializable, IDismissible
{
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly RevealedCellRegistry _revealed = null!;
    [Resolve] readonly WordCompletionSideEffects _sideEffects = null!;

    public void Initialize() => _revealed.CellRevealed += Check;

    public void Dismiss() => _revealed.CellRevealed -= Check;

    void Check(CellPos cell)
    {
        foreach (var word in _session.Level.Words)
        {
            var cells = word.Cells().ToList();
            // The registry stores a cell before it raises the event, so the new one counts here.
            // Where two words cross, one cell can complete both.
            if (cells.Contains(cell) && cells.TrueForAll(_revealed.Contains) && !_session.IsPlacementFound(word))
                _sideEffects.EmitWordFound(word, ColorOf(cells));
        }
    }

    /// <summary>
    /// The first coloured cell in word order decides: -1, 2, 5 gives 2. With none, -1 makes
    /// EmitWordFound take the rotator's next colour.
    /// </summary>
    int ColorOf(List<CellPos> cells)
    {
        foreach (var cell in cells)
        {
            if (_revealed.GetColorIndex(cell) is >= 0 and var color)
                return color;
        }
        return -1;
    }
}
