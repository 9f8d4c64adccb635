/*
 * Plays a looping demonstration of drawing one word of the level, with a moving hand and a
 * highlight that stretches behind it. Begin picks the target word and requests a run; BuildModel
 * and OnRunStarted both rely on that target. A selection by the player hides the demonstration
 * until it ends, and a found word completes the tutorial. OnRunCompleted gives back what
 * OnRunStarted took.
 */
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Factory;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Tervin.Trellan.Tutorials;
using Velk.Board.Grid;
using Velk.Board.Layouts;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.Views;

namespace Velk.Board.Lessons;

/// <summary>Shows a new player how a word is drawn, again and again, until one is found.</summary>
public sealed class SwipeTutorial : BaseTutorial
{
    const float SWIPE_DURATION = 1.2f;
    const float PAUSE_BETWEEN_LOOPS = 0.4f;
    const float START_DELAY = 0.3f;

    static readonly Color HighlightColor = Color.Lerp(Palette.Paper, Color.Hex("FFD933"), 0.55f);

    /// <summary>The finger touches a letter low, so that it can be read.</summary>
    static readonly Vector2 Touch = new(0, -0.2f);

    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly BoardViewController _board = null!;
    [Resolve] readonly GameUILayoutController _layout = null!;
    [Resolve] readonly HighlightView.Pool _highlightPool = null!;
    [Resolve] readonly ObjectFactory<TutorialHand> _handFactory = null!;
    [Resolve] readonly PlacementCellMapper _mapper = null!;

    WordPlacement? _target;
    HighlightView? _highlight;
    TutorialHand? _hand;
    Vector2 _start;
    Vector2 _end;
    float _cellSize;
    Tween? _sequence;

    public override string Key => "swipe";

    public override TutorialDataModel BuildModel() => new()
    {
        TextLocalizationKey = "Tutorial1",
        TextFormatArg = _target!.Word,
        TextPlace = _layout.PlaceLesson(),
        StartDelayInSeconds = 0.5f,
        NeedsFade = false,
    };

    public override void OnRunStarted()
    {
        var board = _board.View!;
        var run = _mapper.RunOf(_target!);
        _start = board.GetCellCenterLocalPosition(run.StartCell);
        _end = board.GetCellCenterLocalPosition(run.EndCell);
        _cellSize = board.CellSize;
        _highlight = _highlightPool.Spawn(board.HighlightOverlay);
        _highlight.SetColor(HighlightColor);
        // Above the letters, which the hand covers.
        _hand = _handFactory.Spawn(board.MagnetOverlayAnchor);
        // Puts highlight and hand on the first cell now, since the tween does not call Show until
        // its start delay is over.
        Show(0);
        // Repeats without end, so it stops only when OnRunCompleted kills it or the board object
        // it is tied to goes away.
        _sequence = Tweens.Sequence()
            .Insert(START_DELAY, Tweens.Number(0, 1, SWIPE_DURATION, Show).With(Eases.InOutSine))
            .Wait(PAUSE_BETWEEN_LOOPS)
            .Repeat(-1)
            .TiedTo(board.Object);
    }

    public override void OnRunCompleted()
    {
        // The tween goes first, because Show uses the highlight and the hand that are released and
        // cleared below.
        _sequence?.Kill();
        _highlightPool.Despawn(_highlight);
        if (_hand.Exists())
            _hand.Object.Destroy();
        (_highlight, _hand) = (null, null);
    }

    protected override void SubscribeTriggers()
    {
        this.FollowStream<SceneLoadingStream>(Begin, SceneLoadingStream.Order.SceneReady);
        this.FollowEvent<WordFoundEvent>(End);
        this.FollowEvent<ISelectionStartedEvent>(StepAside);
        this.FollowEvent<ISelectionEndedEvent>(ComeBack);
    }

    protected override void UnsubscribeTriggers()
    {
        this.UnfollowStream<SceneLoadingStream>(Begin);
        this.UnfollowEvent<WordFoundEvent>(End);
        this.UnfollowEvent<ISelectionStartedEvent>(StepAside);
        this.UnfollowEvent<ISelectionEndedEvent>(ComeBack);
    }

    void Begin(SceneLoadingStream stream)
    {
        // Comes before the checks, so that the stream is ended even when no lesson is started.
        stream.End();
        if (IsCompleted || _board.View is not { HasLayout: true })
            return;
        // A line from side to side is easier to follow than one up or down.
        var words = _session.Level.Words;
        // Takes the first word that is not vertical, diagonals included, and otherwise the first
        // word of all. A level without words gives null, and then no run is requested.
        _target = words.FirstOrDefault(word => word.Direction is not (WordDirection.N or WordDirection.S)) ?? words.FirstOrDefault();
        if (_target != null)
            RequestRun();
    }

    void End()
    {
        // Without a target no run was requested, so a found word does not complete the lesson.
        if (_target != null)
            Complete();
    }

    // Two hands on one board are one too many.
    void StepAside() => SetShown(false);

    void ComeBack() => SetShown(true);

    void SetShown(bool isShown)
    {
        // Selections can also start before a run or after it, when there is no hand. The highlight
        // is set and cleared together with the hand. Hiding does not pause the tween, so both may
        // come back further along the word.
        if (_hand != null)
            _hand.Object.Active = _highlight!.Object.Active = isShown;
    }

    /// <summary>
    /// Share runs from 0 at the first cell to 1 at the last. With cells of 100 and a word from (0,
    /// 0) to (300, 0), a share of 0.5 ends the highlight at (150, 0) and puts the hand at (150,
    /// -20).
    /// </summary>
    void Show(float share)
    {
        var finger = Vector2.Lerp(_start, _end, share);
        _highlight!.SetSpan(_start, finger, _cellSize);
        _hand!.Transform.AnchoredPosition = finger + Touch * _cellSize;
    }
}
