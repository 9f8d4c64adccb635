namespace Tervin.Quassel.GameData;

/// <summary>Measures how smoothly the game runs.</summary>
public static class FPSTracker
{
    internal static string GetServiceLog() => "nothing is measured";

    internal static void Init()
    {
    }
}
