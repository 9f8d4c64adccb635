using System;
using System.Numerics;

namespace Tervin.Engine;

static class Corners
{
    /// <summary>Whether a point of a rectangle also lies within its rounded corners.</summary>
    public static bool Contains(Rect rect, float radius, Vector2 point)
    {
        var fromMiddle = Vector2.Abs(point - rect.Center);
        var beyond = Vector2.Max(fromMiddle - rect.Size / 2 + new Vector2(radius), Vector2.Zero);
        return beyond.LengthSquared() <= MathF.Max(radius * radius, 0);
    }
}
