using System.Numerics;

namespace Tervin.Trellan.Layouts;

/// <summary>Where something goes when it leaves, and comes from.</summary>
public enum Direction
{
    Up = 0,
    Down = 1,
    Left = 2,
    Right = 3,
    InPlace = 4,
}

static class Directions
{
    public static Vector2 ToVector(this Direction direction) => direction switch
    {
        Direction.Up => Vector2.UnitY,
        Direction.Down => -Vector2.UnitY,
        Direction.Left => -Vector2.UnitX,
        Direction.Right => Vector2.UnitX,
        _ => Vector2.Zero,
    };
}
