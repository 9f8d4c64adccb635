using System;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Tutorials;

/// <summary>Where an arrow stands so that its tip is just off what it points at.</summary>
static class TutorialArrowPlacement
{
    public static Vector2 VectorOf(BasicDirection direction) => direction switch
    {
        BasicDirection.Up => Vector2.UnitY,
        BasicDirection.Down => -Vector2.UnitY,
        BasicDirection.Left => -Vector2.UnitX,
        _ => Vector2.UnitX,
    };

    /// <summary>Degrees, anticlockwise, of an arrow that points up by itself.</summary>
    public static float AngleOf(BasicDirection direction) => direction switch
    {
        BasicDirection.Up => 0,
        BasicDirection.Down => 180,
        BasicDirection.Left => 90,
        _ => -90,
    };

    /// <summary>The place of the arrow's middle among its neighbours.</summary>
    public static Vector2 PlaceAt(Transform arrow, Transform anchor, BasicDirection direction, float gap)
    {
        var parent = arrow.Object.Parent!.Transform;
        Span<Vector2> corners = stackalloc Vector2[4];
        anchor.WorldCorners(corners);
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var corner in corners)
        {
            var local = parent.ToLocal(corner);
            (low, high) = (Vector2.Min(low, local), Vector2.Max(high, local));
        }
        // The arrow is as long on either side of its middle, whichever way it is turned.
        var reach = (high - low) / 2 + new Vector2(gap + arrow.Size.Y / 2);
        return (low + high) / 2 - VectorOf(direction) * reach;
    }
}
