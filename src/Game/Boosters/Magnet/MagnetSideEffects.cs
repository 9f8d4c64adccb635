/*
 * Carries out the magnet's work on the board, the session and the sounds. RecordRemoval makes a
 * removal last; SpawnFlyingLetter then adds the show, calling up the overlay with the first
 * letter. PlayMagnetIllustration runs that overlay and, when it ends, clears everything and tells
 * the caller. Leaving the level clears it early by the same path, so power-ups are unlocked then
 * too.
 */
using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Levels;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;

namespace Velk.Boosters;

public sealed class MagnetSideEffects : IMagnetSideEffects, IDismissible
{
    [Resolve] readonly BoardViewController _board = null!;
    [Resolve] readonly PlacementCellMapper _mapper = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly InteractionManager _interaction = null!;
    [Resolve] readonly MagnetAudioSource _audio = null!;
    [Resolve] readonly MagnetOverlayView.Pool _overlays = null!;
    [Resolve] readonly FlyingLetterView.Pool _letters = null!;

    /// <summary>
    /// Letters in flight, kept until Clear returns them to their pool together.
    /// </summary>
    readonly List<FlyingLetterView> _flying = [];
    /// <summary>
    /// Present from the first flying letter until Clear; null means that there is nothing to show.
    /// </summary>
    MagnetOverlayView? _overlay;

    public void Dismiss() => Clear();

    public void RecordRemoval(CellPos cell)
    {
        // Takes the cell as the level file has it, whereas looking up a letter needs the rendered
        // cell. The session is told even without a view.
        _board.View?.FillerRemovals.Add(cell);
        _session.AddMagnetRemoval(cell);
    }

    public void SpawnFlyingLetter(CellPos cell, float delay)
    {
        if (_board.View is not { } board || board.GetLetterAt(_mapper.LogicalToRendered(cell)) is not { } letter)
            return;
        _overlay ??= _overlays.Spawn(board.MagnetOverlayAnchor);
        var flying = _letters.Spawn(_overlay.FlyingLettersParent);
        // Set after spawning, because the letter hangs under the overlay and must start exactly
        // over the one on the board.
        flying.Transform.Position = letter.Transform.Position;
        flying.Bind(letter.LetterText, _overlay.MagnetRect, delay);
        _flying.Add(flying);
    }

    public void IncrementMagnetUseCount() => _session.IncrementMagnetUseCount();

    public void PlayMagnetIllustration(float totalDuration, Action onComplete)
    {
        // No letter could be spawned, so no animation will end later; answering at once keeps the
        // power-ups from staying locked.
        if (_overlay == null)
        {
            onComplete();
            return;
        }
        _audio.Play(MagnetAudioKey.Start);
        _audio.Play(MagnetAudioKey.Vibrate);
        _overlay.Play(totalDuration, () =>
        {
            // Who leaves the level meanwhile hears no more of it.
            if (_overlay != null)
                _audio.Play(MagnetAudioKey.End);
            Clear();
            onComplete();
        });
    }

    public void LockPowerUps() => _interaction.Block(InteractionManager.PowerupRunning);

    public void UnlockPowerUps() => _interaction.Unblock(InteractionManager.PowerupRunning);

    void Clear()
    {
        _flying.ForEach(_letters.Despawn);
        _flying.Clear();
        if (_overlay is not { } overlay)
            return;
        // Emptied before Despawn, which kills a running sequence and so calls back into Clear.
        // That inner call finds nothing left and returns, and the closing sound stays silent.
        _overlay = null;
        _overlays.Despawn(overlay);
    }
}
