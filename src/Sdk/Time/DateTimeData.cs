using System;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>A moment that the program's clock counts from.</summary>
readonly struct DateTimeData(DateTime utcTimeAtInit, bool isServerBased, TimeSpan timeTravel)
{
    readonly double _realTimeSinceStartupAtInit = Clock.RealTime;
    readonly DateTime _deviceTimeAtInit = Clock.UtcNow;

    public bool IsServerBased { get; } = isServerBased;

    /// <summary>How far testers have moved the program's clock.</summary>
    public TimeSpan TimeTravel { get; init; } = timeTravel;

    public DateTime CurrentUTCTime => utcTimeAtInit + Elapsed + TimeTravel;

    // Worked out anew each time, so that the clocks may change while the program runs.
    public DateTime CurrentTime => TimeZoneInfo.ConvertTimeFromUtc(CurrentUTCTime, Clock.Zone);

    /// <summary>How far the device's clock has moved on by itself: it was set, or the computer slept and the count stood still.</summary>
    public TimeSpan Drift => (Clock.UtcNow - _deviceTimeAtInit - Elapsed).Duration();

    TimeSpan Elapsed => TimeSpan.FromSeconds(Clock.RealTime - _realTimeSinceStartupAtInit);
}
