using System;

namespace Tervin.Engine;

/// <summary>The time of the frame. A headless program's clock is turned by its caller, the wall clock with it.</summary>
public static class Clock
{
    static Func<DateTime> _utcNow = static () => DateTime.UtcNow;
    static Func<double> _uptime = static () => Engine.Uptime.Seconds;
    static TimeZoneInfo? _zone;
    static long _loadedIn;

    /// <summary>Seconds of play since the start; stands still while the game is held, or <see cref="Scale"/> is 0.</summary>
    public static double Time { get; private set; }

    /// <summary>Seconds of play since the frame before.</summary>
    public static float Delta { get; private set; }

    /// <summary>Real seconds since the start, as of this frame.</summary>
    public static double RealTime { get; private set; }

    /// <summary>Real seconds since the frame before, at most a third of a second after a stall.</summary>
    public static float RealDelta { get; private set; }

    /// <summary>Real seconds that a player has seen pass. A stall hardly counts, as nothing on the screen has changed meanwhile.</summary>
    public static double SeenTime { get; private set; }

    public static float Scale { get; set; } = 1;

    public static long Frame { get; private set; }

    /// <summary>The computer's clock. Whoever needs the date asks here, so that tests can move time.</summary>
    public static DateTime UtcNow => _utcNow();

    /// <summary>Seconds since some moment before the start, also those that the computer slept. Unlike the date it cannot be set.</summary>
    public static double Uptime => _uptime();

    public static DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(UtcNow, Zone);

    /// <summary>Where all runs take place, if not where the computer is.</summary>
    public static TimeZoneInfo? Home { get; set; }

    /// <summary>The computer's, unless a test chooses one.</summary>
    public static TimeZoneInfo Zone
    {
        get => _zone ?? Home ?? TimeZoneInfo.Local;
        set => _zone = value;
    }

    internal static void Step(double seconds, bool isHeld)
    {
        const double longest = 1.0 / 3, ordinary = 1.0 / 60;

        Frame++;
        RealTime += seconds;
        // Building a scene and drawing it first take long: its movements must not begin with a jump.
        RealDelta = (float)Math.Min(seconds, Frame <= _loadedIn + 2 ? ordinary : longest);
        SeenTime += RealDelta;
        Delta = isHeld ? 0 : RealDelta * Scale;
        Time += Delta;
    }

    internal static void TellLoaded() => _loadedIn = Frame;

    /// <summary>The player is back, perhaps from a journey: the system names its time zone only to who asks anew.</summary>
    internal static void AskForZone() => TimeZoneInfo.ClearCachedData();

    internal static void Reset(Func<DateTime>? utcNow = null, Func<double>? uptime = null)
    {
        Time = RealTime = SeenTime = Frame = _loadedIn = 0;
        Delta = RealDelta = 0;
        Scale = 1;
        _zone = null;
        _utcNow = utcNow ?? (static () => DateTime.UtcNow);
        _uptime = uptime ?? (static () => Engine.Uptime.Seconds);
    }
}
