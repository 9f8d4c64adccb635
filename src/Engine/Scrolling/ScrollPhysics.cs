using System;

namespace Tervin.Engine;

/// <summary>How scrolled content moves along one axis: with the finger, on by itself, and back from beyond its ends.</summary>
public sealed class ScrollPhysics
{
    /// <summary>Pulled this far beyond an end, the content follows the finger only half as fast.</summary>
    const float Give = 200;

    /// <summary>A finger that rested so long before it let go does not fling.</summary>
    const float RestTime = 0.1f;

    float _snapFrom;
    float _snapTo;
    float _snapElapsed;
    float _snapTime;
    float _dragLast;
    float _dragTime;
    float _dragged;

    public enum State
    {
        Idle,
        Dragging,
        Inertia,
        Elastic,
        Snapping,
    }

    /// <summary>The share of the speed that is left after a second.</summary>
    public float DecelerationRate { get; set; } = 0.135f;

    /// <summary>How firmly an end pulls the content back.</summary>
    public float ElasticStiffness { get; set; } = 8;

    /// <summary>Seconds of a glide to a chosen place.</summary>
    public float SnapDuration { get; set; } = 0.25f;

    /// <summary>The speed at which motion is over, in units a second.</summary>
    public float StopVelocity { get; set; } = 35;

    /// <summary>Whether the content can be pulled beyond its ends.</summary>
    public bool OverscrollEnabled { get; set; } = true;

    /// <summary>Gives the place to stop at, near the one where the content would; without it, the content stops anywhere.</summary>
    public Func<float, float>? NearestSnapResolver { get; set; }

    /// <summary>How far the content has moved; 0 is its beginning.</summary>
    public float Position { get; private set; }

    /// <summary>The farthest position; 0 when everything fits.</summary>
    public float End { get; private set; }

    public float Velocity { get; private set; }

    public State Current { get; private set; }

    public bool IsAnimating => Current is State.Inertia or State.Elastic or State.Snapping;

    bool IsOutside => Position < 0 || Position > End;

    public void SetEnd(float end)
    {
        end = MathF.Max(end, 0);
        if (end == End)
            return;
        End = end;
        // Content that became shorter must not show emptiness until it is touched.
        if (Current != State.Dragging && (Position < -1 || Position > End + 1))
            JumpTo(Position);
    }

    public void BeginDrag(float coordinate, float time)
    {
        Halt();
        Current = State.Dragging;
        (_dragLast, _dragTime, _dragged) = (coordinate, time, 0);
    }

    public void Drag(float coordinate, float time)
    {
        if (Current != State.Dragging)
            return;
        var way = coordinate - _dragLast;
        _dragLast = coordinate;
        var goal = Position + way;
        var beyond = goal < 0 ? -goal : MathF.Max(goal - End, 0);
        var place = OverscrollEnabled ? Position + way / (1 + beyond / Give) : Math.Clamp(goal, 0, End);
        _dragged += place - Position;
        Position = place;

        // Several moves may come within one frame.
        var elapsed = time - _dragTime;
        if (elapsed <= 0.0001f)
            return;
        Velocity += (_dragged / elapsed - Velocity) * 0.5f;
        (_dragTime, _dragged) = (time, 0);
    }

    public void EndDrag(float time)
    {
        if (Current != State.Dragging)
            return;
        if (time - _dragTime > RestTime)
            Velocity = 0;
        if (IsOutside)
        {
            Current = State.Elastic;
            return;
        }
        var stop = Position + Velocity / -MathF.Log(DecelerationRate);
        if (NearestSnapResolver != null)
            JumpTo(NearestSnapResolver(Math.Clamp(stop, 0, End)), isAnimated: true);
        else if (MathF.Abs(Velocity) < StopVelocity)
            Halt();
        else
            Current = State.Inertia;
    }

    public void Halt()
    {
        Velocity = 0;
        Current = State.Idle;
    }

    public void JumpTo(float position, bool isAnimated = false)
    {
        Halt();
        position = Math.Clamp(position, 0, End);
        if (!isAnimated)
        {
            Position = position;
            return;
        }
        (_snapFrom, _snapTo, _snapElapsed) = (Position, position, 0);
        _snapTime = MathF.Max(SnapDuration, 0.0001f);
        Current = State.Snapping;
    }

    /// <summary>Glides on from where the last glide would have ended, as the notches of a wheel ask.</summary>
    public void Glide(float way)
    {
        var from = Current == State.Snapping ? _snapTo : Position;
        var goal = Math.Clamp(from + way, 0, End);
        var stop = goal == End || NearestSnapResolver == null ? goal : NearestSnapResolver(goal);
        // Where the next place to stop at is farther away than the wheel goes, it must be left all the same.
        JumpTo(stop == from ? goal : stop, isAnimated: true);
    }

    /// <summary>Ends a glide at once, where it leads.</summary>
    public void Arrive()
    {
        if (Current == State.Snapping)
            JumpTo(_snapTo);
    }

    public void Tick(float seconds)
    {
        if (seconds <= 0)
            return;
        switch (Current)
        {
            case State.Snapping:
                Snap(seconds);
                break;
            case State.Elastic:
                SpringBack(seconds);
                break;
            case State.Inertia:
                RunOn(seconds);
                break;
        }
    }

    void Snap(float seconds)
    {
        _snapElapsed += seconds;
        var share = MathF.Min(1, _snapElapsed / _snapTime);
        Position = _snapFrom + (_snapTo - _snapFrom) * Eases.OutCubic(share);
        if (share >= 1)
            JumpTo(_snapTo);
    }

    // A spring that is damped just enough never to swing.
    void SpringBack(float seconds)
    {
        var target = Position < 0 ? 0 : End;
        var pull = 2 * ElasticStiffness;
        var x = pull * seconds;
        var rest = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var change = Position - target;
        var step = (Velocity + pull * change) * seconds;
        Velocity = (Velocity - pull * step) * rest;
        Position = target + (change + step) * rest;
        if (MathF.Abs(Position - target) < 0.5f || (Position > target) != (change > 0))
            JumpTo(target);
    }

    void RunOn(float seconds)
    {
        Velocity *= MathF.Pow(DecelerationRate, seconds);
        Position += Velocity * seconds;
        if (IsOutside && OverscrollEnabled)
            Current = State.Elastic;
        else if (IsOutside || MathF.Abs(Velocity) < StopVelocity)
            JumpTo(Position);
    }
}
