using System;

namespace Tervin.Platform.Notices;

/// <summary>A notice that is planned.</summary>
/// <param name="Title">Its first line.</param>
/// <param name="Text">What it says.</param>
/// <param name="FireTime">When it comes, by the computer's own clock.</param>
/// <param name="Intent">Tells the program which notice was clicked.</param>
public sealed record Notice(string Title, string Text, DateTime FireTime, string Intent)
{
    /// <summary>The time until it comes again; without one it comes once.</summary>
    public TimeSpan? RepeatInterval { get; init; }

    public string SmallIcon { get; init; } = "";

    public string LargeIcon { get; init; } = "";

    /// <summary>A file with a picture; desktops show none.</summary>
    public string BigPicture { get; init; } = "";

    /// <summary>The first time after a moment at which it comes; none when that has passed.</summary>
    public DateTime? NextAfter(DateTime now)
    {
        if (FireTime > now)
            return FireTime;
        return RepeatInterval is { } interval && interval > TimeSpan.Zero
            ? FireTime + interval * (1 + Math.Floor((now - FireTime) / interval))
            : null;
    }
}
