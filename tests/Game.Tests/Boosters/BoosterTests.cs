/*
 * Checks the helpers of a level: what they show, what they cost, what is reported and what
 * survives a stop. Enter opens a late level and waits until it can be played; the tests then tap
 * the views of the helpers and compare the session with the inventory. Stocks are brought to a
 * known number first, by adding the difference to what is owned. Settings and the report go
 * through files in the program's folder, and a power cut shows whether payment and effect were
 * saved together.
 */
using System;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.Inventory;
using Tervin.Trellan.Items;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Statistics;
using Velk.Board.Grid;
using Velk.Board.Levels;
using Velk.Board.Views;
using Velk.Boosters;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game.Boosters;

public sealed class BoosterTests
{
    /// <summary>Every helper is there, and the first rockets have flown when the finger may draw.</summary>
    const int Level = 60;

    [Fact]
    public void Each_helper_does_what_it_says()
    {
        using var level = Enter();
        // The rockets flew during Enter, before any helper was tapped, and they are kept apart
        // from the hints: after one tap HintStates holds a single entry.
        Assert.Equal(3, level.Session.FireworksStates.Count);
        Assert.Equal(5, Owned<FireworksInventoryItem>(level));

        // The board is turned first, so hint, magnet and drawing are all tried on the turned
        // board.
        level.Tap<FlipView>();
        level.Program.Host.Run(1.2);

        level.Tap<HintView>();
        var hint = level.Session.HintStates.Single();
        Assert.Equal(1, hint.RevealedCount);
        Assert.Equal(1, Owned<HintInventoryItem>(level));

        level.Tap<MagnetView>();
        // The cast cuts the fraction off: of 41 free cells, 0.9 gives 36.9 and so 36 are cleared.
        Assert.Equal((int)(0.9f * level.Session.Level.FillerCellCount), level.Session.MagnetStates.Count);
        Assert.Equal(1, Scenes.Find<FlyingLetterView>()!.Transform.ToWorldMatrix.M11, 0.001f);   // upright
        // The others wait until its letters are in.
        level.Tap<HintView>();
        // The tap during the flight must not use up a hint. The stock stays at 1, and the button
        // is free again two seconds later.
        Assert.Equal(1, Owned<HintInventoryItem>(level));
        Assert.Equal(ControlState.Disabled, Scenes.Find<HintView>()!.Button.CurrentState);
        level.Program.Host.Run(2);
        Assert.NotEqual(ControlState.Disabled, Scenes.Find<HintView>()!.Button.CurrentState);

        // On the turned board the letters under the finger are the ones that count.
        level.Find(level.Session.Level.Words[0]);
        Assert.Equal([level.Session.Level.Words[0].Word], level.Session.FoundWords);
    }

    [Fact]
    public void Hints_show_word_after_word_until_all_are_found()
    {
        using var level = Enter();
        level.Get<FinalInventory>().Add<HintInventoryItem>(100);
        // A hint goes to the longest word of which no letter is shown yet. Letters shown by the
        // rockets count too, so words they touched are left out here.
        var longest = level.Session.Level.Words.Where(word => !word.Cells().Any(level.Get<RevealedCellRegistry>().Contains))
            .MaxBy(word => word.Length)!;

        level.Tap<HintView>();
        Assert.Equal(longest.Word, level.Session.HintStates.Single().Word);
        // Hints alone have to finish the level, since nothing is drawn here. The hundred taps are
        // more than a level may need, and the exact level number below shows that the spare ones
        // do not end another.
        for (var i = 0; i < 100; i++)
        {
            // Two quick ones count as one.
            level.Program.Host.Run(0.4);
            level.Tap<HintView>();
        }

        Assert.Equal(Level + 1, level.Get<ProgressTracker>().CurrentLevel);
    }

    [Fact]
    public void A_shown_letter_stays_in_sight_until_its_own_word_is_found_also_for_who_comes_back()
    {
        using var level = new PlayedLevel(26);
        level.Program.Host.Run(5);
        level.Get<FinalInventory>().Add<HintInventoryItem>(20);
        var (queue, ticket) = (Word("QUEUE"), Word("TICKET"));
        // The two words cross in exactly one cell, and Single fails if the level no longer has
        // them so.
        var shared = queue.Cells().Intersect(ticket.Cells()).Single();
        // Hints are given until the shared letter is shown. The loop also ends once a word is
        // found, so it cannot run on after the letter's chance has gone; Look would then miss the
        // dot.
        while (!level.Get<RevealedCellRegistry>().Contains(shared) && level.Session.FoundWordsCount == 0)
        {
            level.Program.Host.Run(0.4);
            level.Tap<HintView>();
        }

        // TICKET is found while QUEUE is still open, so the shared letter now has a capsule over
        // it and must keep its own mark.
        level.Find(ticket);
        Look();
        level.Restart();
        Look();

        void Look()
        {
            // The cell is named as the level has it, but highlights lie where the board shows
            // them, so it has to be mapped first.
            var middle = level.PlaceOf(level.Get<PlacementCellMapper>().LogicalToRendered(shared));
            // A dot is a highlight whose two ends meet in one place; a capsule has two different
            // ends. The list runs from below, so a higher index lies on top.
            var dot = level.Highlights.FindIndex(highlight => highlight.GetEnds() == (middle, middle));
            var capsule = level.Highlights.FindIndex(static highlight => highlight.GetEnds() is var (start, end) && start != end);
            // FindIndex gives -1 when nothing fits. Asking for a capsule at 0 or above and a dot
            // above it rules out both misses.
            Assert.True(dot > capsule && capsule >= 0);
            Assert.NotEqual(level.Highlights[capsule].CurrentColor, level.Highlights[dot].CurrentColor);
        }

        WordPlacement Word(string text) => level.Session.Level.Words.Single(word => word.Word == text);
    }

    [Fact]
    public void The_report_of_a_level_names_all_help_and_the_time_of_play()
    {
        using var level = Enter();
        // The lid is shut over night.
        level.Program.Host.Frame(TimeSpan.FromHours(8).TotalSeconds);
        level.Tap<HintView>();
        foreach (var word in level.Session.Level.Words)
            level.Find(word);
        level.Program.Host.Close();

        // The log is read only after the program has closed, and Single makes sure that the level
        // was reported once.
        var report = File.ReadLines(Path.Combine(level.Program.Folder, "analytics.log")).Single(line => line.Contains("level_advanced"));
        Assert.Contains("1,0,3", report);
        Assert.Contains("0,1,2,3,4", report);
        Assert.Matches(@" dur=\d{1,2}[. ]", report);
    }

    /// <summary>What is owned is used first; then coins are paid, exactly the price; one coin short, nothing happens.</summary>
    [Theory]
    [InlineData(false, 1, 50, 0, 50, true)]
    [InlineData(false, 0, 50, 0, 0, true)]
    [InlineData(false, 0, 150, 0, 100, true)]
    [InlineData(false, 0, 49, 0, 49, false)]
    [InlineData(true, 0, 100, 0, 0, true)]
    [InlineData(true, 0, 250, 0, 150, true)]
    public void A_helper_costs_what_it_says(bool isMagnet, int owned, int coins, int ownedLeft, int coinsLeft, bool isHelped)
    {
        using var level = Enter();
        if (isMagnet)
            Use<MagnetInventoryItem, MagnetView>();
        else
            Use<HintInventoryItem, HintView>();
        // Only one kind of helper is tapped in each case, so the sum tells whether it did
        // anything.
        Assert.Equal(isHelped, level.Session.HintStates.Count + level.Session.MagnetStates.Count > 0);
        // A tap that could not be paid must not be counted as use either.
        Assert.Equal(isHelped ? 1 : 0, level.Get<StatsService>().GetLifetime(isMagnet ? "magnet" : "hint"));

        void Use<TItem, TView>() where TItem : Item where TView : Component
        {
            // Add takes a difference, which may be negative, so the stock ends at exactly the
            // wanted number whatever the player had before.
            level.Get<FinalInventory>().Add<TItem>(owned - Owned<TItem>(level));
            level.Get<FinalInventory>().Add<CoinInventoryItem>(coins - Owned<CoinInventoryItem>(level));
            level.Tap<TView>();
            // A hint costs 50 and a magnet 100. With 150 coins and no hint owned, 100 are left;
            // with 49, nothing is taken. An owned hint goes first and leaves the 50 coins alone.
            Assert.Equal((ownedLeft, coinsLeft), (Owned<TItem>(level), Owned<CoinInventoryItem>(level)));
        }
    }

    [Fact]
    public void New_settings_count_from_the_next_level_for_what_a_helper_shows_and_does()
    {
        using var level = Enter();
        var (host, inventory) = (level.Program.Host, level.Get<FinalInventory>());
        // Without hints in stock each tap has to be paid in coins, which makes the price visible.
        inventory.Add<HintInventoryItem>(-Owned<HintInventoryItem>(level));
        inventory.Add<CoinInventoryItem>(1000 - Owned<CoinInventoryItem>(level));
        File.WriteAllText(
            Path.Combine(level.Program.Folder, "remote-config.json"),
            """{"powerup_params": {"hint_price": 150, "magnet_unused_letter_percentage": 0.05}}""");
        // The new file is taken up when the game comes back from a pause after many hours. The
        // level that is open keeps the price of 50 all the same.
        host.Skip(TimeSpan.FromHours(14));
        host.Pause(true);
        host.Pause(false);
        host.Run(1);
        Use(50);

        // Entering again starts the level with the new settings, so the hint now costs 150 and the
        // magnet takes 0.05 of the free cells instead of 0.9.
        level.Enter();
        host.Run(5);
        Use(150);
        host.Run(1);
        level.Tap<MagnetView>();
        Assert.Equal((int)(0.05f * level.Session.Level.FillerCellCount), level.Session.MagnetStates.Count);

        void Use(int price)
        {
            var coins = Owned<CoinInventoryItem>(level);
            // The price on the button and the price that is paid are checked together, so the two
            // cannot drift apart.
            Assert.Contains(Scenes.Find<HintView>()!.Object.AllInChildren<Label>(), label => label.Text == $"{price}");
            level.Tap<HintView>();
            Assert.Equal(coins - price, Owned<CoinInventoryItem>(level));
        }
    }

    [Fact]
    public void Nothing_that_was_paid_or_given_is_lost_or_doubled_by_a_power_cut()
    {
        using var level = Enter();
        level.Get<FinalInventory>().Add<CoinInventoryItem>(2000 - Owned<CoinInventoryItem>(level));
        // The seed is fixed, so a failure comes back with the same taps and cuts.
        var dice = new Random(7);
        for (var i = 0; i < 40 && level.Get<ProgressTracker>().CurrentLevel == Level; i++)
        {
            if (dice.Next(3) == 0)
                level.Tap<MagnetView>();
            else
                level.Tap<HintView>();
            // The state is taken right after the tap, with no call of Settle in between. Coins,
            // stock and shown cells therefore have to come back together, or the two texts differ.
            var before = State(level);
            // About one tap in four is followed by a cut. Once the level is won there is none,
            // because coming back would open the next level, whose counts cannot be compared.
            if (dice.Next(4) > 0 || level.Get<ProgressTracker>().CurrentLevel > Level)
                continue;
            level.CutPower();
            // The same wait as in Enter: if the rockets flew a second time after the return, their
            // number or the stock would differ.
            level.Program.Host.Run(5);
            Assert.Equal(before, State(level));
        }
    }

    static PlayedLevel Enter()
    {
        // The wait lets the opening of the level pass, rockets included, so that the numbers the
        // tests start from no longer change by themselves.
        var level = new PlayedLevel(Level);
        level.Program.Host.Run(5);
        return level;
    }

    static int Owned<T>(PlayedLevel level) where T : Item => level.Get<FinalInventory>().Get<T>();

    /// <summary>What the player owns, and what was shown for it.</summary>
    static string State(PlayedLevel level) => string.Join(' ',
        Owned<CoinInventoryItem>(level), Owned<HintInventoryItem>(level), Owned<MagnetInventoryItem>(level), Owned<FireworksInventoryItem>(level),
        level.Session.MagnetStates.Count, level.Session.FireworksStates.Count,
        level.Session.FoundWordsCount, level.Get<ProgressTracker>().CurrentLevel,
        string.Join(' ', level.Session.Level.Words.Where(word => !level.Session.IsPlacementFound(word))
            .SelectMany(word => word.Cells()).Where(level.Get<RevealedCellRegistry>().Contains)));
}
