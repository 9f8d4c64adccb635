/*
 * Ties one HintController to the level in play. Initialize builds it from the session, the palette
 * and the cell mapper, marks the letters already known, and only then follows events and restores
 * saved hints. From there on granted reveals, found words and ended drags reach the controller as
 * events, while the board asks for hint colours through IHintColorService. Dismiss undoes this in
 * the same order and disposes the controller last, once no event can reach it.
 */
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Velk.Board.Dragging;
using Velk.Board.Grid;
using Velk.Board.Highlights;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;

namespace Velk.Boosters;

/// <summary>Connects the hints with the level being played.</summary>
public sealed class HintControllerBridge : IHintColorService, IInitializable, IDismissible
{
    [Resolve] readonly HintSideEffects _effects = null!;
    [Resolve] readonly HighlightColorRotator _palette = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly BoardViewController _board = null!;
    [Resolve] readonly PlacementCellMapper _mapper = null!;
    [Resolve] readonly RevealedCellRegistry _revealed = null!;

    /// <summary>
    /// Null until Initialize has run, so the forwarding methods below must not be called sooner.
    /// </summary>
    HintController _controller = null!;

    public void Initialize()
    {
        _controller = new HintController(
            _effects, _palette, _session.Level, _session.IsPlacementFound, _mapper.LogicalToRendered, _revealed);
        // Marked ahead of Restore and of the first reveal, so that the registry the controller was
        // given already holds these cells.
        foreach (var cell in _session.KnownLetters)
            _revealed.Mark(cell, -1);
        this.FollowEvent<HintRevealGrantedEvent>(_controller.Reveal);
        this.FollowEvent<WordFoundEvent>(Forget);
        this.FollowEvent<DragSelectionEndedEvent>(_controller.OnDragEnded);
        // Also false when there is no view at all. Saved hints are then not laid out, but new ones
        // still work, since the events are already followed.
        if (_board.View is { HasLayout: true })
            _controller.Restore(_session.HintStates);
        else
            ConsoleLog.Warning("[HintControllerBridge] Board not ready at Initialize — restore skipped. Fix install ordering.");
    }

    public void Dismiss()
    {
        this.UnfollowEvent<HintRevealGrantedEvent>(_controller.Reveal);
        this.UnfollowEvent<WordFoundEvent>(Forget);
        this.UnfollowEvent<DragSelectionEndedEvent>(_controller.OnDragEnded);
        _controller.Dispose();
    }

    public bool TryGetHintColor(CellPos cell, out Color color, out string word) => _controller.TryGetHintColor(cell, out color, out word);

    public void ConsumeStart(CellPos cell) => _controller.ConsumeStart(cell);

    void Forget(WordFoundEvent found) => _controller.OnWordFound(found.Placement);
}
