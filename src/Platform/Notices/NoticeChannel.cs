namespace Tervin.Platform.Notices;

/// <summary>How a program's notices may make themselves felt. A desktop decides that by itself and only keeps the name.</summary>
public sealed record NoticeChannel(string Id, string Name, string Description)
{
    /// <summary>None 0, low 2, default 3, high 4.</summary>
    public int Importance { get; init; }

    public bool CanShowBadge { get; init; }

    public bool EnableLights { get; init; }

    public bool EnableVibration { get; init; }

    /// <summary>Milliseconds of waiting and vibrating in turn.</summary>
    public long[] VibrationPattern { get; init; } = [];

    /// <summary>Secret -1, private 0, public 1.</summary>
    public int LockScreenVisibility { get; init; }
}
