/*
 * Lays out the rating card and shows how many stars are chosen. Template builds the row of buttons
 * with a picture over each; RateUsViewController binds the clicks and passes each new choice to
 * ShowStars. _shown keeps the last number, so that only stars added since then are animated.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;

namespace Velk.RateUs;

/// <summary>Five stars under the place where the player is.</summary>
public sealed class RateUsView : Component
{
    const float Step = 56;
    const double FillStep = 0.03;

    public static readonly Template<RateUsView> Template = new(nameof(RateUsView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.PopupCard(Sceneries.Lake, Localization.GetText("RateUsHeaderText"), 336);
        view.Card.Title.Transform.SizeDelta = new(262, 46);
        ui = view.Card.Content;
        var well = ui.In(ui.Well(PopupCard.InnerWidth, 72).At(Corner.Top, 0, -198));
        for (var i = 0; i < view.StarButtons.Length; i++)
        {
            // Centres the row: five buttons stand at -112, -56, 0, 56 and 112, each as wide as the
            // step, so that no gap lies between them.
            var reach = well.Form(Color.Clear, Step, 72, 14).At((i - (view.StarButtons.Length - 1) / 2f) * Step, 0);
            view.StarButtons[i] = reach.Add<Button>();
            view._stars[i] = well.In(reach).Icon(Icons.StarEmpty, 44);
        }
        view.SubmitButton = ui.PrimaryButton(Localization.GetText("RateUsSendText")).At(Corner.Top, 0, -282);
    });

    readonly Picture[] _stars = new Picture[RateUsStateMachine.MostStars];
    int _shown;

    public PopupCard Card { get; private set; } = null!;

    public Button[] StarButtons { get; } = new Button[RateUsStateMachine.MostStars];

    public Button SubmitButton { get; private set; } = null!;

    /// <summary>Fills the stars up to a number, one after the other.</summary>
    public void ShowStars(int count)
    {
        // Going from 2 to 4, star 2 fills at once and star 3 after 0.03 seconds; going back to 1
        // empties the others without delay.
        for (var i = 0; i < _stars.Length; i++)
        {
            var star = _stars[i];
            // Must come before the star is emptied, or a delayed fill from an earlier choice could
            // colour it again.
            Tweens.Kill(star.Object, complete: true);
            if (i >= count)
                star.Source = Icons.Load(Icons.StarEmpty);
            else if (i >= _shown)
                Tweens.Call((i - _shown) * FillStep, () => Fill(star)).InRealTime().TiedTo(star.Object);
        }
        _shown = Math.Clamp(count, 0, _stars.Length);
    }

    static void Fill(Picture star)
    {
        star.Source = Icons.Load(Icons.Star);
        star.Transform.ScaleTo(1, Moves.Release).From(new Vector3(1.15f, 1.15f, 1)).With(Eases.OutBack).InRealTime().TiedTo(star.Object);
    }
}
