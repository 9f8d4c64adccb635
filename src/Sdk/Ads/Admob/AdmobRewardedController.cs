namespace Tervin.Quassel.Monetization.Admob;

/// <summary>Rewarded videos of the network.</summary>
sealed class AdmobRewardedController() : BaseRewardedController(new AdmobAdSource(AdType.Rewarded));
