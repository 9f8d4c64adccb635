/*
 * Builds the parts of the event's popup and of its counter in a level; the installers register
 * both templates as factories. Parts for different states are laid out together, some on the same
 * spot, and WeeklyEventView later fills in the changing texts and switches the parts on and off.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Bars;
using Tervin.Trellan.Look;

namespace Velk.WeeklyEvent;

/// <summary>How the event looks, in the menu and in a level.</summary>
public static class WeeklyEventTemplates
{
    const float PictureHeight = 156;

    public static readonly Template<WeeklyEventView> View = new(nameof(WeeklyEventView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.PictureCard(PictureHeight, height: 402);
        // From here on ui places into the card, so the offsets below count from its content.
        ui = view.Card.Content;
        view.TopCountdown = ui.Unturned().ClockPill().At(Corner.TopLeft, 20, -32);
        view.TopCountdown.Transform.Turns = true;
        view.TopCountdown.Transform.Pivot = new Vector2(0, 0.5f);
        view.DescriptionText = ui.Text("", Lettering.Body.DownTo(10), PopupCard.InnerWidth - 10, 22).At(Corner.Top, 0, -210);
        view.ProgressBar = ui.StagedBar(279.5f, Icons.Clover).At(Corner.Top, -3.75f, -250);

        // Overlaps the progress bar, so WeeklyEventView.Show turns on just one of the two.
        view.CenterCountdown = ui.Well(223, 62).At(Corner.Top, 0, -263);
        var well = ui.In(view.CenterCountdown);
        well.Icon(Icons.Clock, 40).At(Corner.Left, 44);
        view.CenterTimerText = well.Text("", Lettering.LargeButton with { Color = Palette.Ink, Align = TextAlign.Left }).At(Corner.Left, 74, -8);
        well.Text(Localization.GetText("WeeklyEventBeginsText"), Lettering.Body with { Size = 13, Align = TextAlign.Left }).At(Corner.Left, 74, 15);

        view.ActionButton = ui.PrimaryButton("").At(Corner.Top, 0, -341);
        // Lies on the same spot as ActionButton; SetActionButton keeps one of them active.
        view.ClaimButton = ui.Button("", Hue.Fern, width: 220, height: 62).At(Corner.Top, 0, -341);
    });

    /// <summary>Left of the words, as high as their title.</summary>
    public static readonly Template<WeeklyEventItemCounterView> Counter = new(
        nameof(WeeklyEventItemCounterView), static (view, ui) => view.Caption = ui.Tally(Icons.Clover));
}
