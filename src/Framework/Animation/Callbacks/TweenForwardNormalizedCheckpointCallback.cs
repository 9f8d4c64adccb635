using System;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Animation;

/// <summary>Runs when the movement reaches or passes a share of its length (0 to 1), forwards.</summary>
public sealed class TweenForwardNormalizedCheckpointCallback(float targetTimeNormalized, Action action) : TweenCallback
{
    protected internal override void TryInvoke(float? previousTime, float? currentTime, TweenDirection direction)
    {
        var hasPassed = !(previousTime / Duration > targetTimeNormalized) && !(currentTime / Duration < targetTimeNormalized);
        if (hasPassed && IsForward(currentTime, direction))
            action.SafeInvoke();
    }
}
