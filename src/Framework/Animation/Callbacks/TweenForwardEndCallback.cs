/*
 * Calls its action when a move comes to rest with the direction turned to Backward, as
 * TweenWrapper does on reaching the full duration.
 */
using System;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Animation;

/// <summary>Runs when the movement arrives at its end.</summary>
public sealed class TweenForwardEndCallback(Action action) : TweenCallback
{
    protected internal override void TryInvoke(float? previousTime, float? currentTime, TweenDirection direction)
    {
        if (currentTime == null && direction == TweenDirection.Backward)
            action.SafeInvoke();
    }
}
