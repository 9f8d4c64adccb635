using System;

namespace Tervin.Engine;

/// <summary>How scrolled content moves along one axis: with the finger, on by itself, and back from beyond its end.</summary>
struct ScrollMotion
{
    /// <summary>The share of the speed that is left after a second.</summary>
    const float Glide = 0.135f;

    const float SlowestGlide = 12;
    const float SpringBack = 14;
    const float WheelPull = 18;

    /// <summary>Pulled this far beyond the end, the content follows the finger only half as fast.</summary>
    const float Give = 120;

    float _speed;
    float _moved;
    float? _target;

    public float Position { get; private set; }

    /// <summary>The farthest position; 0 when everything fits.</summary>
    public float End { get; private set; }

    public bool IsHeld { get; private set; }

    /// <summary>Too fast for a press to be meant for what passes by.</summary>
    public readonly bool IsFast => MathF.Abs(_speed) > 100;

    public readonly bool IsMoving => IsHeld || _speed != 0 || _target != null || Beyond != 0;

    readonly float Beyond => Position < 0 ? Position : MathF.Max(Position - End, 0);

    public void SetEnd(float end)
    {
        end = MathF.Max(end, 0);
        if (end == End)
            return;
        End = end;
        // A list that became shorter must not show emptiness until it is touched.
        if (!IsHeld)
            Position = Math.Clamp(Position, 0, End);
    }

    public void Halt()
    {
        _speed = _moved = 0;
        _target = null;
    }

    public void Hold()
    {
        IsHeld = true;
        Halt();
    }

    public void Drag(float way)
    {
        Position += way;
        if (Beyond != 0 && MathF.Sign(way) == MathF.Sign(Beyond))
        {
            var followed = way / (1 + MathF.Abs(Beyond) / Give);
            Position += followed - way;
            way = followed;
        }
        _moved += way;
    }

    public void Release() => IsHeld = false;

    public void JumpTo(float position)
    {
        Halt();
        Position = Math.Clamp(position, 0, End);
    }

    public void GlideTo(float position)
    {
        _speed = 0;
        _target = Math.Clamp(position, 0, End);
    }

    public void Turn(float way) => GlideTo((_target ?? Position) + way);

    public void Step(float seconds)
    {
        if (seconds <= 0)
            return;
        if (IsHeld)
        {
            // Also while the finger rests, so that a list held still does not run away when let go.
            _speed += (_moved / seconds - _speed) * 0.4f;
            _moved = 0;
            return;
        }
        if (_target is { } target)
        {
            Position += (target - Position) * Share(WheelPull, seconds);
            if (MathF.Abs(target - Position) < 0.25f)
                JumpTo(target);
            return;
        }
        Position += _speed * seconds;
        _speed *= MathF.Pow(Beyond == 0 ? Glide : 0.0001f, seconds);
        if (MathF.Abs(_speed) < SlowestGlide)
            _speed = 0;
        if (Beyond == 0)
            return;
        Position -= Beyond * Share(SpringBack, seconds);
        if (_speed == 0 && MathF.Abs(Beyond) < 0.25f)
            JumpTo(Position);
    }

    static float Share(float pull, float seconds) => 1 - MathF.Exp(-pull * seconds);
}
