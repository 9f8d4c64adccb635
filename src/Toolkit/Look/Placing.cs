using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Look;

/// <summary>Where pieces stand. Without a word they stand in the middle of what they belong to.</summary>
public static class Placing
{
    /// <summary>Moves a piece away from the middle; y points up.</summary>
    public static T At<T>(this T piece, float x, float y) where T : Component => piece.At(Look.Corner.Middle, x, y);

    /// <summary>Ties a piece's middle to a point of what it belongs to.</summary>
    public static T At<T>(this T piece, Corner corner, float x = 0, float y = 0) where T : Component
    {
        piece.Transform.AnchorMin = piece.Transform.AnchorMax = PointOf(corner);
        piece.Transform.AnchoredPosition = new Vector2(x, y);
        return piece;
    }

    /// <summary>The hand for a piece on a corner of another, with which it moves.</summary>
    public static Ui Corner(this Ui ui, Component piece, Corner corner, float x = 0, float y = 0)
    {
        // What is stuck on a button goes down with its face.
        var holder = piece is Button && piece.Object.GetInChildren<Block>(includeInactive: true) is { } block ? block.Face.Object : piece.Object;
        var spot = new SceneObject("Spot", holder);
        spot.Transform.Pin(PointOf(corner), new Vector2(x, y), Vector2.Zero);
        return new Ui(spot);
    }

    /// <summary>The hand for a piece that hangs over the lower edge of another.</summary>
    public static Ui Below(this Ui ui, Component piece, float gap = 0) => ui.Corner(piece, Look.Corner.Bottom, 0, -gap);

    /// <summary>The hand for pieces that keep their side where one reads from the right, on something that changes sides.</summary>
    public static Ui Unturned(this Ui ui)
    {
        var layer = ui.Inside("Unturned");
        layer.Parent.Transform.Fill().Turns = false;
        return layer;
    }

    internal static Vector2 PointOf(Corner corner) => new((int)corner % 3 / 2f, (int)corner / 3 / 2f);
}
