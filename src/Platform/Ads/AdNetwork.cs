using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>Stands in for an ad network. Its ads sell nothing and say so; tests can make it behave badly.</summary>
public static class AdNetwork
{
    static AdNetwork() => App.Ended += Reset;

    /// <summary>Where its ads appear; without one there are none.</summary>
    public static IAdScreen? Screen { get; set; }

    /// <summary>Whether it has an ad for whoever asks.</summary>
    public static bool HasFill { get; set; } = true;

    /// <summary>Whether ads fail when they should begin.</summary>
    public static bool FailsToPlay { get; set; }

    /// <summary>US dollars that one view is said to bring.</summary>
    public static double Revenue { get; set; } = 0.005;

    /// <summary>Seconds that an ad takes to arrive.</summary>
    public static double LoadTime { get; set; } = 1;

    /// <summary>Seconds until the next banner.</summary>
    public static double BannerTime { get; set; } = 30;

    static void Reset()
    {
        Screen = null;
        (HasFill, FailsToPlay, Revenue, LoadTime, BannerTime) = (true, false, 0.005, 1, 30);
    }
}
