/*
 * Tests the amounts of an inventory: their bounds, listeners, log, transfers, storage and items
 * that run out with time. Stock is a temporary inventory that collects its log lines, while Chest
 * stores its amounts in Preferences. Each Chest uses the same key prefix, so a new one finds what
 * an earlier one stored, and the host's Skip moves the clock on for timed items.
 */
using System;
using System.Collections.Generic;
using Tervin.Engine;
using Tervin.Palvo.Inventory;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class InventoryTests : IDisposable
{
    readonly TestProgram _program = new();
    readonly Stock _stock = new();
    readonly List<string> _heard = [];

    public void Dispose() => _program.Dispose();

    [Theory]
    [InlineData(3, 0, 3, null)]
    [InlineData(3, -5, 0, "-5 0")]
    [InlineData(int.MaxValue, 10, int.MaxValue, "10 2147483647")]
    public void Amounts_stay_within_their_bounds_and_listeners_hear_what_was_asked_for(int before, int diff, int after, string? heard)
    {
        _stock.Add<Coins>(before);
        _stock.AddListener<Coins>((change, amount) => _heard.Add($"{change} {amount}"));

        _stock.Add<Coins>(diff);

        Assert.Equal(after, _stock.Get<Coins>());
        // A change of 0 is not announced. Otherwise listeners hear the change asked for, not the
        // one made: 3 and -5 give "-5 0", and adding 10 at int.MaxValue changes nothing but is
        // heard as 10.
        Assert.Equal(heard == null ? [] : [heard], _heard);
    }

    [Fact]
    public void An_amount_can_be_reset_or_forced()
    {
        _stock.Add<Lives>(4, "won");
        _stock.Reset<Lives>();
        Assert.Equal(10, _stock.Get(typeof(Lives)));
        _stock.ForceAdd<Lives>(-12);
        Assert.Equal(-2, _stock.Get<Lives>());
        // Stock counts from 0 in spite of the default of 10: 4 are added, Reset brings 6 to reach
        // 10, and ForceAdd goes past the lower bound to -2. Without a reason the line ends in a
        // blank.
        Assert.Equal(["lives 4 4 won", "lives 6 10 ", "lives -12 -2 "], _stock.Lines);
        var failure = Assert.Throws<ArgumentException>(() => _stock.Get(typeof(string)));
        Assert.Equal("System.String is not a inventory item. Derive it from Item.", failure.Message);
    }

    [Fact]
    public void A_transfer_moves_amounts_when_it_is_completed()
    {
        var safe = new Stock();
        _stock.Add<Coins>(30);
        _stock.Add<Lives>(15);

        var all = _stock.TransferAll();
        Assert.Equal(30, _stock.Get<Coins>());
        all.To(safe, "saved");
        // A negative transfer must not draw coins back out of the safe.
        _stock.Transfer<Coins>(-5).To(safe);

        Assert.Equal((0, 30), (_stock.Get<Coins>(), safe.Get<Coins>()));
        // TransferAll moves only what exceeds the default: of 15 lives 10 stay and 5 go.
        Assert.Equal((10, 5), (_stock.Get<Lives>(), safe.Get<Lives>()));
    }

    [Fact]
    public void Amounts_are_stored_and_found_again()
    {
        new Chest().Add<Coins>(7);

        Assert.Equal("0000000007", Preferences.GetText("Chest.coins"));
        Assert.Equal(7, new Chest().Get<Coins>());
    }

    [Fact]
    public void An_amount_that_is_no_number_counts_as_the_default_and_costs_nothing_that_is_on_its_way()
    {
        // Ends in the letter O, not a zero, so it can't be read as a number. The default of 10
        // takes its place, the 15 on their way make it 25, and the unreadable text is kept under a
        // key of its own.
        Preferences.Set("Chest.lives", "12O");
        Preferences.Set("Chest.free_hints.Expr", "9223372036854775807");
        _stock.Add<Lives>(15);
        var chest = new Chest();

        _stock.Transfer<Lives>(15).To(chest);

        Assert.Equal((25, TimeSpan.Zero), (chest.Get<Lives>(), chest.GetRemainingTime<FreeHints>()));
        Assert.Equal("12O", Preferences.GetText("Chest.lives.Damaged"));
    }

    [Fact]
    public void A_timed_item_runs_on_and_makes_its_partner_free()
    {
        var chest = new Chest();
        chest.Add<FreeHints>(30);
        chest.Add<FreeHints>(10);
        // Taking time away has no effect, so 30 and 10 make 40 minutes.
        chest.Add<FreeHints>(-5);
        Assert.Equal(40, chest.GetRemainingTime<FreeHints>().TotalMinutes);

        // There are no hints to take, yet Has is true as long as the paired FreeHints runs.
        chest.Add<Hints>(-1);
        Assert.True(chest.Has<Hints>());
        Assert.StartsWith("-", Preferences.GetText("Chest.free_hints.Expr"));
        _program.Host.Skip(TimeSpan.FromMinutes(39));
        // Asks a new chest, so the end of the 40 minutes must have been stored, not just
        // remembered.
        Assert.Equal(1, new Chest().GetRemainingTime<FreeHints>().TotalMinutes);

        _program.Host.Skip(TimeSpan.FromMinutes(2));
        Assert.Equal(TimeSpan.Zero, chest.GetRemainingTime<FreeHints>());
        Assert.False(chest.Has<Hints>());
    }

    [Fact]
    public void Minutes_stored_by_an_older_version_run_from_now_on()
    {
        Preferences.Set("Chest.free_hints", "30");

        // The first look turns the old entry into one that runs out and removes the old key, so
        // the second chest finds its 30 minutes in the new form.
        Assert.Equal(30, new Chest().GetRemainingTime<FreeHints>().TotalMinutes);
        Assert.False(Preferences.Has("Chest.free_hints"));
        Assert.Equal(30, new Chest().GetRemainingTime<FreeHints>().TotalMinutes);
    }

    sealed class Stock : TemporaryInventory
    {
        readonly LineLogger _logger = new();

        public List<string> Lines => _logger.Lines;

        protected override ItemLogger logger => _logger;
    }

    sealed class LineLogger : ItemLogger
    {
        public List<string> Lines { get; } = [];

        public override void Log(string id, int diff, int finalAmount, string? reason) => Lines.Add($"{id} {diff} {finalAmount} {reason}");
    }

    sealed class Chest : DurablePersistentInventory
    {
        protected override string KeyPrefix => "Chest";
    }

    sealed class Coins : ConsumableItem
    {
        public override string key => "coins";
    }

    sealed class Lives : ConsumableItem, ILoggable
    {
        public override string key => "lives";

        public override int defaultAmount => 10;

        public string itemId => key;
    }

    sealed class Hints : ConsumableItem, IDurablePaired
    {
        public override string key => "hints";

        public Type durableItemPair => typeof(FreeHints);
    }

    sealed class FreeHints : DurableItem
    {
        public override string key => "free_hints";
    }
}
