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

    /// <summary>Makes all ads anew, after it was decided otherwise who sees them.</summary>
    internal static void ReloadAdComponents()
    {
    }
}
