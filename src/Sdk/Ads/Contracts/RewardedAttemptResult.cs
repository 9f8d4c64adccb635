namespace Tervin.Quassel.Monetization;

/// <summary>
/// How an attempt to show a rewarded video ended. Only Success earns the reward. What an interstitial calls the same has the same number.
/// </summary>
public enum RewardedAttemptResult
{
    Success = 1,

    /// <summary>The player closed the video before its end.</summary>
    Aborted = -1,
    FailedToPlay = -80,
    NoAds = -91,
    Cooldown = -92,
    NoConnection = -93,
    NoConnectionWithFill = -931,
    NoFill = -99,
    NoFillFirstRequest = -991,
    NotReady = -100,
}
