/*
 * Gives its action the time after each backward move; arrival at the start counts too, with a null
 * time passed on as 0.
 */
using System;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Animation;

/// <summary>Hears the time of every move backwards.</summary>
public sealed class TweenBackwardUpdateCallback(Action<float> action) : TweenCallback
{
    protected internal override void TryInvoke(float? previousTime, float? currentTime, TweenDirection direction)
    {
        if (!IsForward(currentTime, direction))
            action.SafeInvoke(TimeAt(currentTime, direction));
    }
}
