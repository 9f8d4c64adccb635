namespace Tervin.Quassel.Monetization;

/// <summary>Notices who goes offline to avoid ads.</summary>
public static class PenaltyManager
{
    /// <summary>Whoever pays is not suspected.</summary>
    public static void RegisterInAppPurchase()
    {
    }

    internal static void Init()
    {
    }
}
