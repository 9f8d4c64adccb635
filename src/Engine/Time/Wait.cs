using System;

namespace Tervin.Engine;

/// <summary>What a routine may yield to be called again later than the next frame.</summary>
public abstract class Wait
{
    /// <summary>Lasts until all updates, routines and tweens of this frame are done.</summary>
    public static readonly Wait FrameEnd = new FrameEndWait();

    /// <summary>Seconds of play; they stand still while time is stopped.</summary>
    public static Wait Seconds(double seconds) => new TimeWait(seconds, isReal: false);

    public static Wait RealSeconds(double seconds) => new TimeWait(seconds, isReal: true);

    public static Wait Until(Func<bool> condition) => new ConditionWait(condition);

    public static Wait While(Func<bool> condition) => new ConditionWait(() => !condition());

    protected internal abstract bool IsOver { get; }

    sealed class FrameEndWait : Wait
    {
        protected internal override bool IsOver => true;
    }

    sealed class TimeWait(double seconds, bool isReal) : Wait
    {
        readonly double _end = seconds + (isReal ? Clock.RealTime : Clock.Time);

        protected internal override bool IsOver => (isReal ? Clock.RealTime : Clock.Time) >= _end;
    }

    sealed class ConditionWait(Func<bool> condition) : Wait
    {
        protected internal override bool IsOver => condition();
    }
}
