/*
 * Holds the end, pause state and completion of one countdown, which TimerBus drives. The bus sets
 * InvokeAction and hands over its clock in Start; on each refresh it asks IsReady and, once that
 * is true, has Invoke pass the sorted listeners to InvokeAction.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>Counts down to a moment and then tells its followers once.</summary>
public abstract class Timer : ITimer
{
    bool _setupCompleted;
    DateTime _pausedTime;

    /// <summary>How long until the end; negative once it has passed.</summary>
    public virtual TimeSpan TimeLeftExact => EndTime - Now;

    public bool IsPaused { get; private set; }

    public bool IsCompleted { get; private protected set; }

    internal Action<KeyValuePair<long, Delegate>[]> InvokeAction { get; set; } = static _ => { };

    private protected DateTime EndTime { get; private set; }

    private protected DateTime Now => NowFunc();

    Func<DateTime> NowFunc { get; set; } = static () => Clock.Now;

    /// <summary>Sets the end; possible once.</summary>
    public virtual void Setup(DateTime end)
    {
        if (_setupCompleted)
            throw new InvalidOperationException("This timer has already completed setting up.");
        EndTime = end;
        _setupCompleted = true;
    }

    internal virtual void Start(Func<DateTime> now) => NowFunc = now;

    internal void Pause()
    {
        IsPaused = true;
        _pausedTime = Now;
    }

    internal void Unpause()
    {
        if (!IsPaused)
            return;
        // Paused at 12:00 with the end at 12:05 and resumed at 12:03, the end moves to 12:08, so
        // five minutes are left again.
        MoveBy(Now - _pausedTime);
        IsPaused = false;
    }

    internal virtual bool IsReady() => EndTime <= Now;

    internal virtual void Invoke(KeyValuePair<long, Delegate>[] sortedActions)
    {
        try
        {
            InvokeAction(sortedActions);
        }
        finally
        {
            // Set even when InvokeAction throws, so that TimerBus removes the timer instead of
            // invoking it again next frame.
            IsCompleted = true;
        }
    }

    private protected virtual void MoveBy(TimeSpan pause) => EndTime += pause;
}
