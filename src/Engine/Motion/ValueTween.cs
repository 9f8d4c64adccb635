using System;

namespace Tervin.Engine;

/// <summary>Moves one value of something to a goal.</summary>
public abstract class ValueTween<TValue> : Tween
{
    internal Ease Curve { get; private set; } = Eases.OutQuad;

    /// <summary>How the movement starts and lands; out-quad if nothing is said.</summary>
    public ValueTween<TValue> With(Ease ease)
    {
        Curve = ease;
        return this;
    }

    /// <summary>Starts from this value instead of the one found, and shows it at once.</summary>
    public abstract ValueTween<TValue> From(TValue start);

    /// <summary>Counts the goal from where the movement starts.</summary>
    public abstract ValueTween<TValue> Relative();
}

sealed class ValueTween<TTarget, TValue, TBlend>(
    TTarget target, Func<TTarget, TValue> get, Action<TTarget, TValue> set, TValue goal, double seconds) : ValueTween<TValue>
    where TBlend : IBlend<TValue>
{
    TValue _from = default!;
    TValue? _sum;
    bool _isFixed;
    bool _isRelative;

    public override double Duration => seconds;

    public override ValueTween<TValue> From(TValue start)
    {
        _from = start;
        _isFixed = true;
        set(target, start);
        return this;
    }

    public override ValueTween<TValue> Relative()
    {
        _isRelative = true;
        return this;
    }

    protected override void Capture()
    {
        if (!_isFixed)
            _from = get(target);
        _sum = _isRelative ? TBlend.Add(_from, goal) : goal;
    }

    protected override void Show(double position, double before, bool isQuiet)
    {
        var share = seconds <= 0 ? 1 : (float)(position / seconds);
        set(target, TBlend.Mix(_from, _sum!, Curve(share)));
    }
}
