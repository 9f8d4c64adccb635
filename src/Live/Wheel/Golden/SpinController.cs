/*
 * Runs a golden spin from the delivered purchase to the return to the daily wheel. OnItemDelivered
 * picks the slice, grants its item, and then chains turning, presenting and delivering through
 * callbacks that finish in End. The period is held throughout.
 */
using Tervin.Palvo.ServiceLocator;
using Tervin.Trellan.Statistics;
using Velk.Economy.Buttons;

namespace Velk.FortuneWheel.Golden;

/// <summary>Plays a golden spin that was paid for. What it wins is given, and the payment used up, before the wheel moves.</summary>
public sealed class SpinController : IIAPButtonCallbacks, IDismissible
{
    const string SpinStat = "golden_fw";

    [Resolve] readonly RewardDeliveryController _rewardDeliveryController = null!;
    [Resolve] readonly IState _state = null!;
    [Resolve] readonly StateManager _periods = null!;
    [Resolve] readonly Controller _controller = null!;
    [Resolve] readonly StatsService _stats = null!;
    [Resolve] readonly RotatorViewController _rotatorViewController = null!;
    [Resolve] readonly IAPSpinButtonViewController _iapSpinButtonViewController = null!;

    /// <summary>
    /// Lets go of the period if this controller is dismissed before End could do so.
    /// </summary>
    public void Dismiss() => _periods.ReleasePeriod(this);

    public void OnButtonClick()
    {
    }

    public void OnButtonClickBeforeLoad() => Tervin.Engine.ConsoleLog.Write("iap not ready");

    public void OnIAPAttempt(bool success)
    {
    }

    public void OnItemDelivered()
    {
        _iapSpinButtonViewController.SetInteractable(false);
        _periods.HoldPeriod(this);
        // The slice and the turn are read before Grant, so the reward and the animation rest on
        // the same draw.
        var index = _state.GetNextSliceIndex();
        var item = _state.GetItems()[index].Item;
        var (halfSpins, seconds) = (_state.GetHalfSpinCount(), _state.GetHalfSpinDuration());
        _rewardDeliveryController.Grant([item], () =>
        {
            // Cleared inside the grant's callback, which ties using up the payment to giving the
            // item.
            _state.PendingDelivery = false;
            _stats.Record(SpinStat, 1);
        });
        this.SendEvent(new SpinStartedEvent { WheelType = Type.Golden, Item = item });
        // The duration is per half turn: 6 half turns of 0.5 seconds take 3 seconds.
        _rotatorViewController.RotateTo(index, halfSpins, seconds * halfSpins, () => _rotatorViewController.PresentPrize(
            index, () => _rewardDeliveryController.DeliverConsumable(index, () => End(item))));
    }

    void End(ItemData item)
    {
        this.SendEvent(new SpinCompletedEvent { WheelType = Type.Golden, Item = item });
        _controller.Open(_controller.DailyFace);
        _periods.ReleasePeriod(this);
    }
}
