namespace Tervin.Quassel.Monetization.Max;

/// <summary>Hears what the network tells about one kind of full-screen ads.</summary>
interface IMaxListener
{
    void OnLoaded(AdInfo info);

    void OnLoadFailed(string adUnit, string reason);

    void OnDisplayed(AdInfo info);

    void OnDisplayFailed(AdInfo info, string reason);

    void OnClicked(AdInfo info);

    void OnHidden(AdInfo info);

    void OnRewardReceived(AdInfo info);
}
