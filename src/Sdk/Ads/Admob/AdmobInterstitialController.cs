namespace Tervin.Quassel.Monetization.Admob;

/// <summary>Interstitials of the network.</summary>
sealed class AdmobInterstitialController() : BaseInterstitialController(new AdmobAdSource(AdType.Inter));
