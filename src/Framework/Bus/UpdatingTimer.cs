using System;
using System.Collections.Generic;

namespace Tervin.Palvo.ServiceLocator;

/// <summary>A countdown that ticks as often as its display changes, and once more at its end.</summary>
public abstract class UpdatingTimer : Timer
{
    const long Second = 1000;
    const long Minute = 60 * Second;
    const long Hour = 60 * Minute;

    UpdateType _updateType;
    bool _skipMissedInvocations = true;
    long _intervalMilliseconds;
    DateTime? _nextUpdateTime;
    DateTime _latestUpdateTime;

    /// <summary>The time left as of the latest tick, in whole milliseconds.</summary>
    public TimeSpan TimeLeftRounded { get; private set; }

    /// <summary>Sets the end and the rhythm; possible once. Ticks missed while the program was away are made up for or skipped.</summary>
    public void Setup(DateTime end, UpdateType updateType, bool skipMissedInvocations = true)
    {
        Setup(end);
        _updateType = updateType;
        _skipMissedInvocations = skipMissedInvocations;
        TimeLeftRounded = TimeLeftExact;
    }

    public void Setup(DateTime end, long intervalMilliseconds, bool skipMissedInvocations = true)
    {
        Setup(end, UpdateType.CustomInterval, skipMissedInvocations);
        _intervalMilliseconds = intervalMilliseconds;
    }

    internal override void Start(Func<DateTime> now)
    {
        base.Start(now);
        if (_nextUpdateTime == null)
            _nextUpdateTime = _latestUpdateTime = now();
    }

    internal override bool IsReady()
    {
        // The clock goes back when the true time arrives; a display must not stand still until it has caught up.
        var now = Now;
        return _nextUpdateTime <= now || now < _latestUpdateTime;
    }

    internal override void Invoke(KeyValuePair<long, Delegate>[] sortedActions)
    {
        var now = Now;
        var isOver = EndTime < now;
        try
        {
            if (_skipMissedInvocations)
                TickOnce(isOver ? EndTime : now, sortedActions);
            else
                TickEach(isOver ? EndTime : now, sortedActions);
        }
        finally
        {
            IsCompleted = isOver;
        }
    }

    private protected override void MoveBy(TimeSpan pause)
    {
        base.MoveBy(pause);
        // A paused countdown misses no ticks, so there are none to make up for.
        if (!_skipMissedInvocations)
            _nextUpdateTime += pause;
    }

    void TickOnce(DateTime limit, KeyValuePair<long, Delegate>[] sortedActions)
    {
        var left = EndTime - limit;
        var interval = Interval(left);
        TimeLeftRounded = new TimeSpan(left.Ticks - left.Ticks % TimeSpan.TicksPerMillisecond);
        _nextUpdateTime = EndTime - TimeLeftRounded + interval;
        _latestUpdateTime = limit;
        InvokeAction(sortedActions);
    }

    void TickEach(DateTime limit, KeyValuePair<long, Delegate>[] sortedActions)
    {
        while (_nextUpdateTime is { } tick && tick <= limit)
        {
            var interval = Interval(EndTime - tick);
            // Without an interval there are no missed ticks to count.
            if (interval <= TimeSpan.Zero)
            {
                TickOnce(limit, sortedActions);
                return;
            }
            TimeLeftRounded = EndTime - tick;
            _nextUpdateTime = tick + interval;
            InvokeAction(sortedActions);
        }
    }

    TimeSpan Interval(TimeSpan left) => TimeSpan.FromMilliseconds(_updateType switch
    {
        UpdateType.Secondly => Second,
        UpdateType.Minutely => Minute,
        UpdateType.CustomInterval => _intervalMilliseconds,
        _ when left.TotalHours > 24 => Hour,
        UpdateType.TwoMostSignificant when left.TotalMinutes > 60 => Minute,
        _ => Second,
    });
}
