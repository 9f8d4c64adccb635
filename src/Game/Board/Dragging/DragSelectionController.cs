/*
 * Runs a drag from touch to release. Begin starts the trail and the capsule, Move only stores
 * where the finger is, and Tick lets Follow bring letters, capsule, sound and haptics up to date,
 * so several moves between two ticks cost one update. A drag closes through End, be it by a found
 * word, a lifted finger, a blocked board or a new touch. _isDragging guards Tick and Submit, since
 * trail and highlight mean something only after Begin. Initialize builds the helpers before it
 * subscribes to input, and Dismiss undoes the subscriptions.
 */
using System.Numerics;
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.General;
using Tervin.Trellan.Levels;
using Velk.Board.Grid;
using Velk.Board.Highlights;
using Velk.Board.Layouts;
using Velk.Board.Levels;
using Velk.Board.Matching;
using Velk.Board.Session;
using Velk.Board.Views;
using Velk.Board.Words;

namespace Velk.Board.Dragging;

/// <summary>
/// Lets the finger draw words on the board. All that is seen follows it in the very frame; what it has drawn is looked up
/// while it moves and, with a little patience, when it lets go.
/// </summary>
/// <param name="autoSubmitLevelWords">Whether a word of the level counts as soon as it is drawn, before the finger lets go.</param>
public sealed partial class DragSelectionController(bool autoSubmitLevelWords) : IInitializable, IDismissible
{
    [Resolve] readonly BoardViewController _boardVC = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly WordValidator _validator = null!;
    [Resolve] readonly TriedWordsCache _tried = null!;
    [Resolve] readonly FoundWords _foundWords = null!;
    [Resolve] readonly DictionaryService _dictionary = null!;
    [Resolve] readonly ILanguageService _languages = null!;
    [Resolve] readonly HighlightView.Pool _pool = null!;
    [Resolve] readonly HighlightColorRotator _rotator = null!;
    [Resolve] readonly WordAudioSource _wordAudio = null!;
    [Resolve] readonly DragSelectionAudioSource _audio = null!;
    [Resolve] readonly DragSelectionHapticSource _haptics = null!;
    [Resolve] readonly InteractionManager _interaction = null!;
    [Resolve] readonly PlacementCellMapper _mapper = null!;
    [Resolve(false)] readonly IHintColorService? _hintColors;

    readonly DragTrail _trail = new();
    DragHighlight _highlight = null!;
    WordMatchOrchestrator _matcher = null!;
    BoardView? _board;
    bool _isDragging;

    public void Initialize()
    {
        LoadDictionary();
        _highlight = new DragHighlight(_pool, _rotator);
        _matcher = new WordMatchOrchestrator(_validator, _dictionary, _foundWords, _mapper);
        _matcher.SetLevel(_session.Level);
        _board = _boardVC.View;
        // Without a laid-out board no input is followed, but found words still are.
        if (_board is { HasLayout: true })
        {
            _board.InputView.OnDown += Begin;
            _board.InputView.OnDragMoved += Move;
            _board.InputView.OnTick += Tick;
            _board.InputView.OnUp += Submit;
            Restore();
        }
        this.FollowEvent<WordFoundEvent>(MarkFound);
    }

    public void Dismiss()
    {
        this.UnfollowEvent<WordFoundEvent>(MarkFound);
        if (_board == null)
            return;
        // Removing a handler that was not added does nothing, so this also works for a board that
        // had no layout.
        _board.InputView.OnDown -= Begin;
        _board.InputView.OnDragMoved -= Move;
        _board.InputView.OnTick -= Tick;
        _board.InputView.OnUp -= Submit;
        _audio.ReleaseLetters();
    }

    void Begin(Vector2 finger)
    {
        // A surface that was switched off has let go without a word.
        if (_isDragging)
            End(isSuccess: false);
        // _isDragging stays false here, so the ticks and the release of a touch beside the grid or
        // on a blocked board do nothing.
        if (_interaction.IsBlocked(InteractionGroup.Game) || !_board!.TryCellAtLocalPoint(finger, out var cell))
            return;

        _isDragging = true;
        _trail.Begin(_board, cell, finger);
        var color = _highlight.Begin(_board, cell, TakeHintColor(cell));
        this.SendEvent(new DragSelectionStartedEvent(color));
        this.SendEvent(new WordHighlightChangedEvent(_trail.Text));
        // The sound counts letters from 1 and the haptics count places from 0; both mean the first
        // letter here.
        _audio.PlayLetter(1);
        _haptics.PlayDragStart();
        _haptics.PlayLetter(0);
    }

    /// <summary>
    /// Null, also when there is no hint service, makes the highlight take the next colour of the
    /// palette.
    /// </summary>
    Tervin.Engine.Color? TakeHintColor(CellPos cell)
    {
        if (_hintColors == null || !_hintColors.TryGetHintColor(cell, out var color, out _))
            return null;
        _hintColors.ConsumeStart(cell);
        return color;
    }

    void Move(Vector2 finger) => _trail.Finger = finger;

    void Tick()
    {
        if (!_isDragging)
            return;
        if (_interaction.IsBlocked(InteractionGroup.Game))
        {
            End(isSuccess: false);
            return;
        }
        Follow();
        if (autoSubmitLevelWords && IsWorthATry())
            SubmitEarly();
    }

    /// <summary>Shows what the finger selects now.</summary>
    void Follow()
    {
        var before = _trail.Path;
        // The path can change while its letters stay the same, so this event depends on the text
        // and the highlight below on the path.
        if (_trail.Follow())
            this.SendEvent(new WordHighlightChangedEvent(_trail.Text));
        _trail.Remember();
        // The capsule follows the finger even while the selected cells stay the same, so this
        // comes before the early return.
        _highlight.Reach(_trail.End);
        var path = _trail.Path;
        // Growing from 3 cells to 5 gives added = 2 and haptics for places 3 and 4; shrinking from
        // 5 to 3 gives added = 0, so only the sound for 3 letters is played.
        if (path == before || !_highlight.Cover(path, out var added))
            return;
        // Whatever is new lies at the end: every run begins at the same cell.
        for (var i = path.Length - added; i < path.Length; i++)
            _haptics.PlayLetter(i);
        _audio.PlayLetter(path.Length);
    }

    void End(bool isSuccess)
    {
        // Cleared first, so a release that comes after the end is ignored by Submit.
        _isDragging = false;
        _audio.ReleaseLetters();
        _highlight.End();
        if (!isSuccess)
            this.SendEvent(new WordSubmissionFailedEvent());
        this.SendEvent(new DragSelectionEndedEvent());
    }
}
