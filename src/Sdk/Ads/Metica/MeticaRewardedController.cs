using Tervin.Quassel.Monetization.Max;

namespace Tervin.Quassel.Monetization.Metica;

/// <summary>Rewarded videos that the service has chosen.</summary>
sealed class MeticaRewardedController(MeticaSdk sdk, PreBid preBid)
    : BaseRewardedController(new MeticaAdSource(new MaxFormat(sdk, AdType.Rewarded), preBid));
