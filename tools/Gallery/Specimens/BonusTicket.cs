using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Velk.Modes.Bonus;

namespace Velk.Gallery.Specimens;

/// <summary>What a bonus round shows in place of the word list, with its clock running.</summary>
sealed class BonusTicket : Specimen
{
    const float Allotted = 30;

    public override Vector2 Size => new(375, 200);

    public override double Seconds => 8;

    public override void Build(Ui ui)
    {
        ui.Form(Hue.Lagoon.DisabledFace, 0, 0).Transform.Fill();
        var view = BonusWordListTemplate.View.Instantiate(ui.Parent);
        view.At(0, 0);
        view.HeaderText.Text = "Find as many as you can";
        view.WordText.Text = "LAKE";
        view.ProgressBar.Value = 6 / 16f;
        view.ProgressText.Text = "6/16";
        view.CoinText.Text = "12";
        var remaining = Allotted;
        view.FrameTicked += seconds =>
        {
            remaining = remaining > seconds ? remaining - seconds : Allotted;
            view.TimerFill.Value = remaining / Allotted;
            view.TimerFill.Color = BonusTimerHue.At(remaining / Allotted);
            view.TimerText.Text = $"{MathF.Ceiling(remaining)}";
        };
    }
}
