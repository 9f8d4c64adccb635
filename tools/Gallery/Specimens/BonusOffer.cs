/*
 * Fills the game's own offer view by hand: 32 coins, localized keys for the title and both
 * buttons, the time-out and close button hidden, and the ad set to loading, so no bonus round has
 * to be played.
 */
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;
using Velk.Modes.Bonus;

namespace Velk.Gallery.Specimens;

/// <summary>The coins of a bonus round, and the video that doubles them.</summary>
sealed class BonusOffer : Specimen
{
    public override void Build(Ui ui)
    {
        ui.Place(Sceneries.Harbour);
        var view = BonusEndGameOfferTemplate.View.Instantiate(ui.Parent);
        view.TimeOut.Active = view.Card.CloseButton.Object.Active = false;
        view.Title.SetLocalized("CongratsText");
        view.CoinAmount.SetTextRtl("32");
        view.RewardedButton.Get<Caption>()!.Label.SetLocalized("CollectX2ButtonText");
        view.ContinueButton.Get<Caption>()!.Label.SetLocalized("ContinueText");
        view.SetAdLoading(true);
    }
}
