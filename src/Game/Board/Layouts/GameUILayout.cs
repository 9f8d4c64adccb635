using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Factory;
using Tervin.Trellan.Layouts;

namespace Velk.Board.Layouts;

/// <summary>The places of a level's screen, into which everything else puts itself.</summary>
public sealed class GameUILayout : Component, ILayoutItemProvider
{
    /// <summary>The room between the words and the board.</summary>
    public const float Gap = 6;

    /// <summary>How far a small board goes down, as a share of the free room.</summary>
    const float SmallBoardDrop = 0.45f;

    /// <summary>What the two rows of buttons take from the words and the board.</summary>
    internal const float TopRoom = 56;
    internal const float BottomRoom = 79;

    /// <summary>What the card of a lesson with three lines takes, with a little air around it.</summary>
    const float HighestLesson = 92;

    /// <summary>What is left of the reference screen for the words and the board.</summary>
    internal static readonly Vector2 ReferenceRoom = Screen.Reference - new Vector2(0, TopRoom + BottomRoom);

    bool _isLessonBesideCorner;

    public Transform TopLeftButtonHolder { get; internal set; } = null!;

    public Transform TopCenterButtonHolder { get; internal set; } = null!;

    public Transform TopRightButtonHolder { get; internal set; } = null!;

    public Transform TopRightSecondButtonHolder { get; internal set; } = null!;

    public Transform BottomLeftButtonHolder { get; internal set; } = null!;

    public Transform BottomRightButtonHolder { get; internal set; } = null!;

    public Transform BottomMiddleSlot0 { get; internal set; } = null!;

    public Transform BottomMiddleSlot1 { get; internal set; } = null!;

    public Transform BottomMiddleSlot2 { get; internal set; } = null!;

    /// <summary>What the words and the board share.</summary>
    public Transform GameComponentsHolder { get; internal set; } = null!;

    /// <summary>For the words to find.</summary>
    public Transform TargetHolder { get; internal set; } = null!;

    /// <summary>For the board.</summary>
    public Transform InputHolder { get; internal set; } = null!;

    /// <summary>Above the board, for the word being drawn.</summary>
    public Transform PreviewHolder { get; internal set; } = null!;

    /// <summary>On the lower edge of the board.</summary>
    public Transform WonderfulBadgeHolder { get; internal set; } = null!;

    public LayoutItemDictionary Items { get; } = [];

    public float BaseMoveDistance => 60;

    public float OpenDuration => 0.3f;

    public float CloseDuration => 0.2f;

    public Ease Ease => Eases.OutCubic;

    public bool AnimateOnFirstOpen => true;

    public bool AnimateOnSceneChange => true;

    /// <summary>Those that do nothing before the level has begun. What tells of events can be read meanwhile.</summary>
    internal IEnumerable<Transform> LevelButtonHolders =>
        [TopLeftButtonHolder, TopRightButtonHolder, BottomMiddleSlot0, BottomMiddleSlot1, BottomMiddleSlot2, BottomRightButtonHolder];

    internal bool HasRoomForLesson => Shape.RoomBelow >= HighestLesson;

    internal ShapeKeeper Shape { get; set; } = null!;

    internal Transform LessonPlace { get; set; } = null!;

    /// <summary>Puts the board below the words, as one block.</summary>
    /// <param name="listHeight">What the words take.</param>
    /// <param name="boardHeight">What the board takes.</param>
    /// <param name="isSmall">Sets the board lower, into the room that it leaves free, so that the place is seen above it.</param>
    public void Arrange(float listHeight, float boardHeight, bool isSmall = false)
    {
        // A word being drawn is read between the list and the board's card, praise lies over the card's rim.
        const float previewRise = 15.5f, badgeRise = 8.5f;

        var boardTop = listHeight + Gap;
        if (isSmall)
            boardTop += SmallBoardDrop * MathF.Max(0, ReferenceRoom.Y - boardTop - boardHeight);
        Place(TargetHolder, 0, listHeight);
        Place(InputHolder, boardTop, boardHeight);
        Place(PreviewHolder, boardTop - previewRise, 0);
        Place(WonderfulBadgeHolder, boardTop + boardHeight - badgeRise, 0);
        Shape.Keep(boardTop + boardHeight);
    }

    /// <param name="isBesideCorner">Whether the lesson is about what stands in the corner, so that its arrow needs the room above.</param>
    internal Transform PlaceLesson(bool isBesideCorner)
    {
        _isLessonBesideCorner = isBesideCorner;
        PlaceLesson();
        return LessonPlace;
    }

    /// <summary>Below the board if there is room, and else over the helpers, which can wait; only the corner beside them stays free.</summary>
    internal void PlaceLesson()
    {
        const float width = 327, corner = 44, foot = 10, lowest = 66;

        var isCornerFree = HasRoomForLesson ? !_isLessonBesideCorner : BottomRightButtonHolder.Object.Children.Count == 0;
        LessonPlace.SizeDelta = new Vector2(isCornerFree ? width : width - corner, HasRoomForLesson ? 0 : lowest);
        LessonPlace.Pivot = new Vector2(0.5f, HasRoomForLesson ? 0.5f : 0);
        LessonPlace.AnchoredPosition = new Vector2(isCornerFree ? 0 : -corner / 2, HasRoomForLesson ? Shape.RoomBelow / 2 : foot - BottomRoom);
    }

    static void Place(Transform holder, float top, float height)
    {
        holder.AnchoredPosition = new Vector2(0, -top);
        holder.SizeDelta = holder.SizeDelta with { Y = height };
    }

    public sealed class Factory : ObjectFactory<GameUILayout>;
}
