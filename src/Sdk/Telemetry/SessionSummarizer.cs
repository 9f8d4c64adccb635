namespace Tervin.Quassel.GameData.Internal;

/// <summary>Sums up each session in one event.</summary>
public static class SessionSummarizer
{
    internal static string GetServiceLog() => "nothing is summed up";

    internal static void Init()
    {
    }
}
