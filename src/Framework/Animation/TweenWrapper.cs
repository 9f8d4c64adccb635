using System;
using System.Collections.Generic;
using Palvo.Runtime.WrappedQuassel.GameData;
using Tervin.Engine;

namespace Tervin.Palvo.Animation;

/// <summary>
/// A movement that its owner pushes forwards and backwards by hand, such as a view by the progress of its opening.
/// Callbacks hear when it leaves an end, reaches one or passes a point.
/// </summary>
public sealed class TweenWrapper : IDisposable
{
    readonly Tween _tween;
    readonly List<TweenCallback> _callbacks = [];

    /// <summary>None while the movement rests: at its start when it will go forwards, else at its end.</summary>
    float? _currentTime;

    bool _isDisposed;

    public TweenWrapper(Tween tweenOrSequence, TweenDirection initialDirection = TweenDirection.Forward)
    {
        ArgumentNullException.ThrowIfNull(tweenOrSequence);
        _tween = tweenOrSequence;
        _tween.Pause();
        Direction = initialDirection;
        Duration = (float)_tween.FullDuration;
        if (Duration <= 0)
            Analytics.LogException(new ArgumentException("Tween duration must be greater than zero."));
    }

    /// <summary>Seconds, with the delay and all loops.</summary>
    public float Duration { get; }

    /// <summary>The way of the last move; at rest, the only way that is left.</summary>
    public TweenDirection Direction { get; private set; }

    public float CurrentTime => _currentTime ?? (Direction == TweenDirection.Backward ? Duration : 0);

    public float CurrentNormalizedTime => Duration > 0 ? CurrentTime / Duration : 0;

    public void GoToNormalized(float progress) => GoTo(Math.Clamp(progress, 0, 1) * Duration);

    /// <summary>Shows the movement as it is at a time and calls those whose point lies on the way.</summary>
    public void GoTo(float time)
    {
        Check();
        var target = Math.Clamp(time, 0, Duration);
        var previous = _currentTime;
        (_currentTime, Direction) = Move(target);
        foreach (var callback in _callbacks)
            callback.TryInvoke(previous, _currentTime, Direction);
        if (_tween.IsAlive)
            _tween.GoTo(target);
    }

    public void AddCallback(TweenCallback? callback)
    {
        Check();
        if (callback == null)
            return;
        callback.Duration = Duration;
        _callbacks.Add(callback);
    }

    public void RemoveCallback(TweenCallback? callback)
    {
        Check();
        if (callback != null)
            _callbacks.Remove(callback);
    }

    public void ClearCallbacks()
    {
        Check();
        _callbacks.Clear();
    }

    /// <summary>Lets the movement go where it stands.</summary>
    public void Kill()
    {
        Check();
        _tween.Kill();
    }

    public void Dispose()
    {
        if (_isDisposed)
            return;
        _callbacks.Clear();
        _tween.Kill();
        _currentTime = null;
        Direction = TweenDirection.Forward;
        _isDisposed = true;
    }

    (float? Time, TweenDirection Direction) Move(float target)
    {
        if (target == _currentTime)
            return (target, Direction);
        var isForward = _currentTime == null ? Direction == TweenDirection.Forward : target > _currentTime;
        if (isForward)
            return IsNear(target, Duration) ? (null, TweenDirection.Backward) : (target, TweenDirection.Forward);
        return IsNear(target, 0) ? (null, TweenDirection.Forward) : (target, TweenDirection.Backward);
    }

    void Check() => ObjectDisposedException.ThrowIf(_isDisposed, this);

    static bool IsNear(float a, float b) =>
        Math.Abs(a - b) < Math.Max(1e-6f * Math.Max(Math.Abs(a), Math.Abs(b)), 8 * float.Epsilon);
}
