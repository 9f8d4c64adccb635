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

    /// <summary>US dollars that ads have brought in.</summary>
    public static float GetTotalAdRevenue() => 0;

    internal static string GetServiceLog() => "nothing is kept";

    /// <summary>US dollars that purchases and ads have brought in.</summary>
    public static float GetTotalRevenue() => GetIAPRevenue() + GetTotalAdRevenue();

    internal static void Init()
    {
    }
}
