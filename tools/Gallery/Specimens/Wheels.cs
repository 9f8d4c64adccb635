/*
 * Builds the fortune wheel in its daily, finished and golden states without running a spin.
 * WheelFace.Build sets up the harbour, the night and the Layout, then calls Show, where a subclass
 * fills the Layout's holders with parts. DailyWheel and GoldenWheel each supply a whole face, and
 * their subclasses vary it through small overrides such as Used, Change and Price. The wooden
 * wheel comes from AddWood, which DailyWheel and WheelAllSpun share.
 */
using System;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Velk.Economy.Buttons;
using Velk.FortuneWheel;
using Velk.FortuneWheel.Golden;
using Velk.FortuneWheel.Standard;

namespace Velk.Gallery.Specimens;

/// <summary>A face of the wheel in one of its states.</summary>
abstract class WheelFace : Specimen
{
    protected static readonly ItemConfigProvider Looks = new();

    /// <summary>
    /// Null until Build assigns it, so only Show and what it calls may use it.
    /// </summary>
    protected Layout Layout { get; private set; } = null!;

    /// <summary>
    /// Sealed to keep the order for each face: Layout has to exist before Show reaches for its
    /// holders, and the coin counter is added after the parts.
    /// </summary>
    public sealed override void Build(Ui ui)
    {
        ui.Place(Sceneries.Harbour);
        AddNight(ui, Velk.FortuneWheel.Standard.FadeViewController.Night);
        Layout = Velk.FortuneWheel.Layout.Template.Instantiate(ui.Parent);
        Layout.Slide(1);
        Show(ui);
        ui.Counter(Icons.Coin, "1 250").At(Corner.TopLeft, 16, -30);
    }

    protected static void AddNight(Ui ui, Color color) => ui.Form(color, 0, 0).Transform.Fill(-200);

    protected static void AddCorner(Ui ui, string icon) => ui.RoundButton(icon, 32, 18).At(Corner.TopRight, -28, -30);

    protected abstract void Show(Ui ui);

    /// <summary>A part as it is when it has come.</summary>
    protected static TView Add<TView>(Template<TView> template, Transform holder) where TView : ViewBase, new()
    {
        var part = template.Instantiate(holder.Object);
        // Jumps straight to the end of the opening animation, so the part is seen fully open
        // instead of on its way in.
        part.GetOpenCloseAnimation().GoToNormalized(1);
        return part;
    }

    protected void AddWood(string items, bool isReady)
    {
        // The Standard and Golden namespaces are both imported and have views of the same names,
        // so the full name picks the set.
        Add(Velk.FortuneWheel.Standard.OuterFrameView.Template, Layout.OuterFrameHolder);
        var disc = Add(Velk.FortuneWheel.Standard.RotatorView.Template, Layout.RotatorHolder).Disc;
        var slices = new StateManager().ParseInitialItems(items);
        // A slice that leads to the golden wheel gets the golden ink wherever it lies; the others
        // take theirs from their index.
        for (var i = 0; i < slices.Length; i++)
            disc.ShowSlice(i, slices[i], Looks.GetItem(slices[i].Type)!, slices[i].Type == ItemType.GoldenWheel ? SliceInk.Golden : SliceInk.Of(i));
        Add(Velk.FortuneWheel.Standard.InnerFrameView.Template, Layout.InnerFrameHolder).SetReadyToSpin(isReady);
        Add(Velk.FortuneWheel.Standard.CenterView.Template, Layout.CenterHolder).SetReadyToSpin(isReady);
    }
}

/// <summary>The first spin of a day is free.</summary>
class DailyWheel : WheelFace
{
    /// <summary>
    /// Passed to the button's Build, and it also decides the icon: at 0 the rewarded icon is off,
    /// at 1 or 3 it is on.
    /// </summary>
    protected virtual int Used => 0;

    protected override void Show(Ui ui)
    {
        AddWood("g5g20lg10g25ag15g100", isReady: true);
        var button = RewardedSpinButtonView.Template.Instantiate(Layout.ButtonHolder.Object);
        button.Build(new Fresh<RewardedButtonSlotView>(RewardedSpinButtonView.Slot), 6, Used);
        button.SetButtonText("Spin");
        button.ShowRewardedIcon(Used > 0);
        // Runs after the text and icon are set, so a subclass has the last word on the button's
        // state.
        Change(button);
        AddCorner(ui, Icons.Close);
    }

    /// <summary>
    /// Does nothing here, which leaves the button as Show made it; overrides make it load or stop
    /// it from reacting.
    /// </summary>
    protected virtual void Change(RewardedSpinButtonView button)
    {
    }
}

sealed class DailyWheelForVideo : DailyWheel
{
    protected override int Used => 3;
}

sealed class DailyWheelWaiting : DailyWheel
{
    protected override int Used => 3;

    protected override void Change(RewardedSpinButtonView button) => button.SetLoading(true);
}

sealed class DailyWheelAsleep : DailyWheel
{
    protected override int Used => 1;

    protected override void Change(RewardedSpinButtonView button) => button.SetInteractable(false);
}

/// <summary>The wheel says when it comes back.</summary>
sealed class WheelAllSpun : WheelFace
{
    protected override void Show(Ui ui)
    {
        AddWood("", isReady: false);
        // The function returns 5 hours, 3 minutes and 9 seconds on each call, so the countdown
        // stands still. It goes into the same holder as the centre that AddWood has just added.
        Add(CompletedCountdownView.Template, Layout.CenterHolder).SetGetTimeLeftFunc(static () => new TimeSpan(5, 3, 9));
        Add(CompletedCloseButtonView.Template, Layout.ButtonHolder);
        AddCorner(ui, Icons.Close);
    }
}

class GoldenWheel : WheelFace
{
    protected virtual string Price => "$1.99";

    /// <summary>
    /// Each read builds the default config and parses its rewards again. Slices and popup lines
    /// both come from here, so index i means the same entry in both.
    /// </summary>
    protected static ProbabilisticItemShare[] Items => Array.ConvertAll(
        FortuneWheelDefaultConfig.Build().GoldenWheel.Items, static entry => new ProbabilisticItemShare(new StateManager().ParseSingleItem(entry.Reward), entry.Probability));

    protected override void Show(Ui ui)
    {
        // Wrapping the fade holder in its own Ui puts this second night inside the Layout, while
        // the one from Build lies outside it.
        AddNight(new(Layout.FadeHolder.Object), Velk.FortuneWheel.Golden.FadeViewController.Plum);
        Add(Velk.FortuneWheel.Golden.OuterFrameView.Template, Layout.OuterFrameHolder);
        var disc = Add(Velk.FortuneWheel.Golden.RotatorView.Template, Layout.RotatorHolder).Disc;
        for (var i = 0; i < Items.Length; i++)
            disc.ShowSlice(i, Items[i].Item, Looks.GetItem(Items[i].Item.Type)!, SliceInk.OfGolden(i));
        Add(Velk.FortuneWheel.Golden.InnerFrameView.Template, Layout.InnerFrameHolder);
        Add(Velk.FortuneWheel.Golden.CenterView.Template, Layout.CenterHolder);
        Add(InfoButton.Template, Layout.InfoButtonHolder);
        var button = IAPSpinButtonView.Template.Instantiate(Layout.ButtonHolder.Object);
        button.SetButtonText("Spin");
        button.SetPriceString(Price);
        AddCorner(ui, Icons.Back);
    }
}

/// <summary>It is paid for: the next tap costs nothing.</summary>
sealed class GoldenWheelPaid : GoldenWheel
{
    protected override string Price => "";
}

sealed class GoldenWheelChances : GoldenWheel
{
    protected override void Show(Ui ui)
    {
        // The wheel has to be built first; the popup then goes into its own holder and lists the
        // same items with the same looks.
        base.Show(ui);
        InfoPopup.Template.Instantiate(Layout.PopupHolder.Object).CreateLines(Items, Looks);
    }
}
