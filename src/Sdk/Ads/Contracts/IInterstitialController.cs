using System;
using Tervin.Quassel.GameData;

namespace Tervin.Quassel.Monetization;

/// <summary>The ads that come between two things the player does.</summary>
public interface IInterstitialController
{
    /// <summary>Success, or why there would be no ad now.</summary>
    AdAttemptResult CanShow(AdConditionModifier? modifier = null);

    /// <summary>Shows an ad if it may. The callback hears the outcome once: at once when there is none, else when the ad is over.</summary>
    void Show(ScreenInternal screen, string reason, Action<AdAttemptResult>? callback = null, AdConditionModifier? modifier = null);

    /// <summary>Lets the program come back from the background once without an ad.</summary>
    void SkipNextBgInter(bool skip);

    /// <summary>Tells that the screen which comes before such an ad is open.</summary>
    void SetBGInterScreenActive(bool isActive);

    bool IsReady { get; }

    /// <summary>Seconds.</summary>
    float TimeSinceLastImpression { get; }
}
