/*
 * Drives the daily and the golden wheel through a headless game and checks free spins, midnight,
 * payments, reminders and settings. Most tests build a WheelMenu, move the clock with Skip, let
 * time pass with Run, spin, and compare the wheel's state and the coins. CutPower and Restart end
 * the program in mid-course, after which services have to be resolved again through the menu.
 * Account compares the player's belongings before and after such an end. The last two tests need
 * no menu and work on configuration and generated sequences directly.
 */
using System;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Platform.Store;
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Look;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Progress;
using Velk.FortuneWheel;
using Velk.FortuneWheel.Golden;
using Velk.Profile;
using Xunit;

namespace Velk.Tests.Live.Wheel;

using Type = Velk.FortuneWheel.Type;

public sealed class WheelTests
{
    /// <summary>
    /// The time to allow for one spin. Tests wait a little less to look at a wheel in mid-spin, or
    /// some seconds more to let the prize arrive.
    /// </summary>
    const double Turn = 10;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_spin_of_a_day_is_free_until_the_menu_is_seen_again_and_a_night_there_does_not_count(bool isNight)
    {
        using var menu = new WheelMenu();
        // In the night case the day changes while the menu is open. The first return from a level
        // then still finds the free spin, so the same expectations hold as without the night.
        if (isNight)
        {
            menu.Host.Skip(TimeSpan.FromDays(1));
            menu.Host.Run(1);
            PlayLevel();
        }
        Assert.Equal((Type.Standard, true), (menu.Controller.CurrentType, Says<FortuneWheelMenuButtonView>("Free")));

        PlayLevel();
        Assert.Equal((StateType.Available, false), (menu.State.GetState(), Says<FortuneWheelMenuButtonView>("Free")));
        // Only the free spin has lapsed; the six others are still on offer.
        Assert.Equal(6, menu.Wheel.GetShownRemainingSpinCount());

        void PlayLevel()
        {
            menu.Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Game, skipTransition: true);
            menu.Host.Run(1);
            menu.Enter();
        }
    }

    [Theory]
    [InlineData("", true, false)]
    [InlineData("", false, false)]
    [InlineData("US", true, true)]
    public void Only_on_a_phone_the_wheel_comes_unasked_for_spins_that_cost_a_video(string phone, bool spins, bool comes)
    {
        // The rows differ in two ways: whether the free spin was used or just left, and whether
        // the game runs as on a phone. Both desktop rows expect None at the second start, so using
        // the free spin makes no difference there.
        using var menu = new WheelMenu(phone: phone);
        menu.Host.Skip(TimeSpan.FromDays(1));
        Assert.Equal((StateType.AvailableWithFreeSpin, Type.Standard), Start());
        // The free one waits for nobody who leaves.
        if (spins)
            menu.Spin();
        Assert.Equal((StateType.Available, comes ? Type.Standard : Type.None), Start());

        (StateType, Type) Start()
        {
            // Goes through the loader as a fresh start does and doesn't call Controller.Open, so a
            // wheel that is found afterwards has come by itself.
            menu.Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Loader, skipTransition: true);
            menu.Host.Run(3);
            return (menu.State.GetState(), menu.Controller.CurrentType);
        }
    }

    [Fact]
    public void The_screen_stays_dark_when_something_else_follows_the_wheel()
    {
        using var menu = new WheelMenu();
        // Opened without force while the wheel is up, the profile has to wait for its turn, which
        // comes when the wheel closes.
        menu.Get<ProfileViewController>().Open(forceOpen: false, queuePriority: 0);
        menu.Controller.Close();
        for (var time = 0.0; time < 2; time += 0.1)
        {
            menu.Host.Run(0.1);
            // Until PopupOut has passed anything is allowed; from then on some dim must be fully
            // opaque at each sample, or the scene would flash through between the popups. The host
            // is one step of 0.1 ahead of time here, as it ran just before.
            Assert.True(time < Moves.PopupOut || Scenes.Active.Roots.Any(static root => root.AllInChildren<Dim>().Exists(static dim => dim.Get<Group>()!.Alpha == 1)));
        }
        Assert.True(menu.Get<ProfileViewController>().isOpen);
    }

    [Fact]
    public void The_wheel_can_be_left_while_a_slice_gets_better()
    {
        // The number that begins a round is the slice it lands on, so the first spin goes to slice
        // 1.
        using var menu = new WheelMenu("1g0g");
        menu.Spin();
        // Back does nothing until the prize has arrived.
        for (var frame = 0; frame < 900 && menu.Controller.CurrentType != Type.None; frame++)
            menu.Host.Press(Key.Escape);
        menu.Host.Run(1);
        Assert.DoesNotContain(menu.Program.Lines, static line => line.Kind == LogKind.Exception);
        // Slice 1 must hold its improved amount although its change was not watched to the end.
        Assert.Equal((Type.None, 40), (menu.Controller.CurrentType, menu.Wheel.GetItems()![1].Amount));
    }

    /// <summary>
    /// The first two sequences can't be used and must give way to a day of at least six spins. In
    /// the others slice 2 of the written items is the b, a gift box, whose content is Coin 50
    /// unless brackets name another. With nine slices written, index 1 is still g20.
    /// </summary>
    [Theory]
    [InlineData("summer_*", "", 6, "")]
    [InlineData("[g5]", "", 6, "")]
    [InlineData("2", "g5g20bg10g25ag15g100", 1, "GiftBox 1, Coin 50")]
    [InlineData("2[h2]", "g5g20bg10g25ag15g100", 1, "GiftBox 1, Hint 2")]
    [InlineData("1", "g5g20bg10g25ag15g100g7", 1, "Coin 20")]   // nine slices
    public void Whatever_is_written_wrongly_a_wheel_can_be_spun(string sequence, string items, int leastSpins, string prize)
    {
        using var menu = new WheelMenu(sequence, items);
        Assert.Equal(StateManager.SliceCount, menu.Wheel.GetItems()!.Length);
        // A day may be up to three spins longer than its least number: 6 to 9, or 1 to 4.
        Assert.InRange(menu.Wheel.GetTotalSpinCount(), leastSpins, leastSpins + 3);
        if (prize != "")
            Assert.Equal(prize, string.Join(", ", menu.Wheel.GetRoundRewards()!.Select(static item => $"{item.Type} {item.Amount}")));
    }

    [Fact]
    public void Midnight_waits_for_a_wheel_that_turns()
    {
        using var menu = new WheelMenu("1g0g");
        // Skips to five seconds before midnight, so that the day ends halfway through a spin of
        // about ten.
        menu.Host.Skip(DateExtension.Today.AddDays(1) - DateExtension.Now - TimeSpan.FromSeconds(5));
        menu.Host.Run(0.1);
        // Both are read before the spin, since GetRoundRewards speaks of the round to come and
        // would afterwards describe another wheel.
        var (coins, prize) = (Coins(menu), menu.Wheel.GetRoundRewards()!);
        menu.Spin();
        menu.Host.Run(Turn - 2);
        // Midnight was about three seconds ago, yet the count still belongs to the old wheel: it
        // must not be replaced while it turns.
        Assert.Equal(1, menu.Wheel.GetCompletedSpinCount());

        menu.Host.Run(8);
        // A count of zero shows the new day's wheel, and the coins show that the old prize was
        // paid before the change.
        Assert.Equal((0, coins + ValueOf(prize)), (menu.Wheel.GetCompletedSpinCount(), Coins(menu)));
        // The next wheel is another one; the way back works again.
        Assert.Equal(Type.None, menu.Controller.CurrentType);
    }

    [Theory]
    [InlineData(5)]   // while it turns
    [InlineData(11)]   // while the blades close
    public void A_new_day_that_begins_with_the_last_spin_brings_its_own_wheel(double secondsToMidnight)
    {
        // A sequence of one round makes the first spin the day's last. All slices are g1 here and
        // g7 on the next wheel, so the labels tell which wheel is shown.
        using var menu = new WheelMenu("1", "g1g1g1g1g1g1g1g1");
        menu.Get<TestController>().CustomInitialItems = "g7g7g7g7g7g7g7g7";
        menu.Host.Skip(DateExtension.Today.AddDays(1) - DateExtension.Now - TimeSpan.FromSeconds(secondsToMidnight));
        menu.Host.Run(0.1);
        menu.Spin();
        menu.Host.Run(Turn + 8);

        var slices = Scenes.Find<FortuneWheel.Standard.RotatorView>()!.Object.AllInChildren<Label>();
        Assert.All(slices, static slice => Assert.Equal("7", slice.Text));
        menu.Spin();
        // The new wheel must not only be shown but also accept a spin.
        Assert.Equal(1, menu.Wheel.GetCompletedSpinCount());
    }

    [Fact]
    public void Whoever_closes_the_game_while_the_last_days_wheel_turns_leaves_without_a_fault()
    {
        using var menu = new WheelMenu();
        menu.Spin();
        // The day changes under a spin that has just begun, and the program is restarted before
        // that spin could end.
        menu.Host.Skip(TimeSpan.FromDays(1));
        menu.Host.Run(1);
        menu.Program.Restart();
        Assert.DoesNotContain(menu.Program.Lines, static line => line.Kind == LogKind.Exception);
    }

    [Fact]
    public void Whatever_ends_the_program_every_spin_and_every_payment_gives_its_prize_once()
    {
        const int kills = 14;
        using var menu = new WheelMenu();
        // A fixed seed repeats the same course in each run, so a failure named by its kill number
        // can be reproduced.
        var random = new Random(7);
        for (var i = 0; i < kills; i++)
        {
            // A used-up wheel could not be spun, so the next day is brought on first.
            if (menu.Wheel.GetActualRemainingSpinCount() == 0)
            {
                menu.Host.Skip(TimeSpan.FromDays(1));
                menu.Enter();
            }
            if (random.Next(3) == 0)
                menu.Controller.Open(Type.Golden);
            // One time in three the spin starts 4 to 15 seconds before midnight, so the day may
            // change before, during or after the cut.
            if (random.Next(3) == 0)
                menu.Host.Skip(DateExtension.Today.AddDays(1) - DateExtension.Now - TimeSpan.FromSeconds(random.Next(4, 16)));
            menu.Host.Run(1.5);
            // Midnight may have closed the wheel just now.
            for (; menu.Controller.CurrentType == Type.None; menu.Host.Run(1))
                menu.Controller.Open();
            // One payment in four is only promised and not made. The customer is set in each round
            // because Enter, which CutPower calls, puts back the one who buys at once.
            var later = random.Next(4) == 0;
            LocalStore.Customer = (_, answered) => answered(later ? StoreAnswer.PayLater : StoreAnswer.Buy);

            var before = Account.Of(menu);
            if (menu.Controller.CurrentType == Type.Golden)
                menu.SpinGold();
            else
                menu.Spin();
            // The cut falls anywhere from the first moment up to 14 seconds later, so it can hit
            // the payment, the turning or the delivery.
            menu.Host.Run(random.NextDouble() * 14);
            menu.CutPower();
            // CutPower has let the game start again by now, so a prize that was saved but not yet
            // delivered had its chance to arrive.
            before.Check(Account.Of(menu), $"kill {i}");
        }
    }

    [Fact]
    public void A_bought_spin_that_waits_costs_nothing_more_and_a_failed_payment_is_explained()
    {
        using var menu = new WheelMenu();
        menu.Controller.Open(Type.Golden);
        menu.Host.Run(2);
        Assert.True(Says<IAPSpinButtonView>("$1.99"));
        LocalStore.Customer = static (_, answered) => answered(StoreAnswer.Decline);
        menu.SpinGold();
        menu.Host.Run(1);
        Assert.NotNull(Scenes.Find<SimplePopup>());

        // Stores a golden spin as paid for but not yet spun, without going through the store, and
        // then cuts the power at once.
        PersistentData.SaveTogether(StateManager.PersistPendingSpin);
        menu.CutPower();
        // The golden wheel must come back by itself and show no price, because its spin is paid
        // for.
        Assert.Equal((Type.Golden, false), (menu.Controller.CurrentType, Says<IAPSpinButtonView>("$1.99")));
        menu.SpinGold();
        menu.Host.Run(Turn + 8);
        Assert.Equal((Type.Standard, false), (menu.Controller.CurrentType, menu.State.PendingDelivery));
    }

    [Theory]
    [InlineData(2)]
    [InlineData(12)]
    public void A_golden_prize_that_is_being_looked_at_arrives_also_when_the_player_is_led_away(int slices)
    {
        using var menu = new WheelMenu();
        // With all slices alike the prize is 600 wherever the disc stops. Only their number
        // varies, to try a disc with very few slices and one with many.
        menu.Get<FortuneWheel.Config>().GoldenWheel.Items = [.. Enumerable.Range(0, slices).Select(static _ => new TypeAmountProbabilityEntry { Reward = "g600", Probability = 1 })];
        // The wheel was built when the menu opened, so the changed items need a reset to take
        // effect.
        menu.Get<FortuneWheelAdmin>().Reset();
        menu.Controller.Open(Type.Golden);
        menu.Host.Run(2);
        Assert.Equal(slices, Scenes.Find<RotatorView>()!.Disc.SliceCount);
        var coins = Coins(menu);
        menu.SpinGold();
        // This is 11.56 in all: the wheel has been spun, but the prize is not on the account yet,
        // as the next assertion confirms.
        menu.Host.Run(0.79 * 14 + 0.5);
        Assert.Equal(coins, Coins(menu));
        // Leaving the menu must not lose the prize, so it has to be booked within the second that
        // follows.
        menu.Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Game, skipTransition: true);
        menu.Host.Run(1);
        Assert.Equal(coins + 600, Coins(menu));
    }

    [Fact]
    public void The_golden_wheel_stays_after_the_last_spin_until_the_player_leaves_it()
    {
        // Slice 5 is the only round of this wheel, so after one spin the day's standard wheel is
        // done and the golden one follows.
        using var menu = new WheelMenu("5");
        menu.Spin();
        menu.Host.Run(Turn + 3);
        Assert.Equal(Type.Golden, menu.Controller.CurrentType);

        menu.Host.Press(Key.Escape);
        menu.Host.Run(2);
        Assert.Equal(Type.Completed, menu.Controller.CurrentType);
    }

    [Fact]
    public void A_wheel_may_also_last_for_some_levels()
    {
        using var menu = new WheelMenu("1g0g");
        File.WriteAllText(Path.Combine(menu.Program.Folder, "remote-config.json"), """{"fortune_wheel_v3":{"active":true,"res":{"unit":"level","val":3}}}""");
        // Fetched with the first start, it counts from the second one on.
        menu.CutPower();
        menu.CutPower();
        // Starts the period anew under the fetched settings, so that the round completed next
        // belongs to a wheel counted in levels.
        menu.Get<FortuneWheelAdmin>().Reset();
        PersistentData.SaveTogether(menu.State.CompleteRound);
        // The order matters: level 3 is still within the span of 3 and keeps the completed round,
        // level 4 begins a new wheel with a count of zero.
        Assert.Equal((1, 0), (SpunAt(level: 3), SpunAt(level: 4)));

        int SpunAt(int level)
        {
            // The level is saved first because the cut brings back only what is stored, and it is
            // the restart that looks at the level.
            PersistentData.SaveTogether(() => menu.Get<ProgressTracker>().SkipToLevel(level));
            menu.CutPower();
            return menu.Wheel.GetCompletedSpinCount();
        }
    }

    /// <summary>
    /// The sequences start at slices 1 and 3 and repeat when used up: 1 3 1 3. With 0 and 7 as
    /// initial ones, these come first, once, and the regular ones begin afterwards: 0 7 1 3.
    /// </summary>
    [Theory]
    [InlineData("[]", "1 3 1 3")]
    [InlineData("""["0","7"]""", "0 7 1 3")]
    public void Written_wheels_come_in_turn_and_those_for_new_players_first(string first, string expected)
    {
        using var menu = new WheelMenu();
        var config = menu.Get<FortuneWheel.Config>().StandardWheel;
        (config.InitialSequences, config.Sequences) = (QuasselJson.Deserialize<string[]>(first)!, ["x_1g2", "3"]);
        menu.Get<FortuneWheelAdmin>().Reset();

        // The slice is read before the day is skipped, so the first number belongs to the wheel
        // made by the reset. No spin is needed for the next sequence to come up.
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, 4).Select(_ =>
        {
            var slice = menu.Wheel.GetNextRoundInfo()!.SliceIndex;
            menu.Host.Skip(TimeSpan.FromDays(1));
            menu.Host.Run(0.1);
            return slice;
        })));
    }

    [Theory]
    [InlineData(false, 8)]
    [InlineData(true, 7)]
    public void Each_noon_of_a_week_reminds_of_a_wheel_that_waits(bool hasSpun, int reminders)
    {
        using var menu = new WheelMenu();
        // Starts at ten in the morning, so that the first noon still lies ahead. Without a spin
        // this noon and the next seven remind, which makes 8; a spin today takes away the first
        // and leaves 7.
        menu.Host.Skip(DateExtension.Today.AddDays(1).AddHours(10) - DateExtension.Now);
        menu.Host.Run(1.5);
        if (hasSpun)
            menu.State.CompleteRound();

        menu.Host.Pause(true);
        var noons = 0;
        // Ten days are walked through hour by hour, longer than the reminders should last, so that
        // any beyond the week would be counted too.
        for (var (hour, before) = (0, 0); hour < 240; hour++)
        {
            menu.Host.Skip(TimeSpan.FromHours(1));
            menu.Host.Run(1.1);
            var now = menu.Host.Services.Notices.Count(static notice => notice.StartsWith("The wheel is ready", StringComparison.Ordinal));
            // Only what was added in this step counts, and only at twelve. The 1.1 run per hour
            // adds up to less than five minutes over 240 steps, so no hour is left out.
            noons += DateExtension.Now.Hour == 12 ? now - before : 0;
            before = now;
        }
        Assert.Equal(reminders, noons);
    }

    /// <summary>
    /// The rows leave out whole sections, misspell a unit, give zeros and empty lists, or name
    /// items that can't be read. In all of them the values compared below must equal the defaults.
    /// </summary>
    [Theory]
    [InlineData("""{"active":true}""")]
    [InlineData("""{"active":true,"res":{"unit":"dya","val":1}}""")]
    [InlineData("""{"active":true,"1st":{"unit":"DAY","val":1},"res":{"unit":"d","val":0},"std":{"spin":0,"seqs":[],"vars":{}},"gold":{"items":[]}}""")]
    [InlineData("""{"active":true,"std":{"spin":6,"seqs":["*"],"vars":{"default":"g5"},"durs":[0]},"gold":{"items":[{"r":"x5","p":1}]}}""")]
    public void Whatever_settings_forget_is_as_usual(string json)
    {
        using var program = new HeadlessProgram();
        RemoteConfigPanel.ModifiedParametersDict["fortune_wheel_v3"] = json;
        var usual = FortuneWheelDefaultConfig.Build();
        var mended = RemoteConfigManager.GetJsonClass(RC.fortune_wheel_v3, usual);

        // Compared as JSON, so that two separate objects with the same content count as equal.
        Assert.Equal(QuasselJson.Serialize(usual.ResetPeriod), QuasselJson.Serialize(mended.ResetPeriod));
        Assert.Equal(QuasselJson.Serialize(usual.GoldenWheel.Items), QuasselJson.Serialize(mended.GoldenWheel.Items));
        Assert.Equal((usual.StandardWheel.TotalSpinCount, usual.StandardWheel.FreeSpinCount), (mended.StandardWheel.TotalSpinCount, mended.StandardWheel.FreeSpinCount));
        Assert.Equal(usual.StandardWheel.InitialItemVariants, mended.StandardWheel.InitialItemVariants);
        Assert.Equal(usual.StandardWheel.Sequences, mended.StandardWheel.Sequences);
    }

    [Fact]
    public void A_generated_day_is_worth_its_spins()
    {
        // So many days make the averages steady enough for narrow bounds, and the fixed seed below
        // makes them the same in each run.
        const int days = 2000;
        using var program = new HeadlessProgram();
        var random = new Tervin.Palvo.Tools.PCGRandom(5);
        var (first, all) = (0L, 0L);
        for (var day = 0; day < days; day++)
        {
            var (items, sequence) = OldWheelSequenceGenerator.GenerateStandardWheelSequence(6, 0, random);
            var (slices, rounds) = (new StateManager().ParseInitialItems(items!), StateManager.ParseSequence(sequence!));
            Assert.InRange(rounds.Length, 6, 9);
            for (var i = 0; i < rounds.Length; i++)
            {
                var prize = slices[rounds[i].SliceIndex];
                Assert.False(i == rounds.Length - 1 && prize.Type == ItemType.Lightning, sequence);
                // A round is worth its slice and whatever is hidden in it, counted in coins only;
                // other items add nothing.
                var coins = ValueOf([prize, .. rounds[i].HiddenRewards ?? []]);
                first += i == 0 ? coins : 0;
                all += coins;
                // Changes the slices in place, and only after this round was valued: an
                // improvement made by a round counts for later ones, not for itself.
                StateManager.ApplyRoundTransformations(slices, rounds[i]);
            }
        }
        // Over 2000 days the first spins must add up to between 22000 and 26000 coins. The cast
        // keeps the division from cutting off the fraction.
        Assert.InRange((double)first / days, 11, 13);
        Assert.InRange((double)all / days, 178, 198);
    }

    /// <summary>In coins, which is all that a daily wheel without written rounds gives.</summary>
    static int ValueOf(ItemData[] prize) => prize.Where(static item => item.Type == ItemType.Coin).Sum(static item => item.Amount);

    static int Coins(WheelMenu menu) => menu.Get<FinalInventory>().Get<CoinInventoryItem>();

    /// <summary>
    /// Looks for the exact text, in inactive objects too. A view that isn't there gives false as
    /// well, so a false result says nothing about whether the view exists.
    /// </summary>
    static bool Says<TView>(string text) where TView : Component =>
        Scenes.Active.Roots.SelectMany(static root => root.AllInChildren<TView>(includeInactive: true))
            .Any(view => view.Object.AllInChildren<Label>(includeInactive: true).Any(label => label.Text == text));

    /// <summary>What the player has, and what for.</summary>
    sealed record Account(int Spins, int GoldenSpins, int Payments, bool IsPending, int NextPrize, int Coins, int Hints, int Magnets)
    {
        /// <summary>
        /// Must be read right before the spin, since NextPrize is the value of the coming round; it
        /// is zero when there is none.
        /// </summary>
        public static Account Of(WheelMenu menu)
        {
            var inventory = menu.Get<FinalInventory>();
            return new(
                PersistentData.Get("lifetime_spin_count", 0, StateManager.Domain),
                menu.Get<Tervin.Trellan.Statistics.StatsService>().GetLifetime("golden_fw"),
                Tervin.Quassel.Monetization.Purchaser.GetPurchaseCount(),
                menu.State.PendingDelivery,
                ValueOf(menu.Wheel.GetRoundRewards() ?? []),
                inventory.Get<CoinInventoryItem>(), inventory.Get<HintInventoryItem>(), inventory.Get<MagnetInventoryItem>());
        }

        public void Check(Account after, string when)
        {
            var (spins, golden, payments) = (after.Spins - Spins, after.GoldenSpins - GoldenSpins, after.Payments - Payments);
            // One press may lead to one spin or, if the power failed early, to none, but not to
            // two.
            Assert.True(spins + golden is 0 or 1, $"{when}: {this} {after}");
            // Payments and golden spins must balance through the pending flag. Paid but cut before
            // the spin: 1 + 0 = 0 + 1. That waiting spin taken later: 0 + 1 = 1 + 0. A payment put
            // off changes nothing on either side.
            Assert.True(payments + (IsPending ? 1 : 0) == golden + (after.IsPending ? 1 : 0), $"{when}: {this} {after}");
            var won = (after.Coins - Coins, after.Hints - Hints, after.Magnets - Magnets);
            // Without a golden spin the gain is exactly the announced prize, or nothing if no spin
            // was counted. A golden spin must bring exactly one prize of the list, so a double or
            // lost delivery matches no entry.
            if (golden == 0)
                Assert.True(won == (spins * NextPrize, 0, 0), $"{when}: {this} {after}");
            else
                Assert.Contains(won, new[] { (1000, 0, 0), (900, 0, 0), (750, 0, 0), (600, 0, 0), (0, 10, 0), (0, 0, 6) });
        }
    }
}
