/*
 * Calls its action when a move begins at rest and still points Forward afterwards, as from 0 to
 * 0.5 seconds.
 */
using System;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Animation;

/// <summary>Runs when the movement leaves its start.</summary>
public sealed class TweenForwardStartCallback(Action action) : TweenCallback
{
    protected internal override void TryInvoke(float? previousTime, float? currentTime, TweenDirection direction)
    {
        if (previousTime == null && direction == TweenDirection.Forward)
            action.SafeInvoke();
    }
}
