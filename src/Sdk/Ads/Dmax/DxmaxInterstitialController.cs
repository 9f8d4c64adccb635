using Tervin.Quassel.Monetization.Max;

namespace Tervin.Quassel.Monetization;

/// <summary>Interstitials from two places, of which one must bring more than the other has.</summary>
sealed class DxmaxInterstitialController(MaxFormat format, PreBid preBid, string bidFloorUnit)
    : BaseInterstitialController(new DxmaxAdSource(format, preBid, bidFloorUnit));
