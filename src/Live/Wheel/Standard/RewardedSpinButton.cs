/*
 * Builds the spin button with its strip of slots and ties it to the wheel's period. The view
 * supplies the look and the open and close animation; the controller sets the text and passes that
 * animation to the view operator. While a video is being watched the controller holds the current
 * period, so that the wheel is not exchanged under the player.
 */
using Tervin.Engine;
using Tervin.Palvo.Animation;
using Tervin.Palvo.ServiceLocator;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Velk.Economy.Buttons;

namespace Velk.FortuneWheel.Standard;

/// <summary>Spins the daily wheel; a strip on it shows how often that is possible.</summary>
public sealed class RewardedSpinButtonView : RewardedButtonView
{
    public static readonly Template<RewardedSpinButtonView> Template = new("WheelSpinButton", static (view, ui) =>
    {
        view._rootCanvasGroup = view.Add<Group>();
        view.Draw(ui);
    });

    /// <summary>A spin that is left, in saffron.</summary>
    public static readonly Template<RewardedButtonSlotView> Slot = new("WheelSpinSlot", static (slot, ui) =>
    {
        // The track lies below and the coloured forms sit in a group of their own, so hiding that
        // group leaves an empty slot.
        slot.Transform.SizeDelta = new(19, 7);
        ui.Form(Palette.Track, 19, 7, 3.5f);
        var light = ui.Form(Color.Hex("E9A931"), 19, 7, 3.5f);
        slot.Light = light.Add<Group>();
        ui.In(light).Form(Palette.Saffron, 19, 5.4f, 2.7f).At(0, 0.8f);
    });

    Group _rootCanvasGroup = null!;

    public TweenWrapper GetOpenCloseAnimation()
    {
        // The wait fills the animation up to the common maximum, and Duration is read after the
        // insert so that it counts the fade. With a maximum of 1 second and a fade of 0.4, the
        // wait is 0.6.
        var movement = Tweens.Sequence().Insert(0, _rootCanvasGroup.Appear(WheelMoves.StandardButton));
        movement.TiedTo(Object);
        return new TweenWrapper(movement.Wait(WheelMoves.StandardGoldenTransformationMaxDuration - movement.Duration));
    }
}

public sealed class RewardedSpinButtonViewController : RewardedButtonViewController<RewardedSpinButtonView, ViewModel>, IDismissible
{
    [Resolve] readonly TestController _testController = null!;
    [Resolve] readonly StateManager _periods = null!;

    protected override string NoConnectionMessage => Localization.GetText("NoConnectionWheelTextNoPun");

    protected override bool skipAdsForTesting => _testController.SkipAds;

    /// <summary>
    /// The button may go while a video is still running, and OnWatching might then never be told of
    /// its end.
    /// </summary>
    public void Dismiss() => _periods.ReleasePeriod(this);

    // Whoever watches a video for a spin gets it on this wheel, also at midnight.
    protected override void OnWatching(bool isWatching)
    {
        // SpinController takes a hold in its own name for the spin that follows.
        if (isWatching)
            _periods.HoldPeriod(this);
        else
            _periods.ReleasePeriod(this);
    }

    protected override void Build(ViewModel model)
    {
        base.Build(model);
        view.SetButtonText(Localization.GetText("WheelSpinText"));
        viewOperator!.MoveWith(view.GetOpenCloseAnimation(), WheelMoves.StandardToGoldenDuration, WheelMoves.GoldenToStandardDuration, model);
    }
}
