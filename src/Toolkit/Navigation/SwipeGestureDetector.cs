using System;
using System.Numerics;

namespace Tervin.Trellan.General;

/// <summary>Recognises a swipe from the left edge of the screen. All measures are shares of its width.</summary>
public sealed class SwipeGestureDetector(float edgeZoneFraction, float minHorizontalFraction, float horizontalDominanceRatio)
{
    bool _tracking;
    bool _fired;
    Vector2 _start;

    /// <summary>Takes in where the pointer is; true once a gesture, at the moment when it counts as a swipe.</summary>
    public bool Feed(Vector2 position, Vector2 screenSize, SwipePointerPhase phase)
    {
        switch (phase)
        {
            case SwipePointerPhase.Began:
                _start = position;
                _fired = false;
                _tracking = position.X <= screenSize.X * edgeZoneFraction;
                return false;
            case SwipePointerPhase.Moved when _tracking && !_fired:
                var way = position - _start;
                _fired = way.X >= screenSize.X * minHorizontalFraction && way.X > horizontalDominanceRatio * MathF.Abs(way.Y);
                return _fired;
            case SwipePointerPhase.Moved:
                return false;
            default:
                _tracking = _fired = false;
                return false;
        }
    }
}
