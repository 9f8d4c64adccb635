using System;
using System.Diagnostics;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>
/// Waits before each frame as long as possible, so that the input is read just before the picture is drawn,
/// and tells the frame's time in whole screen periods, so that motion is even.
/// </summary>
sealed class Pacer(double refreshRate)
{
    const double Margin = 0.002;

    readonly double _period = 1 / refreshRate;
    double _next;
    double _last = Now;
    double _work;
    double _untold;
    bool _isAtRest;

    static double Now => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    /// <summary>Waits for the frame's moment; gives the seconds since the frame before.</summary>
    public double Wait()
    {
        var early = (_next - Now) * 1e9;
        // To be precise it wakes hundreds of times a second: only what moves is worth that.
        if (early > 0 && _isAtRest)
            SDL_DelayNS((ulong)early);
        else if (early > 0)
            SDL_DelayPrecise((ulong)early);

        var now = Now;
        _untold += now - _last;
        _last = now;
        var periods = Math.Round(_untold / _period);
        var told = periods is >= 1 and <= 4 ? periods * _period : _untold;
        _untold -= told;
        return told;
    }

    /// <summary>The frame's work is done; <paramref name="shown"/> when its picture waited for the screen.</summary>
    public void Done(double workEnd, bool shown)
    {
        var now = Now;
        _isAtRest = !shown;
        // Quick to grow, slow to shrink: one heavy frame must not make the next one late.
        var work = FrameMeter.WorkTime = workEnd - _last;
        _work = work > _work ? work : _work * 0.95 + work * 0.05;
        var waited = shown && now - workEnd > Margin;
        _next = waited
            ? now + Math.Max(0, _period - _work - Margin)
            : Math.Max(_next + _period, now - _period);
    }

    public static double Moment() => Now;
}
