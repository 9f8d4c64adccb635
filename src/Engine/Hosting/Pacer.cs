using System;
using System.Diagnostics;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>
/// Waits before each frame as long as possible, so that the input is read just before the picture is drawn,
/// and tells the frame's time in whole screen periods, so that motion is even.
/// </summary>
sealed class Pacer(double start)
{
    const double Margin = 0.002;

    /// <summary>Seconds. Pictures that are lost further apart have other causes than the sending.</summary>
    const double Succession = 0.5;

    /// <summary>How much of the time for sending is given up in each second of rest, to find out whether less will do.</summary>
    const double Thrift = 0.0002;

    double _last = start;
    double _work;
    double _untold;
    double _lost = start - Succession;
    bool _isAtRest;

    /// <summary>What a picture needs to reach the screen. How much of the time until then was only waited, no system tells.</summary>
    double _sending = Margin;

    /// <summary>When the next frame should begin.</summary>
    public double Next { get; private set; }

    static double Period => 1 / FrameMeter.RefreshRate;

    /// <summary>Waits for the frame's moment; gives the seconds since the frame before.</summary>
    public double Wait()
    {
        var early = (Next - Moment()) * 1e9;
        // To be precise it wakes hundreds of times a second: only what moves is worth that.
        if (early > 0 && _isAtRest)
            SDL_DelayNS((ulong)early);
        else if (early > 0)
            SDL_DelayPrecise((ulong)early);
        return Begin(Moment());
    }

    public double Begin(double now)
    {
        _untold += now - _last;
        _last = now;
        var periods = Math.Round(_untold / Period);
        var told = periods is >= 1 and <= 4 ? periods * Period : _untold;
        _untold -= told;
        if (periods is >= 2 and <= 4 && !_isAtRest && _work + _sending < Period)
            NoteLost(now);
        return told;
    }

    /// <summary>The frame's work is done; <paramref name="shown"/> when its picture waited for the screen.</summary>
    public void Done(double workEnd, double now, bool shown)
    {
        _isAtRest = !shown;
        // Quick to grow, slow to shrink: one heavy frame must not make the next one late.
        var work = FrameMeter.WorkTime = workEnd - _last;
        _work = work > _work ? work : _work * 0.95 + work * 0.05;
        if (!shown)
            _sending = Math.Max(Margin, _sending - Thrift * Period);
        var waited = shown && now - workEnd > _sending;
        Next = waited
            ? now + Math.Max(0, Period - _work - _sending)
            : Math.Max(Next + Period, now - Period);
    }

    public static double Moment() => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    // There was time enough for the work, and yet picture after picture comes too late: then it is the sending that takes longer.
    void NoteLost(double now)
    {
        if (now < _lost)
            return;
        var isOneOfMany = now - _lost < Succession;
        // A computer that is busy for a moment loses many at once, which teaches little.
        _lost = isOneOfMany ? now + Succession : now;
        if (isOneOfMany)
            _sending += Margin;
    }
}
