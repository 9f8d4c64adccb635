namespace Tervin.Quassel.Monetization;

/// <summary>Promotes the other games of the house.</summary>
public static class OstrelPromotionManager
{
    internal static void Init()
    {
    }
}
