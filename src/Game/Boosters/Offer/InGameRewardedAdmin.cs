/*
 * Lets testers read the offer's state, change its timings and reward in the config, and step it
 * along by hand. The methods call the controller's own entry points directly, so no timer has to
 * run out and no ad has to be watched.
 */
using Tervin.Palvo.ServiceLocator;

namespace Velk.Boosters.Offer;

/// <summary>Lets testers have the offer without waiting.</summary>
public sealed class InGameRewardedAdmin
{
    [Resolve] readonly InGameRewardedController _controller = null!;
    [Resolve] readonly InGameRewardedConfig _config = null!;

    [AdminValue("InGameRewarded/State")]
    public string State => _controller.CurrentState.ToString();

    [AdminValue("InGameRewarded/Entry Delay (s)")]
    public int EntryDelay
    {
        get => _config.EntryDelaySeconds;
        set => _config.EntryDelaySeconds = value;
    }

    [AdminValue("InGameRewarded/Visible Duration (s)")]
    public int VisibleDuration
    {
        get => _config.VisibleDurationSeconds;
        set => _config.VisibleDurationSeconds = value;
    }

    [AdminValue("InGameRewarded/Reward Coins")]
    public int RewardCoins
    {
        get => _config.RewardCoinAmount;
        set => _config.RewardCoinAmount = value;
    }

    [AdminMethod("InGameRewarded/Trigger First Word")]
    public void FindFirstWord() => _controller.OnFirstWordFound();

    /// <summary>
    /// Reports the end of the wait to the controller, just as if the entry delay had run out.
    /// </summary>
    [AdminMethod("InGameRewarded/Skip Entry Delay")]
    public void SkipDelay() => _controller.OnEntryTimerEnd();

    [AdminMethod("InGameRewarded/Force Ad Success", true)]
    [AdminMethod("InGameRewarded/Force Ad Failure", false)]
    public void Watch(bool success)
    {
        // Click and result follow each other in one call: the controller first hears the press,
        // then the outcome chosen by the tester's button.
        _controller.OnClick();
        _controller.OnAdResult(success);
    }

    [AdminMethod("InGameRewarded/End Countdown")]
    public void EndCountdown() => _controller.OnCountdownEnd();
}
