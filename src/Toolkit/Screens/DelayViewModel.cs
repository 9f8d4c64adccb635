/*
 * Tells DelayViewController how long to wait and what to run afterwards.
 */
using System;
using Tervin.Palvo.View;

namespace Tervin.Trellan.General;

public sealed class DelayViewModel(float delay, Action? onComplete) : ViewModel(forceOpen: false, queuePriority: int.MinValue)
{
    /// <summary>Seconds.</summary>
    public float Delay => delay;

    /// <summary>
    /// Null adds no handler.
    /// </summary>
    public Action? OnComplete => onComplete;
}
