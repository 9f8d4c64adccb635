namespace Tervin.Quassel.GameData.Internal;

/// <summary>Sums up each session in one event.</summary>
public static class SessionSummarizer
{
    internal static void Init()
    {
    }
}
