/*
 * Checks when the discounts on an end to the ads begin and end, and where that offer is for sale
 * at all. The first test asks the state machine alone, day by day. The others start a PlayedLevel,
 * send events to its services and look at the buttons and views that follow. Progress is set
 * before an offer is expected, and the clock is skipped forward to reach the end of a discount.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform.Store;
using Tervin.Quassel.GameData;
using Tervin.Trellan.General;
using Velk.Economy.Offers;
using Velk.Economy.Offers.Club;
using Velk.Economy.Offers.NoAds;
using Velk.Economy.Shop;
using Velk.Economy.Shop.Cards;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game.Economy;

public sealed class RemoveAdsTests
{
    [Fact]
    public void Discounts_come_with_the_first_advertisement_that_is_due_and_each_comes_once()
    {
        var start = new DateTime(2026, 3, 1, 12, 0, 0, DateTimeKind.Utc);
        var last = RemoveAdsTier.None;
        // ToArray walks the days once and in order. The lambda relies on that, because it hands
        // the tier reached so far on to the next day through a captured variable.
        var begun = Enumerable.Range(0, 80).Select(day =>
        {
            // An advertisement a day, the hundredth of all on day 0.
            var tier = RemoveAdsStateMachine.EvaluateNextTierActivation(start.AddDays(day), last, start, 100 + day, new RemoveAdsConfig());
            last = tier ?? last;
            return tier == null ? "" : $"{day}: {tier}";
        }).Where(line => line != "").ToArray();

        // The start is passed unchanged every day, so day 14 and day 60 are both counted from it
        // and not from the tier before.
        Assert.Equal(["0: Tier1", "14: Tier2", "60: Tier3"], begun);
        // With 99 advertisements, one fewer than on day 0 above, nothing begins.
        Assert.Null(RemoveAdsStateMachine.EvaluateNextTierActivation(start, RemoveAdsTier.None, default, 99, new RemoveAdsConfig()));
    }

    [Fact]
    public void A_discount_opens_the_offer_outlives_a_restart_and_ends_with_its_day()
    {
        using var level = new PlayedLevel(phone: "US");
        UserData.SetProgress(500);
        // The hundredth advertisement is the one that starts the first discount.
        level.Get<RemoveAdsService>().SendEvent(new InterstitialShownEvent(100));
        level.Program.Host.Run(1);
        Assert.NotNull(Scenes.Find<Velk.Economy.Offers.NoAds.RemoveAdsView>());

        level.Restart();
        level.Program.Host.Skip(TimeSpan.FromHours(10));
        level.Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Menu, skipTransition: true);
        level.Program.Host.Run(1);
        // The next one is two weeks away, however many advertisements follow.
        level.Get<RemoveAdsService>().SendEvent(new InterstitialShownEvent(101));
        // Of the 24 hours, 10 were skipped, which leaves 14. The tolerance takes up the seconds
        // that were run besides.
        Assert.Equal(14, level.Get<RemoveAdsService>().TimeRemaining.TotalHours, 0.1);
        Assert.True(level.Get<RemoveAdsMenuButton>().isOpen);

        // What is shown as reduced costs less.
        var asked = new List<string>();
        // Answers in place of the cover. It notes the price asked and cancels, so the discount
        // goes on without a purchase.
        LocalStore.Customer = (product, answered) =>
        {
            asked.Add($"{product.Id} {product.Price}");
            answered(StoreAnswer.Cancel);
        };
        level.Get<RemoveAdsMenuButton>().SendEvent(new RemoveAdsOpenCommand());
        level.Program.Host.Run(1);
        Scenes.Find<Velk.Economy.Offers.NoAds.RemoveAdsView>()!.BuyButton.OnSubmit();
        Assert.Equal(["velk.noadsoffer 2.99"], asked);

        // 10 + 15 = 25 hours, just past the end of the day.
        level.Program.Host.Skip(TimeSpan.FromHours(15));
        level.Program.Host.Run(1);
        Assert.False(level.Get<RemoveAdsService>().State.IsDiscounted);

        // The button must close at once, without another frame.
        UserData.SetNoAds();
        Assert.False(level.Get<RemoveAdsMenuButton>().isOpen);
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("US", true)]
    public void An_end_to_the_ads_is_sold_only_where_they_come_unasked(string phone, bool isSold)
    {
        using var menu = new PlayedLevel(scene: Tervin.Trellan.General.Scene.Menu, phone: phone);
        UserData.SetProgress(500);
        Assert.Equal(isSold, menu.Get<RemoveAdsMenuButton>().isOpen);

        menu.Get<VelkClubMenuButton>().SendEvent(new ShopOpenCommand("test"));
        menu.Program.Host.Run(1);
        var shop = Scenes.Find<ShopView>()!;
        // The card for the ads is looked for at the end of the list. Without animation the list is
        // there at once, and the run after it lets the row appear.
        shop.List.ScrollTo(shop.List.ItemCount - 1, animated: false);
        menu.Program.Host.Run(1);
        // The offer shows in two places, inside the subscription card and as a card of its own,
        // and both must agree with the menu button.
        Assert.Equal(isSold, Scenes.Find<SubscriptionView>()!.NoAds.Active);
        Assert.Equal(isSold, Scenes.Find<Velk.Economy.Shop.Cards.RemoveAdsView>() != null);
    }
}
