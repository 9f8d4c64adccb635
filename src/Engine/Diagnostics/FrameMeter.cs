namespace Tervin.Engine;

/// <summary>What the latest frame cost.</summary>
public static class FrameMeter
{
    /// <summary>Seconds of work, without the wait for the screen; 0 where nobody measures them.</summary>
    public static double WorkTime { get; internal set; }

    /// <summary>How many graphics the latest picture consists of.</summary>
    public static int Drawings { get; internal set; }

    /// <summary>Pictures a second that the screen can show.</summary>
    public static float RefreshRate { get; internal set; } = 60;
}
