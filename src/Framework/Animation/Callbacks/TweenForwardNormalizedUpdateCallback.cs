using System;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Animation;

/// <summary>Hears the share of its length (0 to 1) of every move forwards.</summary>
public sealed class TweenForwardNormalizedUpdateCallback(Action<float> action) : TweenCallback
{
    protected internal override void TryInvoke(float? previousTime, float? currentTime, TweenDirection direction)
    {
        if (IsForward(currentTime, direction))
            action.SafeInvoke(TimeAt(currentTime, direction) / Duration);
    }
}
