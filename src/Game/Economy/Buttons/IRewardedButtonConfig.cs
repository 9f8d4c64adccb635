using Tervin.Quassel.GameData;

namespace Velk.Economy.Buttons;

/// <summary>How often something can be had at a <see cref="RewardedButtonViewController{TView,TModel}"/>. The feature counts.</summary>
public interface IRewardedButtonConfig
{
    /// <summary>Whether an interstitial with a reward will do as well as a video.</summary>
    bool IsInterstitialIncluded { get; }

    /// <summary>How many times cost nothing.</summary>
    int GetFreeRewardCount();

    int GetTotalRewardCount();

    /// <summary>How many times it was had already.</summary>
    int GetWatchedCount();

    ScreenInternal GetScreenName();
}

/// <summary>Hears what happens at the button.</summary>
public interface IRewardedButtonCallbacks
{
    void OnButtonClick();

    /// <summary>The player has paid with a video, or need not; or it came to nothing.</summary>
    void OnRewardedVideoAttempt(bool success);

    /// <summary>There is no video yet; it is shown as soon as there is one.</summary>
    void OnButtonClickBeforeLoad();

    /// <summary>A video begins.</summary>
    void OnButtonClickWithLoad();
}
