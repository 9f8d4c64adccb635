/*
 * Runs one spin from the watched video to the next free button. OnRewardedVideoAttempt takes the
 * round from the state, grants it and starts the rotation; Deliver then shows the prize, and End
 * reports the spin and updates the wheel. These steps are chained by callbacks, so a path that
 * drops its callback leaves the button disabled and the period held. The hold keeps the wheel of
 * this period in place until the spin is over.
 */
using System;
using System.Linq;
using Tervin.Palvo.ServiceLocator;
using Velk.Economy.Buttons;

namespace Velk.FortuneWheel.Standard;

/// <summary>
/// Plays a spin of the daily wheel: it turns, the prize flies home, the slice becomes better. The spin is used up and its prize given
/// before the wheel moves, so whatever happens meanwhile, the player has both.
/// </summary>
public sealed class SpinController : IRewardedButtonCallbacks, IDismissible
{
    [Resolve] readonly RewardDeliveryController _rewardDeliveryController = null!;
    [Resolve] readonly IState _state = null!;
    [Resolve] readonly StateManager _periods = null!;
    [Resolve] readonly Controller _controller = null!;
    [Resolve] readonly RotatorViewController _rotatorViewController = null!;
    [Resolve] readonly RewardedSpinButtonViewController _rewardedSpinButtonViewController = null!;

    /// <summary>
    /// A spin cut short may never reach End, so its hold is released here.
    /// </summary>
    public void Dismiss() => _periods.ReleasePeriod(this);

    public void OnButtonClick()
    {
    }

    public void OnButtonClickBeforeLoad()
    {
    }

    public void OnButtonClickWithLoad() => _rewardedSpinButtonViewController.SetInteractable(false);

    public void OnRewardedVideoAttempt(bool success)
    {
        // After a failed video the button works again. After a successful one without a round left
        // it stays disabled.
        if (!success || _state.GetNextRoundInfo() is not { } round)
        {
            _rewardedSpinButtonViewController.SetInteractable(success is false);
            return;
        }
        _rewardedSpinButtonViewController.SetInteractable(false);
        _periods.HoldPeriod(this);
        // Rewards, rotation and counts are read before Grant, which is handed CompleteRound and so
        // may move the state on to the next round.
        var rewards = _state.GetRoundRewards()!;
        var (halfSpins, seconds) = (_state.GetHalfSpinCount(), _state.GetHalfSpinDuration());
        var (actual, total, shown) = (_state.GetActualRemainingSpinCount(), _state.GetTotalSpinCount(), _state.GetShownRemainingSpinCount());
        _rewardDeliveryController.Grant(rewards, _state.CompleteRound);
        // The index counts from zero: with 5 spins in all and 3 left it is 2, and 2 are reported
        // as remaining.
        this.SendEvent(new SpinStartedEvent
        {
            WheelType = Type.Standard,
            Item = rewards[0],
            RoundIndex = total - actual,
            ActualRemainingSpins = actual - 1,
            ShownRemainingSpins = shown - 1,
        });
        // The duration is per half spin: 8 of them at 0.5 seconds take 4 seconds. The index is
        // passed on as a number because the state's counts have changed by the time End runs.
        _rotatorViewController.RotateTo(round.SliceIndex, halfSpins, seconds * halfSpins, () => Deliver(round, rewards[0], () => End(round, rewards[0], total - actual)));
    }

    void Deliver(RoundInfo round, ItemData item, Action callback)
    {
        switch (item.Type)
        {
            case ItemType.Coin or ItemType.Hint or ItemType.Magnet or ItemType.Firework:
                _rewardDeliveryController.DeliverConsumable(round.SliceIndex, callback);
                break;
            case ItemType.Lightning:
                _rewardDeliveryController.DeliverLightning();
                // The round is already complete, so these are the items after the lightning. If
                // none are left, or an index lies beyond them, such as 8 among eight items, the
                // extra is dropped; an empty list calls back at once.
                var items = _state.GetItems() ?? [];
                _rotatorViewController.ReplaceSlicesWithLightning(
                    round.SliceIndex,
                    [.. (round.ExtraTransformations ?? []).Where(extra => extra.SliceIndex < items.Length).Select(extra => (extra.SliceIndex, items[extra.SliceIndex]))],
                    callback);
                break;
            case ItemType.GiftBox:
                _rewardDeliveryController.DeliverGiftBoxContents(round.SliceIndex, callback);
                break;
            case ItemType.GoldenWheel:
                _rewardDeliveryController.DeliverGoldenWheel();
                // The golden wheel opens before the callback, so End finds it open and leaves it
                // there.
                _controller.Open(Type.Golden);
                callback();
                break;
            case ItemType.ProSubOffer:
                _rewardDeliveryController.DeliverProTrialOfferReward(callback);
                break;
            // An unknown type still calls back, so that the spin ends.
            default:
                _rewardDeliveryController.DeliverUnknownItem(item.Type);
                callback();
                break;
        }
    }

    void End(RoundInfo round, ItemData item, int roundIndex)
    {
        this.SendEvent(new SpinCompletedEvent
        {
            WheelType = Type.Standard,
            Item = item,
            RoundIndex = roundIndex,
            ActualRemainingSpins = _state.GetActualRemainingSpinCount(),
            ShownRemainingSpins = _state.GetShownRemainingSpinCount(),
        });
        // Null items mean that all is spun. The spin button is not enabled again, and the hold is
        // released only after the completed face has been asked for.
        if (_state.GetItems() is not { } items)
        {
            // The golden wheel stays until the player leaves it.
            if (item.Type != ItemType.GoldenWheel)
                _controller.Open(Type.Completed);
            _periods.ReleasePeriod(this);
        }
        else if (round.Transformation is { } change && change.SliceIndex < items.Length)
        {
            // The new item is read from the state, and the change only tells where it lies. The
            // next spin waits until the upgrade has played.
            _rotatorViewController.UpdateSlice(change.SliceIndex, items[change.SliceIndex], WaitForNext);
        }
        else
        {
            _rotatorViewController.SetSlices();
            WaitForNext();
        }
    }

    /// <summary>
    /// Ends a spin that leaves others to come; from here on the period may change again.
    /// </summary>
    void WaitForNext()
    {
        _rewardedSpinButtonViewController.SetInteractable(true);
        _periods.ReleasePeriod(this);
    }
}
