using System;

namespace Tervin.Quassel.Monetization;

/// <summary>An ad network: for each kind of ad the component that the game talks to now.</summary>
public interface IAdManager
{
    IBannerController Banner { get; }

    IInterstitialController Interstitial { get; }

    IRewardedController RewardedVideo { get; }

    /// <summary>Chooses anew whether the network or a placeholder answers, as the three methods for each kind do.</summary>
    void LoadBannerComponent();

    void LoadInterstitialComponent();

    void LoadRewardedComponent();

    void DeactivateBannerComponent();

    void DeactivateInterstitialComponent();

    void DeactivateRewardedComponent();

    void InitializeSDK();

    /// <summary>Installs the network's own component; false when it cannot serve the kind.</summary>
    bool ActivateBannerComponent();

    bool ActivateInterstitialComponent();

    bool ActivateRewardedVideoComponent();

    /// <summary>Opens the network's own look behind its ads, or says why it can't.</summary>
    void OpenTestPanel(Action<string> refused);
}
