using Tervin.Quassel.Monetization.Max;

namespace Tervin.Quassel.Monetization;

/// <summary>Asks of the second place more than the first one has brought lately.</summary>
sealed class DxmaxAdManager : DmaxAdManager
{
    protected override int BidFloorIndex => 1;

    protected override BaseInterstitialController CreateInterstitial(string bidFloorUnit) =>
        new DxmaxInterstitialController(new MaxFormat(Instance, AdType.Inter), PreBid, bidFloorUnit);

    protected override BaseRewardedController CreateRewarded(string bidFloorUnit) =>
        new DxmaxRewardedController(new MaxFormat(Instance, AdType.Rewarded), PreBid, bidFloorUnit);
}
