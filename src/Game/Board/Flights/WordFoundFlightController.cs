/*
 * Turns each WordFoundEvent into a flight of letters from the board to the word list. Fly gathers
 * the letters with TryCollect, counts the flight in at the gate and starts the animator, which
 * calls Land on arrival and releases the gate at the end. Where no flight can be made, Land runs
 * at once, so the sound and the landed event still come; without a view nothing happens.
 */
using System.Collections.Generic;
using System.Numerics;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Velk.Board.Dragging;
using Velk.Board.Layouts;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;
using Velk.Board.WordList;

namespace Velk.Board.Flights;

/// <summary>Sends the letters of a found word home to the list.</summary>
public sealed class WordFoundFlightController : ViewController<WordFoundFlightAnimator>, IInitializable, IDismissible
{
    [Resolve] readonly GameUILayoutController _gameUILayout = null!;
    [Resolve] readonly BoardViewController _boardVC = null!;
    [Resolve] readonly IWordListController _wordList = null!;
    [Resolve] readonly WordAudioSource _wordAudio = null!;
    [Resolve] readonly WordFlightGate _gate = null!;

    public void Initialize()
    {
        if (_gameUILayout.isOpen)
            Open(_gameUILayout, _gameUILayout.GameComponentsHolder);
        this.FollowEvent<WordFoundEvent>(Fly);
    }

    /// <summary>
    /// Unfollows first, so that no new flight starts; KillAll then skips Land but still releases
    /// the gate.
    /// </summary>
    public void Dismiss()
    {
        this.UnfollowEvent<WordFoundEvent>(Fly);
        view?.KillAll();
    }

    protected override void Build()
    {
    }

    void Fly(WordFoundEvent found)
    {
        if (view == null)
            return;
        var letters = new List<FlyingLetter>();
        if (found.Placement is not { } placement || !TryCollect(found, placement, letters, out var size))
        {
            Land(found.Placement);
            return;
        }
        _gate.FlightStarted();
        // The gate is released by onEnded rather than onLanded, because a broken-off flight never
        // reports a landing.
        view.Animate(letters, size, letterStagger: 0, arcHeight: 0, onLetterArrived: null, () => Land(placement), _gate.FlightLanded);
    }

    bool TryCollect(WordFoundEvent found, WordPlacement placement, List<FlyingLetter> letters, out float size)
    {
        if (!_wordList.TryGetLetterTargets(placement.Word, out var targets, out size) || targets.Count != placement.Length)
            return false;
        // Without spaces, letter i belongs to cell i: NEW YORK then has its Y at 3.
        var shown = placement.AccentedDisplay.Replace(" ", "");
        var run = new DragPathSnap.Path(found.RunStart, found.RunDir, placement.Length);
        for (var i = 0; i < run.Length; i++)
        {
            // One missing label gives up the whole flight; the list may be part filled by then,
            // and Fly ignores it.
            if (_boardVC.View?.GetLetterAt(run[i])?.LetterText is not { } label)
                return false;
            var source = new Vector2(label.Transform.Position.X, label.Transform.Position.Y);
            letters.Add(new FlyingLetter(label, label.Text, source, targets[i], i < shown.Length ? shown[i].ToString() : label.Text));
        }
        return true;
    }

    void Land(WordPlacement? placement)
    {
        _wordAudio.PlayWordFoundAnimationDone();
        this.SendEvent(new WordFoundFlightLandedEvent(placement));
    }
}
