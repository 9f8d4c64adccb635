using System;

namespace Tervin.Platform;

/// <summary>Puts ads before the player.</summary>
public interface IAdScreen
{
    /// <summary>Covers the game until the ad is over or was stopped; then tells whether it was watched to its end.</summary>
    void Show(bool hasReward, Action<bool> closed);

    /// <param name="touched">Hears whenever the player touches it.</param>
    void ShowBanner(Action touched);

    void HideBanner();
}
