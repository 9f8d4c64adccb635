using System;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Animation;

/// <summary>Runs when the movement is back at its start.</summary>
public sealed class TweenBackwardEndCallback(Action action) : TweenCallback
{
    protected internal override void TryInvoke(float? previousTime, float? currentTime, TweenDirection direction)
    {
        if (currentTime == null && direction == TweenDirection.Forward)
            action.SafeInvoke();
    }
}
