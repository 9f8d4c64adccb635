namespace Tervin.Quassel.Monetization.Max;

/// <summary>Rewarded videos of the network.</summary>
sealed class MaxRewardedController(BaseMaxInterpreter instance, PreBid preBid)
    : BaseRewardedController(new MaxAdSource(new MaxFormat(instance, AdType.Rewarded), preBid));
