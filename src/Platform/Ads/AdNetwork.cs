using System.Collections.Generic;
using Tervin.Engine;

namespace Tervin.Platform;

/// <summary>Stands in for all ad networks. Its ads sell nothing and say so; tests can make it behave badly.</summary>
public static class AdNetwork
{
    static readonly Dictionary<string, double> Prices = [];

    static AdNetwork() => App.Ended += Reset;

    /// <summary>Where its ads appear; without one there are none.</summary>
    public static IAdScreen? Screen { get; set; }

    /// <summary>Whether it has an ad for whoever asks.</summary>
    public static bool HasFill { get; set; } = true;

    /// <summary>Whether ads fail when they should begin.</summary>
    public static bool FailsToPlay { get; set; }

    /// <summary>US dollars that one view is said to bring where a place has no price of its own.</summary>
    public static double Revenue { get; set; } = 0.005;

    /// <summary>Seconds that an ad takes to arrive.</summary>
    public static double LoadTime { get; set; } = 1;

    /// <summary>Seconds until the next banner.</summary>
    public static double BannerTime { get; set; } = 30;

    /// <summary>What the network was told about the player: whether ads may be chosen by what is known. None before it has started.</summary>
    public static bool? HasConsent { get; set; }

    /// <summary>Whether what is known about the player may be sold on.</summary>
    public static bool? MaySell { get; set; }

    /// <summary>Lets one view at a place bring so many US dollars; with 0 nobody wants the place.</summary>
    public static void SetPrice(string place, double revenue) => Prices[place] = revenue;

    /// <summary>What one view of the ad brings that is there for a place now; none when there is no ad.</summary>
    /// <param name="place">The place's name at the network.</param>
    /// <param name="floor">The least that it must bring.</param>
    public static double? OfferFor(string place, double floor = 0)
    {
        var hasPrice = Prices.TryGetValue(place, out var price);
        if (place == "" || !HasFill || Screen == null || (hasPrice && price == 0))
            return null;
        var revenue = hasPrice ? price : Revenue;
        return revenue < floor ? null : revenue;
    }

    static void Reset()
    {
        Screen = null;
        Prices.Clear();
        HasConsent = MaySell = null;
        (HasFill, FailsToPlay, Revenue, LoadTime, BannerTime) = (true, false, 0.005, 1, 30);
    }
}
