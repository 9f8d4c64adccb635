namespace Tervin.Quassel.Monetization;

/// <summary>A player who was called back has some days without interstitials.</summary>
sealed class InterstitialReengagementPlaceholder : InterstitialPlaceholder
{
    protected override AdAttemptResult Reason => AdAttemptResult.Reengagement;

    protected override string Explanation => "Component is not initialized. (Reengagement)";
}
