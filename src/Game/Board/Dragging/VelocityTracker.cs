/*
 * Keeps the latest points in a ring and averages the steps between them from the newest and the
 * oldest alone.
 */
using System;
using System.Numerics;

namespace Velk.Board.Dragging;

/// <summary>How fast the finger moved in the last few frames.</summary>
public sealed class VelocityTracker
{
    readonly Vector2[] _points;
    int _head;

    public VelocityTracker(int sampleCount)
    {
        // One point makes no step, so a ring needs room for two.
        ArgumentOutOfRangeException.ThrowIfLessThan(sampleCount, 2);
        _points = new Vector2[sampleCount];
    }

    public int Count { get; private set; }

    /// <summary>The way from one frame to the next.</summary>
    public Vector2 AveragePerSample
    {
        get
        {
            if (Count < 2)
                return Vector2.Zero;
            var newest = _points[(_head - 1 + _points.Length) % _points.Length];
            // Once the ring is full this is _head itself, the slot that the next Push overwrites.
            var oldest = _points[(_head - Count + _points.Length) % _points.Length];
            // Points at x = 0, 4 and 10 make two steps, so the average is 10 / 2 = 5.
            return (newest - oldest) / (Count - 1);
        }
    }

    public void Push(Vector2 point)
    {
        _points[_head] = point;
        _head = (_head + 1) % _points.Length;
        Count = Math.Min(Count + 1, _points.Length);
    }

    public void Clear() => (_head, Count) = (0, 0);
}
