using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Factory;

namespace Velk.Board.Layouts;

/// <summary>The places of a level's screen, into which everything else puts itself.</summary>
public sealed class GameUILayout : Component
{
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

    internal ShapeKeeper Shape { get; set; } = null!;

    /// <summary>Divides the room between the words and the board; all is measured from its upper edge.</summary>
    public void Arrange(float listTop, float listHeight, float boardTop, float boardHeight)
    {
        // A word being drawn is read between the list and the board's card, praise lies over the card's rim.
        const float previewRise = 15.5f, badgeRise = 8.5f;

        Place(TargetHolder, listTop, listHeight);
        Place(InputHolder, boardTop, boardHeight);
        Place(PreviewHolder, boardTop - previewRise, 0);
        Place(WonderfulBadgeHolder, boardTop + boardHeight - badgeRise, 0);
    }

    static void Place(Transform holder, float top, float height)
    {
        holder.AnchoredPosition = new Vector2(0, -top);
        holder.SizeDelta = holder.SizeDelta with { Y = height };
    }

    public sealed class Factory : ObjectFactory<GameUILayout>;
}
