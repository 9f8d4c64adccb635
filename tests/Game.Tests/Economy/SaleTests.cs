/*
 * Follows goods that were paid for until they are on the player's counters, through power cuts,
 * late payments and lost records. Menu starts a settled menu and fixes how the store's customer
 * answers, and Goods adds what is granted to what has been shown, so its numbers hold before and
 * after a reward is claimed. The shop's goods and the wagons of the endless offer take separate
 * ways, through ShopPurchaser and EndlessOfferPurchases, and both are tried. Several expected
 * numbers rest on the 250 coins that a player has at the start.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform.Store;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.Items;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Rewards;
using Velk.Boosters;
using Velk.Economy.Offers.Endless;
using Velk.Economy.Shop;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game.Economy;

public sealed class SaleTests
{
    [Fact]
    public void Goods_are_the_players_before_they_are_seen_and_then_fly_to_their_counters()
    {
        using var menu = Menu(StoreAnswer.Buy);
        menu.Get<ShopPurchaser>().Buy(Bundle(menu));
        // No frame has run since the purchase, so nothing can have been shown yet.
        menu.CutPower();
        // 250 coins at the start and 1200 from the bundle make 1450.
        Assert.Equal((1450, 8, 5), Goods(menu));

        LocalStore.Customer = static (_, answered) => answered(StoreAnswer.Buy);
        menu.Get<ShopPurchaser>().Buy(Bundle(menu));
        menu.Program.Host.Run(3);
        // The second bundle is granted but not claimed, so the final inventory still has only the
        // first.
        Assert.Equal(1450, menu.Get<FinalInventory>().Get<CoinInventoryItem>());
        Scenes.Find<RewardPopupView>()!.ClaimButton.OnSubmit();
        menu.Program.Host.Run(5);
        // 1450 + 1200 = 2650 coins, and twice the 8 hints and 5 magnets.
        Assert.Equal((2650, 16, 10), Goods(menu));
    }

    [Fact]
    public void A_payment_that_comes_late_is_explained_and_its_goods_are_shown_in_the_menu()
    {
        using var menu = Menu(StoreAnswer.PayLater);
        menu.Get<ShopPurchaser>().Buy(Bundle(menu));
        menu.Program.Host.Run(1);
        Scenes.Find<SimplePopup>()!.OkButton.OnSubmit();

        // Long enough for the late payment to arrive and its reward to be on screen.
        menu.Program.Host.Run(35);
        Scenes.Find<RewardPopupView>()!.ClaimButton.OnSubmit();
        menu.Program.Host.Run(5);

        Assert.Equal((1450, 8, 5), Goods(menu));
        // What has been shown must leave the queue, or it would be shown again.
        Assert.Empty(menu.Get<PendingIAPRewardStore>().GetAll());
    }

    [Fact]
    public void Whatever_was_paid_for_comes_back_with_the_same_load_when_the_purse_of_another_computer_lacks_it()
    {
        using var menu = Menu(StoreAnswer.Buy);
        menu.Program.Host.Run(10);
        var before = Counts();
        foreach (var product in menu.Get<IAPConfigProvider>().Configs)
            Purchaser.BuyProduct(product.ProductId, null);
        var wagons = menu.Get<EndlessOfferConfig>().Periods[0].Steps!;
        // Takes every paid wagon of the first period, under a key of its own. Wagons that cost
        // nothing are left out, as nobody paid for them.
        for (var i = 0; i < wagons.Length; i++)
        {
            if (wagons[i].ClaimType == EndlessOfferClaimType.Iap)
                menu.Get<EndlessOfferPurchases>().Buy(new EndlessOfferStep("another train", i, wagons[i]), static (_, _) => { });
        }
        var paid = Counts();
        // Only the two records of what was granted disappear. The purse stays as it is, so all
        // that comes back is added to it.
        Preferences.Delete("Granted.paid");
        Preferences.Delete("Granted.endless_offer");
        menu.Restart();
        // Each count must grow once more by what was bought. For a bundle alone, 250 before and
        // 1450 after would become 1450 + 1450 - 250 = 2650.
        Assert.Equal(paid.Zip(before, static (now, then) => now + now - then), Counts());

        // The order of the types is fixed, because the arrays are compared place by place.
        int[] Counts() =>
        [
            .. new[] { typeof(CoinInventoryItem), typeof(HintInventoryItem), typeof(MagnetInventoryItem), typeof(FireworksInventoryItem), typeof(EndlessOfferProgressItem) }
                .Select(type => menu.Get<FinalInventory>().Get(type) + menu.Get<ImmediateInventory>().Get(type)),
        ];
    }

    [Fact]
    public void All_that_was_paid_for_meanwhile_is_shown_together()
    {
        using var menu = Menu(StoreAnswer.Buy);
        IAPConfig[] bought = [Bundle(menu), menu.Get<IAPConfigProvider>().GetByType(IAPType.SingleCurrency)!];
        // Queued without a purchase, so the popup has to take its contents from this queue alone.
        foreach (var product in bought)
            menu.Get<PendingIAPRewardStore>().Enqueue(product.ProductId);
        menu.Enter();
        menu.Program.Host.Run(4);

        // Single fails if the coins of the two products are listed apart.
        var coins = Scenes.Find<RewardPopupView>()!.Object.AllInChildren<RewardItem>().Single(static item => item.RewardItemData.Reward == RewardType.Coin);
        Assert.Equal(1200 + 500, coins.RewardItemData.Count);
    }

    [Fact]
    public void In_a_level_late_goods_can_be_used_as_soon_as_they_are_paid_for()
    {
        using var level = new PlayedLevel(25);
        LocalStore.Customer = static (_, answered) => answered(StoreAnswer.PayLater);
        level.Get<ShopPurchaser>().Buy(Bundle(level));
        level.Program.Host.Run(35);

        // Nobody claimed anything, yet the coins are in the final inventory: in a level they do
        // not wait for a popup.
        Assert.Equal(1450, level.Get<FinalInventory>().Get<CoinInventoryItem>());
        Assert.Empty(level.Get<PendingIAPRewardStore>().GetAll());
    }

    [Fact]
    public void What_lasts_is_given_back_and_not_sold_again_if_the_game_has_forgotten_it()
    {
        using var menu = Menu(StoreAnswer.Buy);
        var noAds = menu.Get<IAPConfigProvider>().GetByType(IAPType.NoAds)!;
        menu.Get<ShopPurchaser>().Buy(noAds);
        UserData.RevokeNoAds();
        // The game no longer knows of the first purchase, but the store does. The goods must come
        // back while the count stays at 1.
        menu.Get<ShopPurchaser>().Buy(noAds);

        Assert.Equal((true, 1), (UserData.HasPermanentNoAds(), Purchaser.GetPurchaseCount()));
    }

    [Fact]
    public void A_wagon_gives_what_it_showed_when_it_was_paid_for_however_late_the_money_comes()
    {
        using var menu = Menu(StoreAnswer.PayLater);
        var (offer, purchases) = (menu.Get<EndlessOfferController>(), menu.Get<EndlessOfferPurchases>());
        // Moves past the wagons that cost nothing until one that is paid for stands in front.
        while (offer.CurrentStep!.ClaimType != EndlessOfferClaimType.Iap)
            Open(offer);
        // Counted only now, because the wagons opened on the way may have brought coins too.
        var (wagon, coins) = (offer.GetVisibleSteps()[0], Goods(menu).Coins);
        purchases.Buy(wagon, static (_, _) => { });
        // Further attempts are refused, whatever the reason, and change nothing about the first.
        foreach (var obstacle in new StoreFailure?[] { null, StoreFailure.PurchasingUnavailable })
        {
            LocalStore.Obstacle = obstacle;
            // The load differs on purpose. If a refused attempt overwrote what was noted for the
            // first, 1 coin would come instead of 250.
            purchases.Buy(wagon with { Config = new() { Rewards = "coin:1", ClaimType = EndlessOfferClaimType.Iap } }, static (_, _) => { });
        }
        menu.CutPower();
        menu.Program.Host.Run(40);

        Assert.Equal(coins + 250, Goods(menu).Coins);
        // The controller is resolved again, as the one from before the power cut belongs to a run
        // that is over.
        Assert.Equal(wagon.Index + 1, menu.Get<EndlessOfferController>().CurrentStepIndex);
        Assert.Equal(0, menu.Get<ImmediateInventory>().Get<CoinInventoryItem>());
    }

    [Fact]
    public void A_wagon_gives_what_it_showed_also_when_the_purse_of_another_computer_comes_before_the_money()
    {
        using var menu = Menu(StoreAnswer.PayLater);
        var coins = Goods(menu).Coins;
        var wagon = new EndlessOfferStepConfig { Rewards = "coin:450", ClaimType = EndlessOfferClaimType.Iap };
        // The load of 450 coins comes with the step itself, so the running offer need not know
        // this key or index.
        menu.Get<EndlessOfferPurchases>().Buy(new EndlessOfferStep("a train", 3, wagon), static (_, _) => { });
        // Without its saved state the offer cannot tell what the wagon held. Only what was noted
        // at the purchase can.
        PersistentData.Delete("data", "EndlessOffer");
        menu.Restart();
        menu.Program.Host.Run(40);
        Assert.Equal(coins + 450, Goods(menu).Coins);
    }

    [Fact]
    public void A_wagon_opens_before_the_players_eyes_when_its_money_comes()
    {
        using var menu = Menu(StoreAnswer.PayLater);
        var offer = menu.Get<EndlessOfferController>();
        while (offer.CurrentStep!.ClaimType != EndlessOfferClaimType.Iap)
            Open(offer);
        var paid = offer.CurrentStepIndex;
        offer.SendEvent(new EndlessOfferOpenCommand());
        menu.Program.Host.Run(1);
        Front().GetButton.OnSubmit();
        menu.Program.Host.Run(20);
        // 20 seconds after the press the money is still on its way, so the wagon must not have
        // moved on.
        Assert.Equal(paid, Front().Step.Index);
        menu.Program.Host.Run(15);
        Assert.Equal(paid + 1, Front().Step.Index);

        // The wagon with the lowest step index is the one in front, wherever it stands among the
        // children.
        EndlessOfferWagon Front() => Scenes.Find<EndlessOfferView>()!.Object.AllInChildren<EndlessOfferWagon>().MinBy(static wagon => wagon.Step.Index)!;
    }

    [Fact]
    public void Whoever_pays_for_a_wagon_gets_its_load_even_if_it_was_open_already()
    {
        using var menu = Menu(StoreAnswer.Buy);
        var wagon = new EndlessOfferStep("260615_0", 9, new() { Rewards = "coin:250", ClaimType = EndlessOfferClaimType.Iap });
        // The second round buys a wagon that the first has already opened.
        for (var i = 0; i < 2; i++)
            menu.Get<EndlessOfferPurchases>().Buy(wagon, static (_, _) => { });

        // 250 at the start and 2 x 250 for the two payments.
        Assert.Equal(750, Goods(menu).Coins);
    }

    [Fact]
    public void Nothing_gives_less_for_its_price_than_the_smallest_pack_of_coins()
    {
        using var menu = Menu(StoreAnswer.Cancel);
        var prices = menu.Get<PowerUpParamsService>().PowerUp;
        // Values goods in coins, hints and magnets at their price in the game. Anything not listed
        // here counts as nothing.
        var worth = new Dictionary<Type, int>
        {
            [typeof(CoinInventoryItem)] = 1,
            [typeof(HintInventoryItem)] = prices.HintPrice,
            [typeof(MagnetInventoryItem)] = prices.MagnetPrice,
        };
        var catalogue = menu.Get<IAPConfigProvider>();
        var least = CoinsPerDollar(catalogue.GetByType(IAPType.SingleCurrency)!);

        // Products with none of these goods are left out, since their rate would be 0 and would
        // always fall short.
        var goods = catalogue.Configs.Where(product => product.ConsumableItems.Any(item => worth.ContainsKey(item.ItemType)));
        // Comparing a list of ids with an empty one makes a failure name the products at fault.
        Assert.Empty(goods.Where(product => CoinsPerDollar(product) < least).Select(product => product.ProductId));

        float CoinsPerDollar(IAPConfig product) =>
            product.ConsumableItems.Sum(item => worth.GetValueOrDefault(item.ItemType) * item.Amount) / product.DefaultPrice;
    }

    /// <summary>
    /// Takes the front wagon with its load and without a payment. The loops that call this end only
    /// because the current step moves on each time.
    /// </summary>
    static void Open(EndlessOfferController train)
    {
        var wagon = train.GetVisibleSteps()[0];
        train.Take(wagon.PeriodKey, wagon.Index, wagon.Config.Rewards);
    }

    /// <summary>
    /// The customer is set last, once the start is over, and gives the same answer to every
    /// purchase until a test replaces it.
    /// </summary>
    static PlayedLevel Menu(StoreAnswer answer)
    {
        var menu = new PlayedLevel(level: 25, scene: Tervin.Trellan.General.Scene.Menu);
        menu.Program.Host.Run(8);
        menu.Settle();
        LocalStore.Customer = (_, answered) => answered(answer);
        return menu;
    }

    static IAPConfig Bundle(PlayedLevel menu) => menu.Get<IAPConfigProvider>().GetByType(IAPType.Bundle)!;

    /// <summary>
    /// Both inventories are added, so goods count from the moment they are granted, whether or not
    /// they have been shown.
    /// </summary>
    static (int Coins, int Hints, int Magnets) Goods(PlayedLevel menu)
    {
        return (Count<CoinInventoryItem>(), Count<HintInventoryItem>(), Count<MagnetInventoryItem>());

        int Count<TItem>() where TItem : Tervin.Palvo.Inventory.Item => menu.Get<FinalInventory>().Get<TItem>() + menu.Get<ImmediateInventory>().Get<TItem>();
    }
}
