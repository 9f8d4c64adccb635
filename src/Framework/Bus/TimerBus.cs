using System;
using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>Runs the timers of one context, at most one of each type.</summary>
sealed class TimerBus(Func<ITimerProvider?> providerResolver) : Bus<Timer, ITimer>
{
    readonly Dictionary<Type, Timer> _activeTimers = [];
    readonly List<Type> _round = [];
    Func<DateTime>? _now;

    public void Start<TTimer>(TTimer timer) where TTimer : Timer
    {
        if (_activeTimers.ContainsKey(typeof(TTimer)))
            throw TimerAlreadyStartedException.Create(typeof(TTimer));
        timer.InvokeAction = listeners =>
        {
            foreach (var (_, listener) in listeners)
                Call(listener, timer);
        };
        timer.Start(_now ??= FindClock());
        _activeTimers.Add(typeof(TTimer), timer);
    }

    public void Stop(Type type) => _activeTimers.Remove(type);

    public void Pause(Type type) => _activeTimers.GetValueOrDefault(type)?.Pause();

    public void Unpause(Type type) => _activeTimers.GetValueOrDefault(type)?.Unpause();

    /// <summary>Calls the followers of every timer that is due; those started meanwhile wait for the next frame.</summary>
    public void Refresh()
    {
        if (_activeTimers.Count == 0)
            return;
        _round.Clear();
        foreach (var type in _activeTimers.Keys)
            _round.Add(type);
        foreach (var type in _round)
        {
            if (_activeTimers.TryGetValue(type, out var timer) && !timer.IsPaused && timer.IsReady())
                Invoke(type, timer);
        }
    }

    void Invoke(Type type, Timer timer)
    {
        try
        {
            timer.Invoke(ListenersOf(type));
        }
        finally
        {
            if (timer.IsCompleted && _activeTimers.GetValueOrDefault(type) == timer)
                _activeTimers.Remove(type);
        }
    }

    // The clock is chosen once: a countdown must not jump when a provider comes later.
    Func<DateTime> FindClock() => providerResolver() is { } provider ? () => provider.Now : static () => Clock.Now;
}
