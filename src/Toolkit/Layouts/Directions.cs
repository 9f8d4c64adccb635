/*
 * Turns a direction into a step of length one, with y pointing up; InPlace and undefined values
 * give zero.
 */
using System.Numerics;

namespace Tervin.Trellan.Layouts;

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
