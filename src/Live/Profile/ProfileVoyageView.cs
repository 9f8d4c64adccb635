/*
 * Builds and fills the well that shows the month's status. Add creates the pieces and sets the
 * fields, so a view has to come from there before Show or ShowTime is called. Show takes a
 * finished model and switches between two groups lying in the same place: the way to a target
 * status, or the note that the highest is reached. ShowTime is separate, so the countdown can run
 * without redrawing the rest.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Profile;

/// <summary>The month's status: its seal, what became of it, and the way to the next one.</summary>
public sealed class ProfileVoyageView : Component
{
    const float Height = 162;
    const float BarWidth = 275;

    /// <summary>
    /// Indexed by the number of VoyageUrgency, so the order must follow that enum: Safe, Warning,
    /// Critical.
    /// </summary>
    static readonly Color[] Urgencies = [Color.Hex("4CAF50"), Color.Hex("F2C44D"), Color.Hex("E0524D")];

    /// <summary>
    /// Indexed by the number of VoyageStanding. The text is a localization key, and the color fills
    /// the pill behind it.
    /// </summary>
    static readonly (string Text, Color Color)[] Standings =
    [
        ("StatusLastMonth", Palette.SoftInk), ("StatusRetainedText", Hue.Fern.Pressed), ("StatusNewStatus", Palette.News),
    ];

    Picture _badge = null!;
    Label _status = null!;
    Caption _result = null!;
    Caption _time = null!;
    Group _way = null!;
    Picture _targetIcon = null!;
    Label _target = null!;
    ProgressBarView _bar = null!;
    Label _amount = null!;
    Group _final = null!;
    Label _monthly = null!;
    Label _lifetime = null!;

    public void Show(ProfileVoyageModel model, long monthly, long lifetime)
    {
        _badge.Source = Icons.Load(model.Badge.Seal());
        _status.SetTextRtl(model.Badge.Name());
        _status.Color = model.Badge.Ink();
        var (text, color) = Standings[(int)model.Standing];
        _result.Text = Localization.GetText(text);
        // The color goes to the pill's shape, not to its letters.
        _result.Get<Shape>()!.Color = color;

        // The two groups overlap, so exactly one of them is active. The way is filled below even
        // while it is hidden.
        _final.Object.Active = model.AtMax;
        _way.Object.Active = !model.AtMax;
        var warning = Urgencies[(int)model.Urgency];
        // The urgency's color appears here when the present status has to be earned again;
        // otherwise the seal of the target stands in this place.
        _targetIcon.Source = model.Retaining ? Icons.Load(Icons.Warning, warning, warning.Times(0.72f)) : Icons.Load(model.TargetStatus.Seal());
        // The missing points are filled into the sentence: at 350 of 500 it names 150.
        _target.SetTextRtl(Localization.GetText(model.Retaining ? "StatusReachLastStatusText" : "StatusUpgradeStatusText")
            .Fill(AmountText.Format(model.Deficit)));
        // The bar wears the metal of the status aimed for, not of the one held.
        var metal = model.TargetStatus.Bar();
        _bar.Tint(metal.Face, metal.Light);
        _bar.Value = model.Progress01;
        _amount.Text = $"{AmountText.Format(monthly)}/{AmountText.Format(model.TargetThreshold)}";
        ShowPoints(_monthly, monthly);
        ShowPoints(_lifetime, lifetime);
    }

    public void ShowTime(TimeSpan left) => _time.Text = TimerText.Format(left);

    internal static ProfileVoyageView Add(Ui ui)
    {
        var view = ui.Well(PopupCard.InnerWidth, Height).Add<ProfileVoyageView>();
        // From here on, positions count from the edges of the well instead of the card.
        ui = ui.In(view);
        // This icon, like the target's below, holds its place until Show sets the real one.
        view._badge = ui.Icon(Icons.StatusBronze, 50).At(Corner.TopLeft, 34, -33);
        view._status = ui.Text("", (Lettering.PlateTitle with { Size = 20, Tracking = 0, Align = TextAlign.Left }).DownTo(11), 110, 26)
            .At(Corner.TopLeft, 121, -23);
        view._result = ProfileView.FromStart(ui.Pill(Palette.SoftInk, height: 18, textSize: 11.5f)).At(Corner.TopLeft, 65, -45);
        view._time = ui.ClockPill();
        // The pivot sits on the right edge, the reverse of FromStart, so a longer time grows to
        // the left and stays 12 inside the well.
        view._time.Transform.Pivot = new Vector2(1, 0.5f);
        view._time.At(Corner.TopRight, -12, -24);

        view._way = ui.Add<Group>("Way");
        // Filling the whole well lets pieces in the group use the same corner offsets as those
        // outside it.
        view._way.Transform.Fill();
        var way = ui.In(view._way);
        view._targetIcon = way.Icon(Icons.StatusSilver, 24).At(Corner.TopLeft, 24, -75);
        view._target = way.Text("", (Lettering.Label with { Size = 13.5f, Align = TextAlign.Left }).DownTo(9), 246, 22).At(Corner.TopLeft, 164, -75);
        view._bar = way.Progress(BarWidth, Hue.Saffron).At(Corner.Top, 0, -100);
        view._amount = way.Text("", Lettering.Counter with { Size = 12.5f }).At(Corner.Top, 0, -100.5f);

        view._final = ui.Add<Group>("Final");
        view._final.Transform.Fill();
        var final = ui.In(view._final);
        final.Text("", Lettering.Counter.DownTo(11), 172, 24).At(Corner.Top, 0, -87).SetLocalized("StatusHighestText");
        final.Form(Palette.Ink, 20, 2, 1).At(Corner.TopLeft, 50, -87);
        final.Form(Palette.Ink, 20, 2, 1).At(Corner.TopRight, -50, -87);

        // Month and lifetime stand in mirrored columns, 68.5 to either side of the dividing line.
        view._monthly = AddPoints(ui, -68.5f, "StatusThisMonth");
        view._lifetime = AddPoints(ui, 68.5f, "StatusLifetime");
        ui.Form(Color.Hex("DCC797"), 1.5f, 28, 0.75f).At(Corner.Top, 0, -138);
        return view;
    }

    /// <summary>
    /// Adds a fixed caption with the amount below it, and returns the amount alone, because the
    /// caption needs no further change.
    /// </summary>
    static Label AddPoints(Ui ui, float x, string label)
    {
        const float width = 130;
        ui.Text("", (Lettering.Note with { Size = 11.5f, Color = Palette.SoftInk }).DownTo(8), width, 18).At(Corner.Top, x, -129).SetLocalized(label);
        return ui.Text("", (Lettering.Counter with { Size = 15 }).DownTo(9), width, 22).At(Corner.Top, x, -146);
    }

    static void ShowPoints(Label label, long points) => label.SetTextRtl($"{AmountText.Format(points)} {Localization.GetText("StatusXPText")}");
}
