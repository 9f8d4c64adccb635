/*
 * Ties each interface sound to a key and a method that plays it. All are effects at the default
 * pitch and volume, so in the player they share one source, except the click, whose hold flag
 * gives it another.
 */
namespace Tervin.Trellan.Audio;

/// <summary>
/// A key also needs an entry in the table below; without one, Play only logs a warning and nothing
/// is heard.
/// </summary>
public enum UIAudioKey
{
    Click,
    SlideIn,
    SlideOut,
    CoinIncrease,
    CoinGained,
    RewardWon,
    CoinRewardShow,
    ClaimCurrencyShown,
    ClaimPageOpening,
    ProgressBar,
    ProgressBarFilled,
    ProgressFilledClaim,
}

/// <summary>What buttons, popups, counters and bars sound like.</summary>
public sealed class UIAudioSource() : BaseAudioSource<UIAudioKey>(new()
{
    [UIAudioKey.Click] = new("sounds/ui/click") { IsAboveHolds = true },
    [UIAudioKey.SlideIn] = new("sounds/ui/popup-in"),
    [UIAudioKey.SlideOut] = new("sounds/ui/popup-out"),
    [UIAudioKey.CoinIncrease] = new("sounds/rewards/coin"),
    [UIAudioKey.CoinGained] = new("sounds/rewards/coins"),
    [UIAudioKey.RewardWon] = new("sounds/rewards/reward"),
    [UIAudioKey.CoinRewardShow] = new("sounds/rewards/coins-shown"),
    [UIAudioKey.ClaimCurrencyShown] = new("sounds/rewards/stamp"),
    [UIAudioKey.ClaimPageOpening] = new("sounds/ui/page-open"),
    [UIAudioKey.ProgressBar] = new("sounds/ui/progress"),
    [UIAudioKey.ProgressBarFilled] = new("sounds/ui/progress-full"),
    [UIAudioKey.ProgressFilledClaim] = new("sounds/rewards/claim"),
})
{
    public void PlayClick() => Play(UIAudioKey.Click);

    public void PlaySlideIn() => Play(UIAudioKey.SlideIn);

    public void PlaySlideOut() => Play(UIAudioKey.SlideOut);

    // Goes straight to the player and not through its queue, so calls in quick succession sound
    // over each other.
    public void PlayCoinIncrease() => Play(UIAudioKey.CoinIncrease);

    public void PlayCoinGained() => Play(UIAudioKey.CoinGained);

    public void PlayRewardWon() => Play(UIAudioKey.RewardWon);

    public void PlayCoinRewardShow() => Play(UIAudioKey.CoinRewardShow);

    public void PlayClaimCurrencyShown() => Play(UIAudioKey.ClaimCurrencyShown);

    public void PlayClaimPageOpening() => Play(UIAudioKey.ClaimPageOpening);

    public void PlayProgressBar() => Play(UIAudioKey.ProgressBar);

    public void PlayProgressBarFilled() => Play(UIAudioKey.ProgressBarFilled);

    public void PlayProgressFilledClaim() => Play(UIAudioKey.ProgressFilledClaim);
}
