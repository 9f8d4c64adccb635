/*
 * Carries out on the board, the inventory, the session and the button what FireworksController
 * decides. For each shot the controller calls Spend, then StartLaunch, whose callback leads to
 * ApplyImpact; the last landing leads to StartButtonExit. Cells arrive as the level file has them
 * and are mapped to rendered ones just before the board is touched. Without a button view the
 * callbacks run at once, so the controller's count of shots still reaches zero.
 */
using System;
using System.Collections.Generic;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Core;
using Tervin.Trellan.Items;
using Velk.Board.Grid;
using Velk.Board.Highlights;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;

namespace Velk.Boosters;

public sealed class FireworksSideEffects : IFireworksSideEffects
{
    const float ExitDuration = 0.5f;

    [Resolve] readonly BoardViewController _board = null!;
    [Resolve] readonly HighlightView.Pool _highlights = null!;
    [Resolve] readonly HighlightColorRotator _palette = null!;
    [Resolve] readonly RevealedCellRegistry _revealed = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly LevelFlowAudioSource _audio = null!;
    [Resolve] readonly FinalInventory _inventory = null!;
    [Resolve] readonly PlacementCellMapper _mapper = null!;
    [Resolve] readonly FireworksViewController _button = null!;

    /// <summary>
    /// Keyed by level-file cells, as WordPlacement.Cells gives them, so OnWordFound can look dots
    /// up without mapping.
    /// </summary>
    readonly Dictionary<CellPos, HighlightView> _dotsByCell = [];

    public void ReplayRevealNoAnim(CellPos cell, int fireworkIndex)
    {
        // A second dot on the same cell would replace the first in the dictionary, and the first
        // could no longer be despawned.
        if (_board.View is not { } board || _dotsByCell.ContainsKey(cell))
            return;
        var seen = _mapper.LogicalToRendered(cell);
        if (board.GetLetterAt(seen) == null)
            return;
        _dotsByCell[cell] = board.ShowDot(_highlights, seen, _palette.FireworkSlotColor(fireworkIndex));
        board.LetterTinting.MarkWhite(seen);
    }

    public void Spend(CellPos cell) => PersistentData.SaveTogether(() =>
    {
        _inventory.Add<FireworksInventoryItem>(-1, "Use");
        _session.AddFireworksReveal(cell);
        // Marked before the flight, so the next pick, 0.3 seconds later, already leaves this
        // letter out even if the rocket is still in the air.
        _revealed.Mark(cell, -1);
    });

    public void StartLaunch(int fireworkIndex, CellPos targetCell, Action onImpact)
    {
        if (_button.View is not { } view)
        {
            // Runs inside the controller's LaunchNext, so the landing is complete before
            // StartLaunch returns.
            onImpact();
            return;
        }
        _audio.PlayFireworksEachFire();
        view.Rockets[fireworkIndex].Launch(_board.WorldPosOf(_mapper.LogicalToRendered(targetCell)), onImpact);
    }

    public void ApplyImpact(int fireworkIndex, CellPos cell)
    {
        _button.View?.Rockets[fireworkIndex].Burst();
        _audio.PlayFireworksEachHit();
        // The letter was saved in Spend; only its dot waits for the impact.
        ReplayRevealNoAnim(cell, fireworkIndex);
    }

    public void RetireStand() => _button.View?.FadeBase(ExitDuration);

    public void StartButtonExit(Action onComplete)
    {
        if (_button.View is { } view)
            view.SlideOutAndFade(ExitDuration, onComplete);
        else
            onComplete();
    }

    public void HideButtonPermanently() => _button.View?.HideImmediately();

    /// <summary>A found word needs its dots no more. Their letters stay known: in a word that crosses it, nobody pays for them.</summary>
    public void OnWordFound(WordPlacement placement)
    {
        foreach (var cell in placement.Cells())
        {
            // Only cells with a rocket's dot are touched, so the white mark of other letters in
            // the word is left alone here.
            if (!_dotsByCell.Remove(cell, out var dot))
                continue;
            _highlights.Despawn(dot);
            _board.View?.LetterTinting.UnmarkWhite(_mapper.LogicalToRendered(cell));
        }
    }
}
