namespace Tervin.Engine;

/// <summary>What the latest frame cost.</summary>
public static class FrameMeter
{
    /// <summary>
    /// Real seconds since the frame before, however long the program has stalled. That the player held the window still doesn't count.
    /// </summary>
    public static float FrameTime { get; internal set; }

    /// <summary>Seconds of work, without the wait for the screen; 0 where nobody measures them.</summary>
    public static double WorkTime { get; internal set; }

    /// <summary>How many graphics the latest picture consists of.</summary>
    public static int Drawings { get; internal set; }

    /// <summary>Pictures a second that the screen can show.</summary>
    public static float RefreshRate { get; internal set; } = 60;
}
