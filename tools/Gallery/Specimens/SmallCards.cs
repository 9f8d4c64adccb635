/*
 * Shows the rating card and the gift code card in fixed states, over the scene for Journey.Here.
 * Each Build places that scene first, then instantiates the card's template under ui.Parent, and
 * where a state is wanted sets it directly on the view.
 */
using Tervin.Engine;
using Tervin.Trellan.Look;
using Velk.RateUs;
using Velk.Redeem;

namespace Velk.Gallery.Specimens;

/// <summary>How is the journey?</summary>
sealed class RateUsCard : Specimen
{
    public override void Build(Ui ui)
    {
        ui.Place(Journey.Here);
        var view = RateUsView.Template.Instantiate(ui.Parent);
        view.Card.ShowPlace(Journey.Here);
        for (var i = 0; i < view.StarButtons.Length; i++)
        {
            // Each handler captures its own copy; capturing i would give them all its final value,
            // Length. Button 0 shows 1 star.
            var stars = i + 1;
            view.StarButtons[i].ButtonClickEvent += () => view.ShowStars(stars);
        }
        view.ShowStars(4);
    }
}

/// <summary>The card for a gift code: here each code is an unknown one.</summary>
sealed class RedeemCard : Specimen
{
    public override void Build(Ui ui)
    {
        ui.Place(Journey.Here);
        var view = RedeemView.Template.Instantiate(ui.Parent);
        view.Code.Field.Text = "BLEB26";
        view.SubmitButton.ButtonClickEvent += () => view.ShowError("RedeemErrorInvalid");
        // Called once here so that the error is visible before any press.
        view.ShowError("RedeemErrorInvalid");
    }
}

sealed class RedeemCardEmpty : Specimen
{
    public override void Build(Ui ui)
    {
        ui.Place(Journey.Here);
        RedeemView.Template.Instantiate(ui.Parent);
    }
}

sealed class RedeemCardWaiting : Specimen
{
    public override void Build(Ui ui)
    {
        ui.Place(Journey.Here);
        var view = RedeemView.Template.Instantiate(ui.Parent);
        view.Code.Field.Text = "BLED26";
        view.IsBusy = true;
    }
}
