namespace Tervin.Quassel.GameData;

/// <summary>Keeps what a player has brought in.</summary>
public static class RevenueTracker
{
    public static void AddIAPRevenue(float usdRevenue)
    {
    }

    internal static void Init()
    {
    }
}
