using System;
using System.Collections.Generic;

namespace Tervin.Engine;

/// <summary>Everything that moves by itself, and the way to make it move.</summary>
public static class Tweens
{
    static readonly List<Tween> Playing = [];

    /// <summary>Moves a free number and tells it on every frame.</summary>
    public static ValueTween<float> Number(float from, float to, double seconds, Action<float> show) =>
        Start(new ValueTween<Action<float>, float, NumberBlend>(show, _ => from, static (tell, value) => tell(value), to, seconds));

    public static Sequence Sequence() => Start(new Sequence());

    /// <summary>Calls once after a time of play.</summary>
    public static Tween Call(double delay, Action action) => Sequence().Call(delay, action);

    /// <summary>Ends every movement tied to the object or below it.</summary>
    public static void Kill(SceneObject owner, bool complete = false)
    {
        for (var i = 0; i < Playing.Count; i++)
        {
            if (Playing[i].IsTiedBelow(owner))
                Playing[i].Kill(complete);
        }
    }

    internal static T Start<T>(T tween) where T : Tween
    {
        Playing.Add(tween);
        return tween;
    }

    internal static void Advance()
    {
        // Those begun during the round start with the next frame.
        var count = Playing.Count;
        for (var i = 0; i < count; i++)
        {
            var tween = Playing[i];
            if (!tween.IsNested)
                Advance(tween, Passed(tween));
        }
        Playing.RemoveAll(static t => !t.IsAlive || t.IsNested);
    }

    /// <summary>A movement begins at its beginning, however long the frame was that made it.</summary>
    static float Passed(Tween tween)
    {
        if (tween.BornIn == Clock.Frame)
            return 0;
        if (App.IsHeld)
            return Hold.Spares(tween.Owner) ? Clock.RealDelta : 0;
        return tween.UsesRealTime ? Clock.RealDelta : Clock.Delta;
    }

    internal static void Clear() => Playing.Clear();

    static void Advance(Tween tween, double seconds)
    {
        try
        {
            tween.Advance(seconds);
        }
        catch (Exception exception)
        {
            // It would fail again in every frame.
            ConsoleLog.Exception(exception);
            tween.Kill();
        }
    }
}
