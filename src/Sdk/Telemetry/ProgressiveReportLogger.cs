namespace Tervin.Quassel.GameData.Internal;

/// <summary>Sends a report when the player reaches certain levels.</summary>
public static class ProgressiveReportLogger
{
    internal static void Init()
    {
    }
}
