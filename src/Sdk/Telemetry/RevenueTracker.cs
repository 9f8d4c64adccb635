using Tervin.Quassel.Monetization;

namespace Tervin.Quassel.GameData;

/// <summary>Keeps what a player has brought in.</summary>
public static class RevenueTracker
{
    public static void AddIAPRevenue(float usdRevenue)
    {
    }

    public static void AddAdRevenue(float ecpm, AdType adType)
    {
    }

    /// <summary>US dollars that the player has paid.</summary>
    public static float GetIAPRevenue() => 0;

    internal static void Init()
    {
    }
}
