using System;
using Tervin.Platform;

namespace Velk.Tests;

/// <summary>Every ad is watched to its end, at once.</summary>
sealed class WatchedAds : IAdScreen
{
    public void Show(bool hasReward, Action<bool> closed) => closed(true);

    public void ShowBanner(Action touched)
    {
    }

    public void HideBanner()
    {
    }
}
