/*
 * Plays the butterfly's visit over the board as a chain of tween sequences. When a level begins
 * with a catch under way, Initialize opens the overlay, and Begin holds the loading stream while
 * the label fades and FlyToWord carries the butterfly to its word, where Park lets go of the
 * stream. From then on Refresh compares the last known state with the controller's and sends the
 * butterfly to its button or up and away. _flight and _flaps hold what is moving; both ways of
 * leaving go through TakeOff, which stops them first.
 */
using System.Collections;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.Tools;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Velk.Board.Views;
using Velk.Board.WordList;

namespace Velk.Butterfly;

/// <summary>Lets the butterfly fly: from the board to its word, from there to its button when it was found, or up and away.</summary>
public sealed class ButterflyBoardOverlayViewController : ViewController<ButterflyBoardOverlayView>, IInitializable, IDismissible
{
    const double StartDelay = 0.5;
    const float LabelTime = 1;

    /// <summary>On its word it is a fifth as large.</summary>
    const float ParkedScale = 0.2f;

    const double LeaveTime = 0.6;
    const double FadeTime = 0.3;
    const float EscapeRise = 200;

    [Resolve] readonly BoardViewController _board = null!;
    [Resolve] readonly WordListViewController _wordList = null!;
    [Resolve] readonly ButterflyEventController _butterfly = null!;
    [Resolve] readonly ButterflyGameButtonViewController _button = null!;
    [Resolve] readonly ButterflyAudioSource _sounds = null!;

    ButterflyColor _color;
    ButterflyState _state;
    /// <summary>
    /// Held from Begin until LetBoardGo ends it; null while nothing waits.
    /// </summary>
    SceneLoadingStream? _heldStream;
    Sequence? _flight;
    Routine? _flaps;

    public void Initialize()
    {
        _state = _butterfly.State;
        if (_state == ButterflyState.Catching && _butterfly.ActiveColor is { } color && _board.View is { } board)
        {
            // Build hands the color to the view, so it must be set before Open.
            _color = color;
            Open(_board, board.ButterflyOverlayAnchor);
            _board.Sleep();
            if (_butterfly.CatchingWord is { } word)
                _wordList.View?.MakeRoomBehind(word);
        }
        this.FollowStream<SceneLoadingStream>(Begin, SceneLoadingStream.Order.EarlySetup);
        this.FollowEvent<ButterflyEventStateRefreshEvent>(Refresh);
    }

    public void Dismiss()
    {
        this.UnfollowStream<SceneLoadingStream>(Begin);
        this.UnfollowEvent<ButterflyEventStateRefreshEvent>(Refresh);
        // Stop kills the sequence that would have ended the stream, so the stream is ended right
        // after it.
        Stop();
        LetBoardGo();
    }

    protected override void Build() => view.Show(_color, _board.View!.Transform.Size);

    // The board waits until the butterfly sits on its word.
    void Begin(SceneLoadingStream stream)
    {
        _heldStream = stream;
        if (_state != ButterflyState.Catching || view == null)
        {
            LetBoardGo();
            return;
        }
        view.FlightAnimator.Flap(_color, isFlight: true);
        // Play is called here for the length it returns, then paused until the delay is over. With
        // a length of 2.5 the label takes 1 second and the flight to the word gets 1.5, so the
        // butterfly lands 3 seconds after the start, just as its animation ends.
        var duration = view.FlightAnimator.Play();
        view.FlightAnimator.Pause();
        _flight = Tweens.Sequence()
            .Call(StartDelay, view.FlightAnimator.Resume)
            .Insert(StartDelay, view.Badge.Transform.ScaleTo(0, LabelTime).With(Eases.OutCubic))
            .Insert(StartDelay, view.Badge.FadeTo(0, LabelTime))
            .Insert(StartDelay + LabelTime / 2, view.IconGroup.FadeTo(0, LabelTime / 2))
            .Insert(StartDelay, view.ButterflyImage.FadeTo(1, LabelTime))
            .Call(StartDelay + 0.4, _sounds.PlayStart)
            .Call(StartDelay + LabelTime, () => FlyToWord(duration - LabelTime));
        _flight.TiedTo(view.Object);
    }

    void FlyToWord(float duration)
    {
        view.Badge.Object.Active = false;
        // Without a view for the word the butterfly stays where it is, but the board must be let
        // go all the same.
        if (_butterfly.CatchingWord is not { } word || !_wordList.TryGetWordView(word, out var wordView))
        {
            LetBoardGo();
            return;
        }
        var (root, target) = (view.ButterflyAnimationRoot, wordView.RightAddonParent);
        // An animation no longer than the label's time leaves zero or less for the flight; the
        // tweens still get a positive duration.
        duration = duration > 0 ? duration : 0.01f;
        _flight = Tweens.Sequence()
            .Insert(0, root.ScaleTo(ParkedScale, duration).With(Eases.InOutQuad))
            .Insert(0, root.MoveInWorldTo(target.Position, duration).With(Eases.InOutQuad))
            .Call(duration, () => Park(root, target));
        _flight.TiedTo(root.Object);
    }

    void Park(Transform root, Transform target)
    {
        // Under the word's transform the butterfly goes wherever the word goes. Position and scale
        // are set after that, because they count from the new parent.
        root.Object.SetParent(target.Object);
        root.AnchoredPosition = Vector2.Zero;
        root.Scale = new Vector3(ParkedScale, ParkedScale, 1);
        // Who leaves the level meanwhile takes the board out of sight.
        if (view is { IsActive: true })
            _flaps = view.StartRoutine(FlapNowAndThen());
        LetBoardGo();
    }

    // Between two flaps nothing moves, so nothing has to be drawn.
    IEnumerator FlapNowAndThen()
    {
        var rng = new PCGRandom();
        view.FlightAnimator.Flap(_color, isFlight: false);
        while (true)
        {
            // The upper bound is left out, so it rests 5 to 11 seconds, then waits for the length
            // of the flap itself. The loop has no end of its own: Stop ends it.
            yield return Wait.Seconds(rng.NextInt(5, 12));
            yield return Wait.Seconds(view.FlightAnimator.Play());
        }
    }

    // What is told may be older than what is: the level begins with news of a moment at which no butterfly had come yet.
    void Refresh()
    {
        // Only the step out of Catching starts a flight. A missed word that leaves the butterfly
        // in place changes nothing here, nor does a later step from Waiting to Ready.
        var wasCatching = _state == ButterflyState.Catching;
        _state = _butterfly.State;
        if (!wasCatching || view == null)
            return;
        if (_state == ButterflyState.Idle)
            FlyAway();
        else if (_state != ButterflyState.Catching)
            FlyToButton();
    }

    void FlyToButton()
    {
        _sounds.PlayCorrect();
        TakeOff();
        var root = view.ButterflyAnimationRoot;
        _flight = Tweens.Sequence();
        // Without a button the butterfly fades where it is. Either way the overlay closes after
        // 0.6 + 0.3 = 0.9 seconds.
        if (_button.View is { } button)
            _flight.Insert(0, root.MoveInWorldTo(button.IconRect.Position, LeaveTime).With(Eases.InQuad));
        _flight.Insert(LeaveTime, view.ButterflyImage.FadeTo(0, FadeTime)).Call(LeaveTime + FadeTime, Close);
        _flight.TiedTo(root.Object);
    }

    void FlyAway()
    {
        TakeOff();
        var root = view.ButterflyAnimationRoot;
        // The goal is the overlay's height plus 200: 1200 where it is 1000 high.
        _flight = Tweens.Sequence()
            .Insert(0, root.MoveYTo(view.Transform.Size.Y + EscapeRise, LeaveTime).With(Eases.InQuad))
            .Call(LeaveTime, Close);
        _flight.TiedTo(root.Object);
    }

    /// <summary>
    /// May come at any stage, even while the label still fades. Stopping kills the sequence that
    /// would have let the board go, so that is done here, and label and image get the look they
    /// would have had at its end. The butterfly returns from the word to the overlay before it
    /// flies on.
    /// </summary>
    void TakeOff()
    {
        Stop();
        LetBoardGo();
        view.Badge.Object.Active = false;
        view.ButterflyImage.Color = Color.White;
        view.ButterflyAnimationRoot.Object.SetParent(view.Object);
        view.FlightAnimator.Flap(_color, isFlight: true);
        view.FlightAnimator.Play();
    }

    void Stop()
    {
        _flight?.Kill();
        _flaps?.Stop();
    }

    void LetBoardGo()
    {
        // Cleared before End, so that a second call finds nothing to end and callers need not know
        // whether the board still waits.
        var stream = _heldStream;
        _heldStream = null;
        stream?.End();
    }
}
