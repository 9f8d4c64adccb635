using System;

namespace Tervin.Quassel.Core;

/// <summary>Why the program stands still; there may be several reasons at once.</summary>
[Flags]
public enum PauseReason
{
    None = 0,

    /// <summary>The player left the program.</summary>
    Unknown = 1,
    User = Unknown,
    Interstitial = 2,
    RewardedVideo = 4,
    Purchase = 8,
    NativeConsent = 16,
    InAppRating = 32,
    NotificationConsent = 64,
    Share = 128,
    SettingsOpened = 256,

    /// <summary>Everything that the program itself puts over the game.</summary>
    Internal = 510,
    All = int.MaxValue,
}
