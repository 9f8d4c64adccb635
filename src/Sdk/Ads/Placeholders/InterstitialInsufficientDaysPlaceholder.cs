/*
 * Refuses interstitials with InsufficientDays through the base class, and reads the days from Ads
 * each time the explanation is logged.
 */
namespace Tervin.Quassel.Monetization;

/// <summary>Interstitials begin some days after the first start.</summary>
sealed class InterstitialInsufficientDaysPlaceholder : InterstitialPlaceholder
{
    protected override AdAttemptResult Reason => AdAttemptResult.InsufficientDays;

    protected override string Explanation =>
        $"Component is not initialized. (Insufficient days since first open, Required Days: {Ads.MissingInterstitialDays})";
}
