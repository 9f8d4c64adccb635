/*
 * Ties the offer to the program by naming its installers for the project and the menu, and its
 * stored keys.
 */
using Tervin.Trellan.Envelope;

namespace Velk.Economy.Offers.NoAds;

/// <summary>The offer to end the ads.</summary>
public static class NoAdsFeature
{
    public static readonly Feature Record = new("NoAds")
    {
        Project = [typeof(RemoveAdsInstaller)],
        Menu = [typeof(RemoveAdsMenuInstaller)],
        StoredKeys = new() { Travelling = ["RemoveAds/*"] },
    };
}
