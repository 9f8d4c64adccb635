/*
 * Carries out what the controller decides: it runs the two timers, drives the button, shows the
 * video and gives the coins. It keeps no state of the offer, so each method relies on the
 * controller to call it at the right moment. The video's answer goes back through the callback
 * that the controller passes in.
 */
using System;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Rewards;

namespace Velk.Boosters.Offer;

public sealed class InGameRewardedSideEffects : IInGameRewardedSideEffects
{
    const string SOURCE = "ingame_rewarded";

    [Resolve] readonly InGameRewardedViewController _viewController = null!;
    [Resolve] readonly RewardsController _rewards = null!;
    [Resolve] readonly VideoNotice _notice = null!;

    public void StartEntryTimer(int seconds)
    {
        var timer = new InGameRewardedEntryTimer();
        // The timer gets the moment at which it ends, not a length: now plus the seconds.
        timer.Setup(DateExtension.Now.AddSeconds(seconds));
        this.StartTimer(timer);
    }

    public void StartCountdownTimer(int seconds)
    {
        var timer = new InGameRewardedCountdownTimer();
        timer.Setup(DateExtension.Now.AddSeconds(seconds), UpdateType.TwoMostSignificant);
        this.StartTimer(timer);
    }

    public void StopAllTimers()
    {
        // Both are stopped whichever is running, so the controller needn't say which; pausing and
        // unpausing work the same way.
        this.StopTimer<InGameRewardedEntryTimer>();
        this.StopTimer<InGameRewardedCountdownTimer>();
    }

    public void PauseTimers()
    {
        this.PauseTimer<InGameRewardedEntryTimer>();
        this.PauseTimer<InGameRewardedCountdownTimer>();
    }

    public void UnpauseTimers()
    {
        this.UnpauseTimer<InGameRewardedEntryTimer>();
        this.UnpauseTimer<InGameRewardedCountdownTimer>();
    }

    public void OpenView() => _viewController.Appear();

    public void CloseView() => _viewController.Close();

    /// <summary>
    /// There is no view if the layout was closed when the offer came; nod and clock are then
    /// skipped.
    /// </summary>
    public void PerformShake() => _viewController.View?.PlayShake();

    public void UpdateTimerDisplay(int remainingSeconds) => _viewController.View?.SetTimerSeconds(remainingSeconds);

    public void ShowRewardedAd(Action<bool> onResult) =>
        Ads.RewardedInter.Show(ScreenName.Game, SOURCE, result =>
        {
            // Only Success counts as true. The controller hears first, then the notice gets the
            // full result, whatever it was.
            onResult(result == RewardedAttemptResult.Success);
            _notice.Explain(result);
        });

    public void GrantReward(int coins)
    {
        // One item serves both the grant and the popup, so the two can't differ in amount.
        var item = _rewards.CreateRewardItemData(RewardType.Coin, coins);
        _rewards.GrantImmediate(item, SOURCE);
        _rewards.OpenRewardsPopup(new RewardClaimPopupModel
        {
            HeaderText = Localization.GetText("CongratsText"),
            RewardItems = [item],
            OnChunkDelivered = _rewards.Deliver,
        });
    }
}
