/*
 * Gives its action the time after each forward move; arrival at the end counts too, with a null
 * time passed on as Duration.
 */
using System;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Animation;

/// <summary>Hears the time of every move forwards.</summary>
public sealed class TweenForwardUpdateCallback(Action<float> action) : TweenCallback
{
    protected internal override void TryInvoke(float? previousTime, float? currentTime, TweenDirection direction)
    {
        if (IsForward(currentTime, direction))
            action.SafeInvoke(TimeAt(currentTime, direction));
    }
}
