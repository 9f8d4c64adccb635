using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;

namespace Velk.Economy.Offers.NoAds;

/// <summary>When the end of the ads is on offer for less.</summary>
[JsonSerializable]
public sealed class RemoveAdsConfig
{
    /// <summary>After how many advertisements the first discount begins.</summary>
    [JsonAlias("it")]
    public int Tier1ImpressionThreshold = 100;

    /// <summary>Days from the first discount to the second.</summary>
    [JsonAlias("t2d")]
    public int Tier2DelayDays = 14;

    /// <summary>Days from the first discount to the third.</summary>
    [JsonAlias("t3d")]
    public int Tier3DelayDays = 60;

    /// <summary>What is reduced for longer than a year is no offer.</summary>
    [JsonAlias("dh"), Between(1, 24 * 365)]
    public int DiscountDurationHours = 24;
}
