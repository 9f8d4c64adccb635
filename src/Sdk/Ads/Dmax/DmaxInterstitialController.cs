using Tervin.Quassel.Monetization.Max;

namespace Tervin.Quassel.Monetization;

/// <summary>Interstitials from two places.</summary>
sealed class DmaxInterstitialController(MaxFormat format, PreBid preBid, string bidFloorUnit)
    : BaseInterstitialController(new DmaxAdSource(format, preBid, bidFloorUnit));
