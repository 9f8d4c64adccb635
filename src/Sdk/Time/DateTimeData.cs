using System;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>A moment that the program's clock counts from: the date, and the computer's uptime then.</summary>
readonly struct DateTimeData(DateTime utcTimeAtInit, double uptimeAtInit, bool isServerBased, bool isConfirmed, TimeSpan timeTravel)
{
    public bool IsServerBased { get; } = isServerBased;

    /// <summary>Whether a server on the network gave the time, and not this computer.</summary>
    public bool IsConfirmed { get; } = isConfirmed;

    /// <summary>How far testers have moved the program's clock.</summary>
    public TimeSpan TimeTravel { get; init; } = timeTravel;

    // Not by the frames' count, which stands still while the computer sleeps.
    public DateTime CurrentUTCTime => utcTimeAtInit + TimeSpan.FromSeconds(Clock.Uptime - uptimeAtInit) + TimeTravel;

    // Worked out anew each time, so that the clocks may change while the program runs.
    public DateTime CurrentTime => TimeZoneInfo.ConvertTimeFromUtc(CurrentUTCTime, Clock.Zone);
}
