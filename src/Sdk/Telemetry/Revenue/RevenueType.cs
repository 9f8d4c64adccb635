using Tervin.Quassel.Monetization;

namespace Tervin.Quassel.GameData;

/// <summary>What has brought money in; the ads have the numbers of their <see cref="AdType"/>.</summary>
public enum RevenueType
{
    Unknown = -1,
    Banner = 0,
    Inter = 1,
    Rewarded = 2,
    IAP = 10,
}
