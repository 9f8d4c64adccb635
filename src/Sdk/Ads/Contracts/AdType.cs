namespace Tervin.Quassel.Monetization;

/// <summary>The kinds of advertisement; their names stand in events and stored values.</summary>
public enum AdType
{
    Unknown = -1,
    Banner,
    Inter,
    Rewarded,
    RewardedInter,
}
