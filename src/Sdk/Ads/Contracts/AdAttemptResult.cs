namespace Tervin.Quassel.Monetization;

/// <summary>How an attempt to show an interstitial ended, or why it may not be shown. The numbers stand in events.</summary>
public enum AdAttemptResult
{
    Success = 1,
    FailedToPlay = -80,

    /// <summary>The scene shows no ads when the program comes back.</summary>
    SceneRestriction = -81,
    LowLevel = -90,
    NoAds = -91,

    /// <summary>A player who came back has some days without interstitials.</summary>
    Reengagement = -912,
    Cooldown = -92,
    LevelCooldown = -921,

    /// <summary>The program was in the background for too long.</summary>
    BGTimeout = -922,
    NoConnection = -93,
    NoConnectionWithFill = -931,
    LowEcpm = -95,
    InsufficientDays = -96,
    SessionLimit = -97,
    NoAdFirstSession = -98,
    NoFill = -99,
    NoFillFirstRequest = -991,
    NotReady = -100,
}
