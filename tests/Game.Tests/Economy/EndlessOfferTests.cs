/*
 * Covers the endless offer, a train of wagons that runs in weekly periods. The first tests put
 * dates and settings straight to the scheduler and the period adapter. The others start a menu at
 * level 25 and act either on EndlessOfferController, whose Take returns rewards that the caller
 * must deliver, or on the wagons in the view, which deliver by themselves. Time passes in frames
 * through Run or in one leap through Skip.
 */
using System;
using System.Globalization;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Items;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Rewards;
using Tervin.Trellan.StandIns;
using Velk.Economy.Offers.Club;
using Velk.Economy.Offers.Endless;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game.Economy;

public sealed class EndlessOfferTests
{
    // A train on Monday at 11 for four days, and one on Thursday at 8 for two, which overlaps it.
    [Theory]
    [InlineData("2026-12-21 10:59", "", "2026-12-21 11:00")]
    [InlineData("2026-12-21 11:00", "261221_0", "2026-12-25 11:00")]
    [InlineData("2026-12-24 07:59", "261221_0", "2026-12-25 11:00")]
    [InlineData("2026-12-24 08:00", "261224_1", "2026-12-26 08:00")]
    [InlineData("2026-12-26 08:00", "", "2026-12-28 11:00")]
    [InlineData("2027-01-01 00:00", "261231_1", "2027-01-02 08:00")]
    public void The_train_that_began_last_runs(string now, string key, string nextChange)
    {
        // What is left out falls back to defaults, which here give Monday and four days.
        var config = new EndlessOfferConfig
        {
            Periods = [new() { StartHour = 11 }, new() { StartDay = DayOfWeek.Thursday, StartHour = 8, DurationDays = 2 }],
        };
        var (scheduler, moment) = (new EndlessOfferScheduler(config), DateTime.Parse(now, CultureInfo.InvariantCulture));

        // A key is the starting date and the index of the period. On 24 December at 08:00 both
        // trains are within their time and the later start wins, hence 261224_1. On New Year's Day
        // the key still carries 31 December.
        Assert.Equal(key, scheduler.GetPeriodKey(moment));
        // While a train runs, the next change is its own end, even if another starts sooner: at
        // 07:59 on the 24th the answer is the 25th at 11:00, not 08:00. Without a train it is the
        // next start.
        Assert.Equal(DateTime.Parse(nextChange, CultureInfo.InvariantCulture), scheduler.GetNextTransition(moment));
        // The adapter must find the same end from the key alone, and gives DateTime.MinValue for
        // an empty one.
        Assert.Equal(key == "" ? DateTime.MinValue : scheduler.GetNextTransition(moment), new EndlessOfferPeriodAdapter().PeriodEndOf(config, key));
    }

    /// <summary>
    /// Leaving out the periods is allowed, and so is a day given by name. The refused settings have
    /// a duration of eight days, a period without steps, and a gift whose t is 0.
    /// </summary>
    [Theory]
    [InlineData("""{"lvl":30}""", true)]
    [InlineData("""{"periods":[{"day":"friday","dur":3,"steps":[{"r":"coin:1"}]}]}""", true)]
    [InlineData("""{"periods":[{"day":5,"dur":8,"steps":[{"r":"coin:1"}]}]}""", false)]
    [InlineData("""{"periods":[{"day":5}]}""", false)]
    [InlineData("""{"gifts":[{"t":0,"r":"coin:1"}]}""", false)]
    public void Settings_that_cannot_work_are_refused(string json, bool isValid) =>
        Assert.Equal(isValid, new EndlessOfferPeriodAdapter().Validate(QuasselJson.Deserialize<EndlessOfferConfig>(json)));

    [Fact]
    public void In_a_month_each_wagon_gives_what_it_shows_once_each_full_meter_one_gift_and_each_day_that_of_the_club()
    {
        using var menu = new PlayedLevel(level: 25, scene: Tervin.Trellan.General.Scene.Menu);
        menu.Program.Host.Run(10);
        var (offer, coins, expected) = (menu.Get<EndlessOfferController>(), 0, 0);
        var club = menu.Get<VelkClubService>();
        UserData.SetPro();
        menu.Program.Host.Run(0.1);
        Assert.True(menu.Get<EndlessOfferMenuButton>().isOpen);
        for (var day = 0; day < 30; day++)
        {
            foreach (var step in offer.GetVisibleSteps())
            {
                // The expected coins come from what the step shows, before it is taken, and count
                // once although Take is called twice. A second payout would make the final balance
                // too high.
                expected += CoinsOf(step);
                Take(step);
                // Pressed twice, or once more after a restart that lost the train's place.
                Take(step);
            }
            // Progress may be enough for several gifts, so they are taken until the meter is below
            // its target.
            while (offer.IsTargetReached)
                coins += offer.TakeGift().Where(reward => reward.Reward == RewardType.Coin).Sum(reward => reward.Count);
            Assert.True(club.TakeGift(club.CreateGift()));
            // A second gift on the same day must be refused, so the club adds 100 coins a day.
            Assert.False(club.TakeGift(club.CreateGift()));
            coins += 100;
            menu.Program.Host.Skip(TimeSpan.FromDays(1));
            menu.Program.Host.Frames();
        }

        // Rewards may lie in either inventory, so both are added up. The 250 are the coins at the
        // start.
        Assert.Equal(250 + expected + coins, menu.Get<FinalInventory>().Get<CoinInventoryItem>() + menu.Get<ImmediateInventory>().Get<CoinInventoryItem>());

        int CoinsOf(EndlessOfferStep step) =>
            menu.Get<RewardsController>().CreateRewards(step.Config.Rewards).Where(reward => reward.Reward == RewardType.Coin).Sum(reward => reward.Count);

        void Take(EndlessOfferStep step)
        {
            foreach (var reward in offer.Take(step.PeriodKey, step.Index, step.Config.Rewards))
                menu.Get<RewardsController>().Deliver(reward, reward.Count);
        }
    }

    [Fact]
    public void A_wagon_is_opened_its_load_flies_and_the_next_one_comes_up()
    {
        using var menu = new PlayedLevel(level: 25, scene: Tervin.Trellan.General.Scene.Menu);
        var host = menu.Program.Host;
        host.Run(10);
        menu.Get<EndlessOfferController>().SendEvent(new EndlessOfferOpenCommand());
        host.Run(1);
        for (var i = 0; i < 2; i++)
        {
            // Single also checks that exactly one wagon can be opened at a time.
            Scenes.Find<EndlessOfferView>()!.Object.AllInChildren<EndlessOfferWagon>().Single(wagon => wagon.GetButton.IsActive).GetButton.OnSubmit();
            host.Run(5);
        }

        // The two wagons bring 10 coins on top of the first 250, and 5 for the meter.
        Assert.Equal((260, 5), (menu.Get<FinalInventory>().Get<CoinInventoryItem>(), menu.Get<FinalInventory>().Get<EndlessOfferProgressItem>()));
        Assert.Equal(2, menu.Get<EndlessOfferController>().CurrentStepIndex);
        Assert.Equal(EndlessOfferController.VisibleStepCount, Scenes.Find<EndlessOfferView>()!.Object.AllInChildren<EndlessOfferWagon>().Count);
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(2, 3)]   // the next one costs a video
    public void Who_is_in_a_hurry_opens_the_next_wagon_while_the_train_still_moves_if_it_is_free(int opened, int expected)
    {
        using var menu = new PlayedLevel(level: 25, scene: Tervin.Trellan.General.Scene.Menu);
        var (host, offer) = (menu.Program.Host, menu.Get<EndlessOfferController>());
        host.Run(10);
        // These steps are taken before the view opens, so the train starts at the wagon the case
        // is about.
        foreach (var step in offer.GetVisibleSteps().Take(opened))
            offer.Take(step.PeriodKey, step.Index, step.Config.Rewards);
        offer.SendEvent(new EndlessOfferOpenCommand());
        host.Frames();
        var close = Scenes.Find<EndlessOfferView>()!.CloseButton;
        for (var i = 0; i < 2; i++)
        {
            host.Run(1);
            // What leads on is found first, and not the way into the shop.
            host.Press(Key.Tab);
            host.Press(Key.Enter);
        }
        // Two presses have been made, but only the first has moved the index so far, and the view
        // cannot be closed meanwhile.
        Assert.Equal((opened + 1, false), (offer.CurrentStepIndex, close.interactable));

        // Once the train rests, the second press takes effect if the next wagon is free: from 0
        // the index reaches 2. From 2 it stays at 3, as a video must not start from an early
        // press.
        host.Run(8);
        Assert.Equal((expected, true, false), (offer.CurrentStepIndex, close.interactable, App.IsHeld));
    }

    [Fact]
    public void When_its_time_is_over_the_train_leaves_as_soon_as_its_last_gift_has_arrived()
    {
        using var menu = new PlayedLevel(level: 25, scene: Tervin.Trellan.General.Scene.Menu);
        var (host, offer, inventory) = (menu.Program.Host, menu.Get<EndlessOfferController>(), menu.Get<FinalInventory>());
        host.Run(10);
        var first = offer.GetVisibleSteps()[0];
        // The returned rewards are dropped here, so this wagon adds no coins to the sum at the
        // end.
        offer.Take(first.PeriodKey, first.Index, load: "");
        // The next wagon fills the meter.
        inventory.ForceAdd<EndlessOfferProgressItem>(15, "test");
        // Two seconds are left, and the run below uses 1.5 of them. The wagon is thus opened half
        // a second before the end, and the time runs out while its load is under way.
        host.Skip(offer.TimeRemaining - TimeSpan.FromSeconds(2));
        offer.SendEvent(new EndlessOfferOpenCommand());
        host.Run(1.5);
        Scenes.Find<EndlessOfferView>()!.Object.AllInChildren<EndlessOfferWagon>().Single(wagon => wagon.GetButton.IsActive).GetButton.OnSubmit();
        host.Run(6);
        Assert.NotNull(Scenes.Find<GiftPopupView>());
        // The view has to outlast its time for as long as the gift popup is open.
        Assert.NotNull(Scenes.Find<EndlessOfferView>());

        host.Press(Key.Escape);
        host.Run(8);
        Assert.Null(Scenes.Find<EndlessOfferView>());
        // Beyond the first 250 coins, 40 have arrived, and no progress is left for a later train.
        Assert.Equal((290, 0), (inventory.Get<CoinInventoryItem>(), inventory.Get<EndlessOfferProgressItem>()));
    }

    [Theory]
    [InlineData(1, "Your payment is on its way. You get everything as soon as it arrives.")]
    [InlineData(2, "That didn’t work, and you haven’t paid anything. Please try again later.")]
    [InlineData(3, null)]
    public void Whoever_answers_the_store_after_the_trains_time_learns_what_has_become_of_their_money(int answer, string? notice)
    {
        using var menu = new PlayedLevel(level: 25, scene: Tervin.Trellan.General.Scene.Menu);
        var (host, offer) = (menu.Program.Host, menu.Get<EndlessOfferController>());
        host.Run(10);
        // Steps are taken without the view until one has to be bought.
        while (offer.CurrentStep!.ClaimType != EndlessOfferClaimType.Iap)
            offer.Take(offer.PeriodKey, offer.CurrentStepIndex, load: "");
        offer.SendEvent(new EndlessOfferOpenCommand());
        host.Run(1);
        Scenes.Find<EndlessOfferView>()!.Object.AllInChildren<EndlessOfferWagon>().Single(wagon => wagon.GetButton.IsActive).GetButton.OnSubmit();
        host.Run(1);
        // The store's question is still open when the time runs out, and only then is it answered.
        host.Skip(offer.TimeRemaining);
        host.Run(1);
        Scenes.Find<Cover>()!.Object.AllInChildren<Button>()[answer].OnSubmit();
        host.Run(3);

        Assert.Null(Scenes.Find<EndlessOfferView>());
        // The length picks out the message among shorter labels such as captions. The result is
        // null if no popup is there, as expected for answer 3.
        Assert.Equal(notice, Scenes.Find<SimplePopup>()?.Object.AllInChildren<Label>().Find(static label => label.Text.Length > 20)?.Text);
    }

    [Fact]
    public void A_train_whose_time_runs_out_while_it_moves_on_leaves_when_it_has_come_to_rest()
    {
        using var menu = new PlayedLevel(level: 25, scene: Tervin.Trellan.General.Scene.Menu);
        var (host, offer) = (menu.Program.Host, menu.Get<EndlessOfferController>());
        host.Run(10);
        offer.SendEvent(new EndlessOfferOpenCommand());
        host.Run(1);
        var train = Scenes.Find<EndlessOfferView>()!.Object;
        train.AllInChildren<EndlessOfferWagon>().Single(wagon => wagon.GetButton.IsActive).GetButton.OnSubmit();
        // The new wagon comes in while the empty one leaves.
        for (var i = 0; i < 500 && train.AllInChildren<EndlessOfferWagon>().Count == EndlessOfferController.VisibleStepCount; i++)
            host.Frames();
        host.Skip(offer.TimeRemaining);

        host.Run(3);
        Assert.Null(Scenes.Find<EndlessOfferView>());
    }
}
