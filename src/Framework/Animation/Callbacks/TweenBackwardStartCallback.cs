/*
 * Calls its action when a move begins at rest (no previous time) and still points Backward
 * afterwards, as from 2 to 1.5 seconds.
 */
using System;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Animation;

/// <summary>Runs when the movement leaves its end, backwards.</summary>
public sealed class TweenBackwardStartCallback(Action action) : TweenCallback
{
    protected internal override void TryInvoke(float? previousTime, float? currentTime, TweenDirection direction)
    {
        if (previousTime == null && direction == TweenDirection.Backward)
            action.SafeInvoke();
    }
}
