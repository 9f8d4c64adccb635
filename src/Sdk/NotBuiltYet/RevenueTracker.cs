namespace Tervin.Quassel.GameData;

/// <summary>Keeps what a player has brought in.</summary>
public static class RevenueTracker
{
    internal static void Init()
    {
    }
}
