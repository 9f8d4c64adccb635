using Tervin.Quassel.Monetization.Max;

namespace Tervin.Quassel.Monetization;

/// <summary>Rewarded videos from two places, of which one must bring more than the other has.</summary>
sealed class DxmaxRewardedController(MaxFormat format, PreBid preBid, string bidFloorUnit)
    : BaseRewardedController(new DxmaxAdSource(format, preBid, bidFloorUnit));
