/*
 * Fills the game's own view for the bonus word list with sample progress and coins, and drives its
 * timer from the view's frame ticks. The word comes from the level data in the folder of the
 * chosen language.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
using Velk.Modes.Bonus;

namespace Velk.Gallery.Specimens;

/// <summary>What a bonus round shows in place of the word list, with its clock running.</summary>
sealed class BonusTicket : Specimen
{
    const float Allotted = 30;

    /// <summary>The word of the first bonus round.</summary>
    public static string Word => BonusLevelParser.Parse(Resources.Text($"BonusLevelData/{OneLanguage.Folder}/bonuslevels_0")!)[0].Word;

    public override Vector2 Size => new(375, 200);

    /// <summary>
    /// The picture is taken with about 22 of the 30 seconds left.
    /// </summary>
    public override double Seconds => 8;

    public override void Build(Ui ui)
    {
        ui.Form(Hue.Lagoon.DisabledFace, 0, 0).Transform.Fill();
        var view = BonusWordListTemplate.View.Instantiate(ui.Parent);
        view.At(0, 0);
        view.HeaderText.SetLocalized("BonusFindAsManyText");
        view.WordText.SetTextRtl(Word);
        view.ProgressBar.Value = 6 / 16f;
        view.ProgressText.Text = "6/16";
        view.CoinText.Text = "12";
        var remaining = Allotted;
        // The local variable is captured by the handler and so lives on after Build has returned,
        // as the clock's only state.
        view.FrameTicked += seconds =>
        {
            // Starts over at 30 when a tick would use up the rest, so the fraction stays above 0
            // and never exceeds 1.
            remaining = remaining > seconds ? remaining - seconds : Allotted;
            view.TimerFill.Value = remaining / Allotted;
            view.TimerFill.Color = BonusTimerHue.At(remaining / Allotted);
            // Rounded up, so that 0.2 seconds still read as 1 and the clock does not show 0.
            view.TimerText.Text = $"{MathF.Ceiling(remaining)}";
        };
    }
}
