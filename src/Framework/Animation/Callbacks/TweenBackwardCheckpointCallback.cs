using System;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Animation;

/// <summary>Runs when the movement reaches or passes a time, backwards.</summary>
public sealed class TweenBackwardCheckpointCallback(float targetTime, Action action) : TweenCallback
{
    protected internal override void TryInvoke(float? previousTime, float? currentTime, TweenDirection direction)
    {
        if (!IsForward(currentTime, direction) && !(previousTime < targetTime) && !(currentTime > targetTime))
            action.SafeInvoke();
    }
}
