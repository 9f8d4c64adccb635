using System;

namespace Tervin.Engine;

/// <summary>A movement over time that plays by itself, or stands in a <see cref="Sequence"/>.</summary>
public abstract class Tween : Wait
{
    const double Endless = double.PositiveInfinity;

    double _delay;
    double _time;
    double _position = -1;
    int _loop;
    int _loops = 1;
    LoopKind _loopKind;
    bool _hasStarted;
    WhenDisabled _whenDisabled;
    Action? _completed;
    Action? _killed;

    /// <summary>Seconds of one loop, without the delay.</summary>
    public abstract double Duration { get; }

    /// <summary>Seconds with the delay and all loops.</summary>
    public double FullDuration => _loops < 0 ? Endless : _delay + Duration * _loops;

    public bool IsAlive { get; private set; } = true;

    public bool IsPaused { get; private set; }

    public bool IsPlaying => IsAlive && !IsPaused;

    /// <summary>Seconds played so far, with the delay.</summary>
    public double Elapsed => _time;

    protected internal override bool IsOver => !IsAlive;

    internal bool IsNested { get; set; }

    internal SceneObject? Owner { get; private set; }

    internal long BornIn { get; } = Clock.Frame;

    internal bool UsesRealTime { get; private set; }

    public Tween After(double delay)
    {
        _delay = delay;
        return this;
    }

    /// <summary>Plays the movement so many times; a negative count plays it for ever.</summary>
    public Tween Repeat(int count, LoopKind kind = LoopKind.Restart)
    {
        _loops = count == 0 ? 1 : count;
        _loopKind = kind;
        return this;
    }

    /// <summary>Takes its time whatever <see cref="Clock.Scale"/> is. While the game is held it waits like everything else.</summary>
    public Tween InRealTime()
    {
        UsesRealTime = true;
        return this;
    }

    /// <summary>Dies with the object, and does as told when the object becomes inactive.</summary>
    public Tween TiedTo(SceneObject owner, WhenDisabled whenDisabled = WhenDisabled.PlayOn)
    {
        Owner = owner;
        _whenDisabled = whenDisabled;
        return this;
    }

    public Tween OnComplete(Action action)
    {
        _completed += action;
        return this;
    }

    /// <summary>Runs when the tween ends in any way, after the completion if there was one.</summary>
    public Tween OnKill(Action action)
    {
        _killed += action;
        return this;
    }

    public void Pause() => IsPaused = true;

    public void Play() => IsPaused = false;

    public void Restart()
    {
        GoTo(0);
        Play();
    }

    /// <summary>Shows the movement as it is at a time, without the calls on the way; then waits there or plays on.</summary>
    public void GoTo(double time, bool andPlay = false)
    {
        Begin();
        MoveTo(Math.Clamp(time, 0, FullDuration), isQuiet: true);
        IsPaused = !andPlay;
    }

    public void Complete() => Kill(complete: true);

    /// <summary>Ends the tween where it is, or at its goal.</summary>
    public void Kill(bool complete = false)
    {
        if (!IsAlive)
            return;
        if (complete)
        {
            Begin();
            // An endless movement has no end; the end of the loop it is in serves.
            if (_loops < 0)
                Show(LoopEnd(_loop), isQuiet: false);
            else
                MoveTo(FullDuration);
            if (!IsAlive)
                return;
            IsAlive = false;
            Run(_completed);
        }
        IsAlive = false;
        OnEnded();
        Run(_killed);
    }

    internal bool IsTiedBelow(SceneObject above)
    {
        for (var at = Owner; at != null; at = at.Parent)
        {
            if (at == above)
                return true;
        }
        return false;
    }

    /// <summary>Moves on by a frame's time; false once the tween is dead.</summary>
    internal bool Advance(double seconds)
    {
        if (!IsAlive)
            return false;
        if (Owner != null && !HasOwner())
            return false;
        if (IsPaused)
            return true;

        var time = _time + seconds;
        MoveTo(Math.Clamp(time, 0, FullDuration));
        if (!IsAlive)
            return false;
        if (time < FullDuration)
            return true;

        IsAlive = false;
        Run(_completed);
        OnEnded();
        Run(_killed);
        return false;
    }

    /// <summary>Moves to a time that counts from the start of the delay.</summary>
    internal void MoveTo(double time, bool isQuiet = false)
    {
        _time = time;
        var played = time - _delay;
        if (played < 0 && !_hasStarted)
            return;
        Begin();

        played = Math.Max(0, played);
        var loop = Duration <= 0 ? 0 : (int)Math.Min(int.MaxValue, played / Duration);
        if (_loops > 0)
            loop = Math.Min(loop, _loops - 1);
        // Each loop on the way is played out, so that no call in it is missed.
        while (_loop < loop && !isQuiet)
        {
            Show(LoopEnd(_loop), isQuiet);
            _loop++;
            if (_loopKind == LoopKind.Restart)
                Show(0, isQuiet: true);
        }
        _loop = loop;
        var within = Math.Min(played - loop * Duration, Duration);
        Show(IsReversed(loop) ? Duration - within : within, isQuiet);
    }

    /// <summary>Takes the values that the movement starts from.</summary>
    protected abstract void Capture();

    /// <summary>Shows one place of the movement, coming from another (-1: nothing was shown yet).</summary>
    protected abstract void Show(double position, double before, bool isQuiet);

    protected virtual void OnEnded()
    {
    }

    /// <summary>Tells those who wait for the end of a movement that stands in a sequence.</summary>
    internal void TellCompleted() => Run(_completed);

    protected static void Run(Action? action)
    {
        if (action != null)
            Guard.Run(action);
    }

    void Begin()
    {
        if (_hasStarted)
            return;
        _hasStarted = true;
        Capture();
    }

    void Show(double position, bool isQuiet)
    {
        var before = _position;
        // Taken back to its start without a word, a movement plays as if for the first time.
        _position = isQuiet && position <= 0 ? -1 : position;
        Show(position, before, isQuiet);
    }

    double LoopEnd(int loop) => IsReversed(loop) ? 0 : Duration;

    bool IsReversed(int loop) => _loopKind == LoopKind.Yoyo && (loop & 1) == 1;

    bool HasOwner()
    {
        // Whoever lets a view go has nothing left to show, even if the frame isn't over.
        if (!Owner.Exists() || Owner.IsLeaving)
        {
            Kill();
            return false;
        }
        if (_whenDisabled == WhenDisabled.PlayOn || Owner.ActiveInHierarchy)
            return true;
        Kill(complete: _whenDisabled == WhenDisabled.Complete);
        return false;
    }
}
