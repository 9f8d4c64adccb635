/*
 * Refuses interstitials with LowLevel through the base class, whose Show also calls OnRefused here
 * to count the refusal; CanShow counts nothing.
 */
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Monetization;

/// <summary>Interstitials begin at a later level.</summary>
sealed class InterstitialLLPlaceholder : InterstitialPlaceholder
{
    protected override AdAttemptResult Reason => AdAttemptResult.LowLevel;

    protected override string Explanation => $"Component is not initialized. (Low Level, Required Level: {Ads.InterstitialMinimumLevel})";

    protected override void OnRefused() => SuperUser.InterStats.LowLevelCount++;
}
