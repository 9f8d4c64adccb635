using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Velk.Board.Dragging;
using Velk.Board.Grid;
using Velk.Board.Highlights;
using Velk.Board.Layouts;
using Velk.Board.Levels;
using Velk.Board.Session;
using Velk.Board.WordList;

namespace Velk.Board.Views;

/// <summary>Shows the letters of the level, as large as the words above them allow.</summary>
public sealed class BoardViewController : ViewController<BoardView>, IInitializable, IDismissible
{
    const double RiseTime = 0.6;

    /// <summary>The most rows of a board that leaves much of the screen free.</summary>
    const int SmallBoard = 4;

    [Resolve] readonly GameUILayoutController _gameUILayout = null!;
    [Resolve] readonly IWordListController _wordList = null!;
    [Resolve] readonly BoardBuilder _builder = null!;
    [Resolve] readonly BoardResizer _resizer = null!;
    [Resolve] readonly LevelSessionTracker _session = null!;
    [Resolve] readonly LetterView.Pool _letterPool = null!;
    [Resolve] readonly HighlightColorRotator _rotator = null!;
    [Resolve(false)] readonly BackgroundViewController? _background;
    [Resolve(false)] readonly SceneLoader? _scenes;

    /// <summary>The board on the screen; none before the level has opened.</summary>
    public BoardView? View => view;

    public void Initialize()
    {
        _rotator.Reset();
        if (_gameUILayout.isOpen)
            Open(_gameUILayout, _gameUILayout.InputHolder);
        this.FollowStream<SceneLoadingStream>(Wake, SceneLoadingStream.Order.EnableInteraction);
    }

    public void Dismiss() => this.UnfollowStream<SceneLoadingStream>(Wake);

    /// <summary>For who holds the level's beginning: letters and buttons are pale until they can be touched.</summary>
    public void Sleep()
    {
        // A board without a beginning, as on the store's pictures, would never wake.
        if (view == null || _scenes is not { TransitionPending: true })
            return;
        view.Sleep();
        _gameUILayout.SetButtonsAwake(false);
    }

    /// <summary>The middle of a cell, as it is seen, in the world.</summary>
    public Vector2 WorldPosOf(CellPos cell) => view == null ? Vector2.Zero : view.LetterGrid.ToWorld(view.GetCellCenterLocalPosition(cell));

    /// <summary>Lays the capsule of a found word, and lends its colour to the list.</summary>
    public void ShowFound(WordPlacement placement, HighlightView capsule, DragPathSnap.Path run)
    {
        view.ShowFound(capsule, run);
        _wordList.SetFoundColor(placement.Word, capsule.CurrentColor);
    }

    protected override void Build()
    {
        var room = _gameUILayout.GameComponentsHolder.Size;
        var listHeight = _wordList.ContentHeight;
        var free = new Vector2(room.X, room.Y - listHeight - GameUILayout.Gap);
        var layout = _resizer.Compute(_builder.Build(_session.Level), free, view.Padding, view.MaxCellSize);
        view.Render(layout, _letterPool);
        // With five rows, a lesson would have no room below any more.
        _gameUILayout.Arrange(listHeight, layout.TotalHeight, isSmall: layout.Rows <= SmallBoard);
        if (_background?.Place is { } place)
            Raise(place, listHeight);
    }

    void Wake(SceneLoadingStream stream)
    {
        if (view != null)
        {
            view.Wake();
            _gameUILayout.SetButtonsAwake(true);
        }
        stream.End();
    }

    void Raise(Place place, float listHeight)
    {
        // The window may still be pulled while the layout is leaving.
        var room = _gameUILayout.GameComponentsHolder;
        var rising = Tweens.Number(place.Crown, CrownBelow(room, listHeight), RiseTime, crown => place.Crown = crown).TiedTo(place.Object);
        _gameUILayout.WhenMoved(() =>
        {
            rising.Kill();
            place.Crown = CrownBelow(room, listHeight);
        });
    }

    // Told by the room that words and board share: the words themselves may be sliding in just now.
    float CrownBelow(Transform room, float listHeight) =>
        Screen.Reference.Y / 2 - room.ToWorld(new Vector2(0, room.Rect.Top - listHeight + _wordList.CrownDepth)).Y;
}
