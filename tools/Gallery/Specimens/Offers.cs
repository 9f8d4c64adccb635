/*
 * Shows shop offers, each in a fixed state. Offer.Build places the scenery and then calls Show,
 * where each subclass instantiates its view on the screen and puts it into one state with sample
 * prices and times. Train also turns reward strings into items with their looks, which ClubGift
 * uses as well.
 */
using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Rewards;
using Velk.Economy.Offers.Club;
using Velk.Economy.Offers.Endless;
using Velk.Economy.Offers.NoAds;

namespace Velk.Gallery.Specimens;

/// <summary>An offer in one of its states, over a place of the journey.</summary>
abstract class Offer : Specimen
{
    /// <summary>
    /// Sealed, so that a subclass decides only what lies over the scenery.
    /// </summary>
    public sealed override void Build(Ui ui)
    {
        ui.Place(Sceneries.Harbour);
        Show(ui.Parent);
    }

    protected abstract void Show(SceneObject screen);
}

sealed class NoMoreAds : Offer
{
    protected override void Show(SceneObject screen) => RemoveAdsView.Template.Instantiate(screen).ShowRegular("$5.99");
}

sealed class NoMoreAdsForLess : Offer
{
    protected override void Show(SceneObject screen) => RemoveAdsView.Template.Instantiate(screen).ShowDiscounted("$5.99", "$2.99");
}

sealed class ClubInvitation : Offer
{
    protected override void Show(SceneObject screen) => VelkClubView.Template.Instantiate(screen).ShowInvitation("$2.99", hasFreeTrial: true);
}

sealed class ClubGift : Offer
{
    protected override void Show(SceneObject screen)
    {
        var view = VelkClubView.Template.Instantiate(screen);
        view.ShowGift(Train.Load("coin:100|rocket:10"));
        // Three arguments mean hours, minutes and seconds, so this is 5 hours and 12 minutes; the
        // train's countdown has four and starts with days.
        view.ShowTime(new TimeSpan(5, 12, 0));
    }
}

sealed class ClubCountdown : Offer
{
    protected override void Show(SceneObject screen)
    {
        var view = VelkClubView.Template.Instantiate(screen);
        view.ShowCountdown();
        view.ShowTime(new TimeSpan(5, 11, 0));
    }
}

/// <summary>The long train, with a video in front and a price further back.</summary>
sealed class Train : Offer
{
    static readonly RewardsData Looks = RewardRows.Create();

    /// <summary>
    /// Parses the string and gives each item the look for its type, from the one set all calls
    /// share.
    /// </summary>
    public static RewardItemData[] Load(string rewards) =>
        [.. RewardStringParser.Parse(rewards).Select(static item => new RewardItemData(item.Type, item.Count) { RewardData = Looks.GetRewardData(item.Type) })];

    protected override void Show(SceneObject screen)
    {
        var view = EndlessOfferTemplates.View.Instantiate(screen);
        view.SetCountdown(new TimeSpan(2, 7, 0, 0));
        view.Meter.Value = 0.5f;
        view.SetProgressText(10, 20);
        view.PlayLights();
        var gift = GiftBoxTemplates.PurpleStill.Instantiate(view.GiftBoxHolder.Object);
        // Shrinks the box evenly in width and height and leaves its depth at 1.
        gift.Transform.Scale = new(0.344f, 0.344f, 1);

        var steps = new EndlessOfferConfig().Periods[0].Steps!;
        for (var i = 0; i < EndlessOfferView.Holders.Length; i++)
        {
            var wagon = EndlessOfferTemplates.Wagon.Instantiate(view.Train.Object);
            wagon.Transform.AnchoredPosition = EndlessOfferView.Holders[i];
            // The train starts at the seventh step: wagon 0 shows step 6, wagon 1 step 7. The
            // period therefore needs at least six steps more than there are holders.
            var step = steps[i + 6];
            // The wagon gets its place in the train, not the step's index in the config. Only the
            // first is unlocked, and only a step claimed by purchase shows a price.
            wagon.SetStep(new("", i, step), Load(step.Rewards!), step.ClaimType == EndlessOfferClaimType.Iap ? "$1.99" : "Free", isUnlocked: i == 0);
        }
    }
}
