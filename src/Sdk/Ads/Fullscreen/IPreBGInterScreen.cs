using System;

namespace Tervin.Quassel.Monetization;

/// <summary>Prepares the player for the ad that comes when the program does.</summary>
public interface IPreBGInterScreen
{
    /// <param name="onDismiss">To be called when the ad may come.</param>
    void Initialize(Action onDismiss);

    void Dismiss();
}
