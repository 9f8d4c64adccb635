/*
 * Checks what the player owns: amounts, timed items, statistics and what is kept between two
 * launches. ImmediateInventory takes what has been won but not yet shown, FinalInventory what the
 * player can spend; the next launch moves the first into the second. Tests about saved data start
 * two runs one after the other on the same temporary folder, which stands for closing and
 * reopening the game.
 */
using System;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.Inventory;
using Tervin.Trellan.General;
using Tervin.Trellan.General.LanguageSelection;
using Tervin.Trellan.Items;
using Tervin.Trellan.Statistics;
using Xunit;

namespace Velk.Tests.Toolkit.Items;

public sealed class InventoryTests
{
    /// <summary>
    /// A fixed time makes the remaining minutes exact; 23.5 hours later is half past eleven on the
    /// next day.
    /// </summary>
    static readonly DateTime Noon = new(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);

    [Fact]
    public void A_save_from_the_day_before_goes_on_where_it_stopped()
    {
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        using (var run = new ToolkitRun(folder, Noon))
        {
            var (staged, final, stats) = (run.Get<ImmediateInventory>(), run.Get<FinalInventory>(), run.Get<StatsService>());
            Assert.Equal(250, final.Get<CoinInventoryItem>());
            // Timed items are added in minutes. The 2000 of the double trail are cut to 1440, of
            // which 1410 pass before the second run.
            final.Add<TimedFireworksInventoryItem>(60);
            final.Add<TimedDoubleTrailProgressItem>(2000);
            // Won, but the program ended before the player saw them arrive.
            staged.Add<CoinInventoryItem>(30);
            staged.Add<TimedFireworksInventoryItem>(45);
            stats.Record("level", 3);
            // The first run has to end before the second opens the same folder.
            run.Host.Close();
        }

        // The double trail lasts a day at most, so half an hour of it is left; the fireworks have ended long ago.
        using (var run = new ToolkitRun(folder, Noon.AddHours(23.5)))
        {
            var (staged, final, stats) = (run.Get<ImmediateInventory>(), run.Get<FinalInventory>(), run.Get<StatsService>());
            // 250 coins at the beginning and the 30 that were staged make 280, and nothing stays
            // staged. The 45 minutes of staged fireworks start to run only now, so they are still
            // complete.
            Assert.Equal((280, 0), (final.Get<CoinInventoryItem>(), staged.Get<CoinInventoryItem>()));
            Assert.Equal("0000000000", Preferences.GetText("ImmediateInventory.timed_fireworks"));
            Assert.Equal(45, final.GetRemainingTime<TimedFireworksInventoryItem>().TotalMinutes, 0.1);
            Assert.Equal(30, final.GetRemainingTime<TimedDoubleTrailProgressItem>().TotalMinutes, 0.1);

            stats.Record("level", 2);
            // The daily maximum is the highest sum of one day: 3 yesterday against 2 today. The
            // next record raises today's sum to 4, which then takes its place.
            Assert.Equal((5, 2, 3), (stats.GetLifetime("level"), stats.GetSession("level"), stats.GetDailyMax("level")));
            stats.Record("level", 2);
            Assert.Equal(4, stats.GetDailyMax("level"));
        }
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Fireworks_cost_nothing_while_their_time_runs()
    {
        using var run = new ToolkitRun();
        var inventory = run.Get<FinalInventory>();
        inventory.Add<FireworksInventoryItem>(1);
        inventory.Add<TimedFireworksInventoryItem>(10);

        // While the timed fireworks run, taking one away changes nothing; after 11 of their 10
        // minutes the same call uses up the single one.
        inventory.Add<FireworksInventoryItem>(-1);
        Assert.Equal(1, inventory.Get<FireworksInventoryItem>());

        run.Host.Skip(TimeSpan.FromMinutes(11));
        inventory.Add<FireworksInventoryItem>(-1);
        Assert.False(inventory.Has<FireworksInventoryItem>());
    }

    [Fact]
    public void A_change_with_a_reason_is_reported_with_all_that_the_player_has()
    {
        using var run = new ToolkitRun();
        run.Get<ImmediateInventory>().Add<CoinInventoryItem>(50);
        run.Get<ScreenTracker>().SetScreenOpened("shop", null, participatesInLayoutAnim: true);
        // Reading the reports here sets aside those made so far, so the comparison below sees only
        // what follows.
        _ = run.Reports;

        run.Get<FinalInventory>().Add<CoinInventoryItem>(-100, "hint");
        run.Get<FinalInventory>().Add<CoinInventoryItem>(5);

        // The final amount includes staged coins: 250 + 50 - 100 = 200. The 5 coins added without
        // a reason are not reported, but the statistics count them.
        Assert.Equal(["game_currency_change screen=shop cur=coin value=-100 final=200 reason=hint"], run.Reports);
        Assert.Equal((5, 100), (run.Get<StatsService>().GetLifetime("coin+"), run.Get<StatsService>().GetLifetime("coin-")));
    }

    [Fact]
    public void Whoever_has_chosen_a_language_gets_no_coins_for_beginners()
    {
        var folder = Directory.CreateTempSubdirectory("velk").FullName;
        using (var run = new ToolkitRun(folder))
        {
            run.Get<FirstLaunchTracker>().MarkLanguageSelected();
            // With the FTUE data gone, only the chosen language still shows that this player is no
            // beginner. The coins are spent first, so a second gift would be seen in the amount.
            run.Get<PersistentDataManager>().DeleteDomain("FTUE");
            run.Get<FinalInventory>().Add<CoinInventoryItem>(-250);
        }
        using (var run = new ToolkitRun(folder))
            Assert.Equal(0, run.Get<FinalInventory>().Get<CoinInventoryItem>());
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void A_tester_sets_an_amount_within_its_bounds()
    {
        using var run = new ToolkitRun();
        var admin = run.Get<InventoryAdmin>();

        admin.Coin = 120;
        Assert.Equal(120, admin.Coin);
        // One more than the upper bound is cut down to it, not refused.
        admin.Coin = 100_000_000;
        Assert.Equal(99_999_999, admin.Coin);
    }

    [Fact]
    public void Every_item_has_a_name_in_stored_data()
    {
        // Reflection finds the concrete items, so a new one is covered without a change here. The
        // way from type to ID and back fails if an item has no ID or shares one with another.
        var items = typeof(CoinInventoryItem).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Item)) && !type.IsAbstract);

        Assert.All(items, type => Assert.Equal(type, InventoryDefinitions.GetTypeForID(InventoryDefinitions.GetIDForType(type))));
    }
}
