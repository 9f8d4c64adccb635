using System;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>A smooth line through points, measured so that equal shares are equal ways.</summary>
sealed class SmoothPath
{
    const int StepsAPiece = 16;

    readonly Vector2[] _points;
    readonly float[] _way;

    public SmoothPath(Vector2[] points)
    {
        if (points.Length < 2)
            throw new ArgumentException("A path needs two points or more.");
        _points = points;
        _way = new float[(points.Length - 1) * StepsAPiece + 1];
        var before = points[0];
        for (var i = 1; i < _way.Length; i++)
        {
            var here = Raw(i / (float)StepsAPiece);
            _way[i] = _way[i - 1] + Vector2.Distance(before, here);
            before = here;
        }
    }

    public float Length => _way[^1];

    /// <summary>The point at a share of the way; eases that overshoot go on straight.</summary>
    public Vector2 At(float share)
    {
        if (share < 0)
            return _points[0] + (_points[0] - At(-share));
        if (share > 1)
            return _points[^1] + (_points[^1] - At(2 - share));

        var goal = share * Length;
        var index = Array.BinarySearch(_way, goal);
        if (index >= 0)
            return Raw(index / (float)StepsAPiece);
        index = Math.Clamp(~index, 1, _way.Length - 1);
        var piece = _way[index] - _way[index - 1];
        return Raw((index - 1 + (piece > 0 ? (goal - _way[index - 1]) / piece : 0)) / StepsAPiece);
    }

    // A Catmull-Rom line; the ends are mirrored so that it begins and ends without a bend.
    Vector2 Raw(float at)
    {
        var i = Math.Clamp((int)at, 0, _points.Length - 2);
        var t = at - i;
        var b = _points[i];
        var c = _points[i + 1];
        var a = i > 0 ? _points[i - 1] : 2 * b - c;
        var d = i + 2 < _points.Length ? _points[i + 2] : 2 * c - b;
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - 3 * c + d - a) * (t * t * t));
    }
}
