using System;
using System.Numerics;
using Tervin.Engine;

namespace Velk.Board.Layouts;

/// <summary>
/// Keeps words and board together as they were arranged when the level opened. A room that changes later, because the
/// window is pulled or an advertising strip comes, moves them and makes them smaller as a whole, so that nothing in them
/// moves under the finger.
/// </summary>
public sealed class ShapeKeeper : Component
{
    /// <summary>Words and board have another place on the screen.</summary>
    public event Action? Moved;

    public Transform Content { get; internal set; } = null!;

    /// <summary>What the content leaves free below it.</summary>
    public float RoomBelow => Transform.Size.Y + Content.AnchoredPosition.Y - Content.SizeDelta.Y * Content.Scale.Y;

    /// <summary>
    /// Offers the present room for arranging. It counts as no lower than that of the reference screen: a strip below must not
    /// lay a board on its side.
    /// </summary>
    public void Open() => Content.SizeDelta = Vector2.Max(Transform.Size, GameUILayout.ReferenceRoom);

    /// <summary>The content is as high as this from now on.</summary>
    public void Keep(float height)
    {
        Content.SizeDelta = Content.SizeDelta with { Y = height };
        Fit();
    }

    protected override void OnResized() => Fit();

    // The words begin at the top of the reference screen; what a taller window has more is shared out above and below, as
    // with the place behind.
    void Fit()
    {
        var (room, size) = (Transform.Size, Content.SizeDelta);
        var scale = MathF.Min(1, MathF.Min(room.X / size.X, room.Y / size.Y));
        var top = MathF.Min(room.Y - GameUILayout.ReferenceRoom.Y, room.Y - size.Y * scale) / 2;
        Content.Scale = new Vector3(scale, scale, 1);
        Content.AnchoredPosition = new Vector2(0, -MathF.Max(0, top));
        Moved?.Invoke();
    }
}
