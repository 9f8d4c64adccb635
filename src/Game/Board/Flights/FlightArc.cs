using System.Numerics;

namespace Velk.Board.Flights;

/// <summary>The bend in the way of a letter.</summary>
public static class FlightArc
{
    /// <summary>Points on a curve to the end; the start is not among them.</summary>
    /// <param name="start">Where it begins.</param>
    /// <param name="end">Where it ends.</param>
    /// <param name="arcHeight">How far the middle is pulled to the left, as a share of the distance.</param>
    /// <param name="count">How many points.</param>
    public static Vector2[] Sample(Vector2 start, Vector2 end, float arcHeight, int count)
    {
        var way = end - start;
        var control = (start + end) / 2 + new Vector2(-way.Y, way.X) * arcHeight;
        var points = new Vector2[count];
        for (var i = 0; i < count; i++)
        {
            var t = (i + 1f) / count;
            points[i] = start * (1 - t) * (1 - t) + control * 2 * t * (1 - t) + end * t * t;
        }
        return points;
    }
}
