using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Curves;

/// <summary>The shape of a flight, wherever it begins and ends.</summary>
public sealed class CurvePathBehaviour : Component
{
    /// <summary>The points between the ends: x from 0 to 1 along the way, y to its left, in the same measure.</summary>
    public IReadOnlyList<Vector2> ControlPoints { get; set; } = [];

    /// <summary>How many points the line has from one control point to the next.</summary>
    public int SamplesPerSegment { get; set; } = 16;

    /// <summary>Points of the world along the line.</summary>
    public Vector2[] GetPath(Vector2 a, Vector2 b, int? samplesPerSegment = null) =>
        CurvePathMath.GetPath(ControlPoints, a, b, samplesPerSegment ?? SamplesPerSegment);

    /// <summary>Lets something fly along the line, at an even speed but for the ease.</summary>
    public Tween? MoveAlong(Transform? target, Vector2 a, Vector2 b, float duration, float delay = 0, Ease? ease = null)
    {
        if (target == null)
        {
            ConsoleLog.Error("CurvePathBehaviour.MoveAlong: target is null.");
            return null;
        }
        target.Position = new Vector3(a, target.Position.Z);
        return target.MoveAlong(GetPath(a, b).AsSpan(1).ToArray(), duration).With(ease ?? Eases.OutQuad).After(delay);
    }
}
