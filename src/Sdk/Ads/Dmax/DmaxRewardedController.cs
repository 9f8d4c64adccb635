using Tervin.Quassel.Monetization.Max;

namespace Tervin.Quassel.Monetization;

/// <summary>Rewarded videos from two places.</summary>
sealed class DmaxRewardedController(MaxFormat format, PreBid preBid, string bidFloorUnit)
    : BaseRewardedController(new DmaxAdSource(format, preBid, bidFloorUnit));
