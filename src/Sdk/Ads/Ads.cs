namespace Tervin.Quassel.Monetization;

/// <summary>Shows banners, interstitials and rewarded videos.</summary>
public static class Ads
{
    internal static void EarlyInit()
    {
    }

    internal static void Init()
    {
    }
}
