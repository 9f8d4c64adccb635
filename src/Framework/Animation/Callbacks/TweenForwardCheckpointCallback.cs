using System;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Animation;

/// <summary>Runs when the movement reaches or passes a time, forwards.</summary>
public sealed class TweenForwardCheckpointCallback(float targetTime, Action action) : TweenCallback
{
    protected internal override void TryInvoke(float? previousTime, float? currentTime, TweenDirection direction)
    {
        if (IsForward(currentTime, direction) && !(previousTime > targetTime) && !(currentTime < targetTime))
            action.SafeInvoke();
    }
}
