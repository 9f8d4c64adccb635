namespace Tervin.Quassel.Monetization;

/// <summary>The first session of all is free of interstitials.</summary>
sealed class InterstitialFirstSessionPlaceholder : InterstitialPlaceholder
{
    protected override AdAttemptResult Reason => AdAttemptResult.NoAdFirstSession;

    protected override string Explanation => "Component is not initialized (First session)";
}
