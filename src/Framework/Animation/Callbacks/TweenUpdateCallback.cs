/*
 * Gives its action the time after every move, either way, with a null time turned into 0 or
 * Duration.
 */
using System;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.Animation;

/// <summary>Hears the time of every move.</summary>
public sealed class TweenUpdateCallback(Action<float> action) : TweenCallback
{
    protected internal override void TryInvoke(float? previousTime, float? currentTime, TweenDirection direction)
    {
        action.SafeInvoke(TimeAt(currentTime, direction));
    }
}
