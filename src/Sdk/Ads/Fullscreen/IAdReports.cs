namespace Tervin.Quassel.Monetization;

/// <summary>
/// What a network reports about the ads that fill the screen, on the main thread. Whether it takes part in the price flow it says each
/// time: one of its places may, and another not.
/// </summary>
interface IAdReports
{
    void OnLoaded(AdInfo info, bool flowSupported, string message);

    void OnFailedToLoad(bool flowSupported, string message);

    void OnShown(string adId, bool flowSupported, string message);

    /// <summary>A view has been paid for, at this price for a thousand.</summary>
    void OnImpressionTracked(float ecpm);

    void OnClicked(AdInfo info);

    void OnFailedToPlay(string adId, bool flowSupported, string message);

    void OnReceivedReward();

    /// <summary>The ad is gone from the screen.</summary>
    void OnDismissed(string message);
}
