using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Curves;

/// <summary>Smooth lines whose shape is drawn once and fits between any two points.</summary>
public static class CurvePathMath
{
    const float Smallest = 0.000001f;

    /// <summary>A point of the shape: x runs from one end (0) to the other (1), y to the left of that way, in the same measure.</summary>
    public static Vector2 NormalizedToWorld(Vector2 normalized, Vector2 a, Vector2 b)
    {
        var way = b - a;
        return a + normalized.X * way + normalized.Y * Left(way);
    }

    public static Vector2 WorldToNormalized(Vector2 worldPoint, Vector2 a, Vector2 b)
    {
        var way = b - a;
        var square = way.LengthSquared();
        return square < Smallest * Smallest ? Vector2.Zero : new Vector2(Vector2.Dot(worldPoint - a, way), Vector2.Dot(worldPoint - a, Left(way))) / square;
    }

    /// <summary>Points along the line from a through all points of the shape to b.</summary>
    public static Vector2[] GetPath(IReadOnlyList<Vector2>? normalizedControlPoints, Vector2 a, Vector2 b, int samplesPerSegment)
    {
        if (Vector2.DistanceSquared(a, b) < Smallest * Smallest)
        {
            ConsoleLog.Warning("CurvePath.GetPath: a == b (zero length), returning degenerate path.");
            return [a, a];
        }
        if (normalizedControlPoints is not { Count: > 0 } shape)
            return [a, b];

        // The line begins and ends without a bend: beyond each end lies a mirror of the point before it.
        var chain = new Vector2[shape.Count + 4];
        chain[1] = a;
        for (var i = 0; i < shape.Count; i++)
            chain[i + 2] = NormalizedToWorld(shape[i], a, b);
        chain[^2] = b;
        chain[0] = 2 * a - chain[2];
        chain[^1] = 2 * b - chain[^3];

        var samples = Math.Max(2, samplesPerSegment);
        var path = new Vector2[(shape.Count + 1) * samples + 1];
        for (var i = 0; i < path.Length - 1; i++)
            path[i] = CatmullRomCentripetal(chain.AsSpan(i / samples, 4), i % samples / (float)samples);
        path[^1] = b;
        return path;
    }

    // Steps by the root of each distance keep the line from looping where points are close together.
    static Vector2 CatmullRomCentripetal(ReadOnlySpan<Vector2> p, float share)
    {
        var t1 = Step(p[0], p[1]);
        var t2 = t1 + Step(p[1], p[2]);
        var t3 = t2 + Step(p[2], p[3]);
        var t = t1 + share * (t2 - t1);
        var a1 = Between(p[0], p[1], 0, t1, t);
        var a2 = Between(p[1], p[2], t1, t2, t);
        var a3 = Between(p[2], p[3], t2, t3, t);
        return Between(Between(a1, a2, 0, t2, t), Between(a2, a3, t1, t3, t), t1, t2, t);
    }

    static float Step(Vector2 from, Vector2 to) => MathF.Max(MathF.Sqrt(Vector2.Distance(from, to)), Smallest);

    static Vector2 Between(Vector2 from, Vector2 to, float start, float end, float t) => from + (to - from) * ((t - start) / (end - start));

    static Vector2 Left(Vector2 way) => new(-way.Y, way.X);
}
