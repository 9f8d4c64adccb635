using System;

namespace Tervin.Platform;

/// <summary>Puts ads before the player.</summary>
public interface IAdScreen
{
    /// <summary>Covers the game until the ad is over or was stopped; then tells whether it was watched to its end.</summary>
    void Show(bool hasReward, Action<bool> closed);

    void ShowBanner();

    void HideBanner();
}
