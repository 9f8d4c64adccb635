/*
 * Checks the butterfly event on two levels. The colour roll, the merging of two saves and the
 * length of the rest are called directly with fixed input. The other tests drive a whole game in a
 * PlayedLevel: they let game time run on its host, find words, change scenes or cut the power, and
 * then read the controller's state and the coins. Services and host are fetched anew after such a
 * cut, because the program has been started again by then.
 */
using System;
using System.IO;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Statistics;
using Velk.Boosters.WordBank;
using Velk.Butterfly;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Live;

public sealed class ButterflyTests
{
    /// <summary>
    /// The lower end of a band belongs to it and the upper end to the next: 0.0999 is still orange,
    /// 0.1 is golden. From 0.15 on the roll brings no butterfly, which is null and not
    /// ButterflyColor.None.
    /// </summary>
    [Theory]
    [InlineData(0.0999, ButterflyColor.Orange)]
    [InlineData(0.1, ButterflyColor.Golden)]
    [InlineData(0.135, ButterflyColor.Purple)]
    [InlineData(0.1499, ButterflyColor.Blue)]
    [InlineData(0.15, null)]
    public void Rare_colours_come_rarely(double sample, ButterflyColor? expected) =>
        Assert.Equal(expected, ButterflyLevelDirector.RollColorWithSample(new(), sample));

    [Fact]
    public void Of_all_rolls_exactly_so_many_bring_each_colour()
    {
        // Evenly spaced samples stand in for chance, so the counts are exact. Null becomes None
        // because a dictionary takes no null key.
        var counts = Enumerable.Range(0, 10_000).Select(static draw => ButterflyLevelDirector.RollColorWithSample(new(), draw / 10_000f)).CountBy(static color => color ?? ButterflyColor.None)
            .ToDictionary();

        // The four counts add up to 1500 of 10,000, which agrees with the end of the last band at
        // 0.15. In shares they are 10, 3.5, 1.11 and 0.39 percent.
        Assert.Equal((1000, 350, 111, 39), (
            counts[ButterflyColor.Orange], counts[ButterflyColor.Golden], counts[ButterflyColor.Purple], counts[ButterflyColor.Blue]));
    }

    [Fact]
    public void Gardens_of_two_computers_keep_what_came_to_either_and_the_gift_that_waits_here()
    {
        // Each side is ahead in something: the cloud in orange, purple and the level, this
        // computer in golden and the waiting gift.
        const string cloud = """{"orange_count":3,"purple_count":1,"last_rolled_level":12}""";
        const string here = """{"orange_count":2,"golden_count":1,"last_rolled_level":9,"ready_color":1,"ready_id":"a","auto_opened":true}""";

        Assert.True(new ButterflyEventDataCombinator().Combine(cloud, here, out var merged, out var reason));

        // The higher number wins for each colour and for the level: orange is 3 of 3 and 2, not 5,
        // and the level is 12 of 12 and 9. The gift comes from here.
        Assert.Equal("O3 G1 P1 L12 RGolden", reason);
        // The whole text is compared, so the order of the fields and the capital in False count
        // too. The gift keeps its id, but auto_opened goes from true back to False.
        Assert.Equal("""{"orange_count":3,"golden_count":1,"purple_count":1,"blue_count":0,"ready_color":1,"ready_id":"a","last_rolled_level":12,"auto_opened":False}""", merged);
        // A cloud text that cannot be read makes Combine return false instead of throwing.
        Assert.False(new ButterflyEventDataCombinator().Combine("no garden", here, out _, out _));
    }

    [Fact]
    public void The_first_one_sits_on_a_covered_word_rests_for_a_minute_and_leaves_its_gift_once()
    {
        using var level = new PlayedLevel(level: 9);
        var host = level.Program.Host;
        // The board is blocked at the start of a level; a word can be drawn only once the opening
        // has run.
        Assert.False(CanDraw());
        host.Run(3);
        Assert.True(CanDraw());
        Find(level, static (word, butterfly) => word == butterfly);
        Assert.Equal(ButterflyState.Waiting, Butterfly(level).State);

        // A change of scenes does not end the rest.
        host.Run(30);
        level.Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Menu, skipTransition: true);
        host.Run(5);
        // The first rest takes 60 seconds. One second passed in Find, 30 in the level and 5 in the
        // menu, so about 24 are left.
        Assert.InRange(Butterfly(level).Snapshot().WaitingRemaining.TotalSeconds, 20, 28);
        host.Run(30);
        Assert.Equal(ButterflyState.Ready, Butterfly(level).State);

        level.CutPower();
        level.Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Menu, skipTransition: true);
        // The cut has put another program in place of the old one, so the host held until now must
        // be replaced as well.
        host = level.Program.Host;
        host.Run(2);
        Assert.Equal(ButterflyState.Ready, Butterfly(level).State);
        var coins = Coins(level);
        // The catch is counted when the gift is ready, before anybody has taken it.
        Assert.Equal(1, level.Get<StatsService>().GetLifetime("butterfly"));
        // It opened by itself in the first menu, and does so once.
        Assert.True(level.Get<ButterflyEventDataManager>().Data.AutoOpened);
        // The gift is still waiting, but the stored AutoOpened keeps this menu from opening the
        // view. The command below has to do it.
        Assert.Null(Scenes.Find<ButterflyCollectionView>());
        Butterfly(level).SendEvent(new ButterflyEventOpenCommand());
        host.Run(1);
        Scenes.Find<ButterflyCollectionView>()!.ActionButton.OnSubmit();
        // No time runs between the press and the cut. The coins must therefore be stored, or be
        // made up for at the next start, and that exactly once.
        level.CutPower();
        level.Program.Host.Run(2);
        Assert.Equal((25, ButterflyColor.None), (Coins(level) - coins, level.Get<ButterflyEventDataManager>().Data.ReadyRewardColor));

        // So does the next one.
        level.Get<ButterflyEventDataManager>().SetReadyReward(ButterflyColor.Golden);
        level.Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Menu, skipTransition: true);
        level.Program.Host.Run(2);
        Butterfly(level).SendEvent(new ButterflyEventOpenCommand());
        level.Program.Host.Run(1);
        Scenes.Find<ButterflyCollectionView>()!.ActionButton.OnSubmit();
        // 25 for the first gift and 50 for the golden one, both counted from the purse before the
        // first.
        Assert.Equal(75, Coins(level) - coins);

        // Another computer's coins take the place of these, and with them its marks of what was given.
        Preferences.Delete("Granted.butterfly");
        Preferences.Save();
        level.CutPower();
        Assert.Equal(ButterflyState.Ready, Butterfly(level).State);

        bool CanDraw() => !level.Get<Tervin.Trellan.Levels.InteractionManager>().IsBlocked(Tervin.Trellan.Levels.InteractionGroup.Game);
    }

    [Fact]
    public void A_gift_that_lands_after_its_menu_has_gone_arrives_without_complaints()
    {
        using var menu = new PlayedLevel(level: 40, Tervin.Trellan.General.Scene.Menu);
        var (host, coins) = (menu.Program.Host, Coins(menu));
        // Set before the menu is entered, so that the view opens by itself; no open command is
        // sent here.
        menu.Get<ButterflyEventDataManager>().SetReadyReward(ButterflyColor.Golden);
        menu.Enter();
        host.Run(1);
        Scenes.Find<ButterflyCollectionView>()!.ActionButton.OnSubmit();
        // Three seconds after the press the menu is left, while the gift may still be under way.
        // The coins must arrive once all the same, and nothing may log an error.
        host.Run(3);
        host.Press(Key.Escape);
        menu.Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Game, skipTransition: true);
        host.Run(6);

        Assert.Equal(50, Coins(menu) - coins);
        Assert.DoesNotContain(menu.Program.Lines, static line => line.Kind is LogKind.Error or LogKind.Exception);
    }

    [Fact]
    public void A_misspelt_gift_is_the_usual_one()
    {
        using var level = new PlayedLevel(level: 15, Tervin.Trellan.General.Scene.Menu);
        // The file is read at a start, hence the restart after writing it.
        File.WriteAllText(
            Path.Combine(level.Program.Folder, "remote-config.json"), """{"butterfly_event_config":{"gr":"cion:70","br":"coin:70"},"word_bank_config":{"reward":"rokcet:9"}}""");
        level.Restart();
        var garden = level.Get<ButterflyEventConfig>();
        // Each entry falls back by itself: "cion" and "rokcet" leave the defaults coin:50 and
        // rocket:3, while the well-formed "br" beside them is taken over.
        Assert.Equal(("coin:50", "coin:70", "rocket:3"), (garden.GoldenReward, garden.BlueReward, level.Get<WordBankConfig>().Reward));
        Assert.Contains("butterfly_event_config: \"gr\" makes no sense", level.Program.Log);
    }

    [Fact]
    public void Five_other_words_drive_it_away_and_the_level_has_no_second_one()
    {
        using var level = new PlayedLevel(level: 450);
        level.Program.Host.Run(5);
        level.Get<ButterflyForceRollAdmin>().ForceRoll(ButterflyColor.Blue);

        for (var i = 0; i < 5; i++)
        {
            // Read before the word is found, so it goes 5, 4, 3, 2, 1. The fifth other word ends
            // the visit.
            Assert.Equal(5 - i, Butterfly(level).CatchingMovesLeft);
            Find(level, static (word, butterfly) => word != butterfly);
        }

        Assert.Equal(ButterflyState.Idle, Butterfly(level).State);
        // The level just played is stored as the last one rolled, and that alone has to rule out
        // another roll in it.
        Assert.False(ButterflyLevelDirector.ShouldRoll(ButterflyState.Idle, 450, 9, level.Get<ButterflyEventDataManager>().Data.LastRolledLevel, 1));
    }

    [Theory]
    [InlineData(ButterflyColor.Orange, true, 60, 60)]
    [InlineData(ButterflyColor.Orange, false, 180, 300)]
    [InlineData(ButterflyColor.Blue, false, 28 * 60, 45 * 60)]
    public void Rare_ones_rest_longer_and_the_first_a_minute(ButterflyColor color, bool isFirst, float shortest, float longest)
    {
        // A butterfly is the first one when the data count none of any colour; a single golden one
        // is enough to make it a later one.
        var data = new ButterflyEventData { GoldenCount = isFirst ? 0 : 1 };
        // A hundred seeds have to stay within the range. For the first one both ends are 60, so
        // chance has no part in it.
        for (var seed = 0; seed < 100; seed++)
            Assert.InRange(ButterflyEventController.DecideWaitSeconds(new(), data, color, new PCGRandom(seed)), shortest, longest);
    }

    static ButterflyEventController Butterfly(PlayedLevel level) => level.Get<ButterflyEventController>();

    /// <summary>
    /// A reward may lie in either inventory, depending on how far its way has come, so only the sum
    /// is steady.
    /// </summary>
    static int Coins(PlayedLevel level) =>
        level.Get<FinalInventory>().Get<CoinInventoryItem>() + level.Get<ImmediateInventory>().Get<CoinInventoryItem>();

    /// <summary>
    /// Finds the first open word that the condition accepts. It is given the word and the
    /// butterfly's word, which is null when none sits there. First throws when no word fits. The
    /// second afterwards lets the game react before the caller looks.
    /// </summary>
    static void Find(PlayedLevel level, Func<string, string?, bool> wanted)
    {
        level.Find(level.Session.Level.Words.First(word => !level.Session.IsPlacementFound(word) && wanted(word.Word, Butterfly(level).CatchingWord)));
        level.Program.Host.Run(1);
    }
}
