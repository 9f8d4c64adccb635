namespace Tervin.Quassel.Monetization;

/// <summary>Lets one interstitial go by other conditions than the configured ones; -1 leaves a condition as it is.</summary>
public sealed class AdConditionModifier
{
    /// <summary>What the ad must at least bring in for a thousand views.</summary>
    public double MinimumEcpm = -1;
    public int MinimumLevel = -1;

    /// <summary>Seconds since the last ad.</summary>
    public int Cooldown = -1;
    public bool IgnoreNoAds;

    /// <summary>Whether the wait for the next ad begins anew with this one.</summary>
    public bool ResetCooldown = true;
    public int MaxAdsPerSession = -1;
}
