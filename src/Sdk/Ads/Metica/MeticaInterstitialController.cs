using Tervin.Quassel.Monetization.Max;

namespace Tervin.Quassel.Monetization.Metica;

/// <summary>Interstitials that the service has chosen.</summary>
sealed class MeticaInterstitialController(MeticaSdk sdk, PreBid preBid)
    : BaseInterstitialController(new MeticaAdSource(new MaxFormat(sdk, AdType.Inter), preBid));
