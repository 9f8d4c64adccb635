namespace Tervin.Quassel.Monetization;

/// <summary>Notices who goes offline to avoid ads.</summary>
public static class PenaltyManager
{
    internal static void Init()
    {
    }
}
