using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;

namespace Velk.Modes.Bonus;

/// <summary>How both offers look: a clock or a chest before the place, and two equally wide buttons.</summary>
public static class BonusEndGameOfferTemplate
{
    public const float TimeOutHeight = 340;
    public const float CongratsHeight = 378;

    const float ButtonWidth = 250;

    public static readonly Template<BonusEndGameOfferView> View = new("BonusOffer", static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.PopupCard(Sceneries.Lake, "", CongratsHeight);
        var card = view.Card.Content;

        var time = card.Inside("TimeOut");
        time.Parent.Transform.Fill();
        view.TimeOut = time.Parent;
        time.Icon(Icons.Clock, 80).At(Corner.Top, 0, -56);
        view.Description = time.Text("", Lettering.Body).At(Corner.Top, 0, -176);

        var coins = card.Inside("Congrats");
        coins.Parent.Transform.Fill();
        view.Congrats = coins.Parent;
        coins.Icon(Icons.CoinsChest, 80).At(Corner.Top, 0, -56);
        coins.Well(PopupCard.InnerWidth, 62).At(Corner.Top, 0, -194);
        view.CoinReward = coins.Add<RewardItem>().At(Corner.Top, -30, -194);
        view.CoinReward.Group = view.CoinReward.Add<Group>();
        view.CoinReward.IconImage = coins.In(view.CoinReward).Icon(Icons.Coin, 46);
        view.CoinReward.ProjectileTemplate = RewardItemTemplate.Projectile;
        view.CoinReward.ProjectilesHolder = coins.In(view.CoinReward).Inside("Coins").Parent.Transform;
        view.CoinAmount = coins.Text("", Lettering.Counter with { Size = 34, Align = TextAlign.Left }).At(Corner.Top, 0, -194);

        view.RewardedButton = card.Button("", Hue.Lagoon, Icons.Video, ButtonWidth).At(Corner.Bottom, 0, 112);
        view.AdLoading = card.In(view.RewardedButton).Waiting(20, Hue.Paper).At(Corner.Left, 34).Object;
        // The flat plate of other popups gives way to a bent one.
        view.Card.Title.Object.Active = false;
        view.Title = card.BentPlate().At(Corner.Top, 0, -120).Label;
        view.ContinueButton = card.PrimaryButton("", null, ButtonWidth, 54, textSize: 23).At(Corner.Bottom, 0, 45);
    });
}
