/*
 * Plays bonus rounds in the whole program to check what the player keeps when the power fails,
 * when the time is up and when a video is watched. Begin opens the bonus scene and FindCopies
 * finds words from the start of the level's list; the tests then run the simulated clock or tick
 * the round's timer directly. After a power cut they fetch services through the round again, so
 * the values they read are those that came back.
 */
using System.Linq;
using System.Threading;
using Tervin.Engine;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Progress;
using Tervin.Trellan.Settings;
using Tervin.Trellan.Tutorials;
using Velk.Boosters.WordBank;
using Velk.LevelEnd;
using Velk.Modes.Bonus;
using Velk.Tests.Game.Board;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Game.Modes;

public sealed class BonusRoundTests
{
    const int BonusLevel = 13;
    /// <summary>
    /// The balance expected before a round pays out; the tests add the coins of the round to it.
    /// </summary>
    const int StarterCoins = 250;

    [Fact]
    public void A_round_that_was_cut_off_goes_on_with_its_copies_its_coins_and_its_time()
    {
        using var round = Begin();
        FindCopies(round, 3);
        round.Program.Host.Run(5);
        var remaining = round.Get<BonusTimerService>().Remaining;
        // These seconds took no real time, in which the notes would have reached the disk.
        Assert.True(SpinWait.SpinUntil(() => !PersistentData.IsSaving, 10_000));

        round.CutPower();

        Assert.Equal(3, round.Session.FoundWordsCount);
        // A copy is worth two coins, so three copies show 6.
        Assert.Equal("6", Scenes.Find<BonusWordListView>()!.CoinText.Text);
        // The margin is wider upwards, because a time noted shortly before the cut gives a few
        // seconds back.
        Assert.InRange(round.Get<BonusTimerService>().Remaining, remaining - 1, remaining + 3);
    }

    /// <summary>
    /// The cut comes right at the last find, two seconds later or six, so the payment must not
    /// depend on how far the ending has got.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(6)]
    public void The_coins_of_a_round_are_the_players_whenever_the_game_is_cut_off_after_it(double secondsLater)
    {
        using var round = Begin();
        FindCopies(round, 8);
        round.Program.Host.Run(secondsLater);

        round.CutPower();

        // Eight copies at two coins make 16, so 266 coins have to be in the final inventory. The
        // player's level has gone from 13 to 14 and the bonus series from 1 to 2.
        Assert.Equal(StarterCoins + 16, round.Get<FinalInventory>().Get<CoinInventoryItem>());
        Assert.Equal(BonusLevel + 1, round.Get<ProgressTracker>().CurrentLevel);
        Assert.Equal(2, round.Get<BonusLevelProgress>().Current);
        Assert.False(round.Get<BonusScheduleService>().ShouldOfferBonus);

        // The next round pays, too.
        FindCopies(round, round.Session.Level.Words.Count);
        round.CutPower();
        // 266 coins were there before, so 17 asks for at least one coin from the second round,
        // whose number of copies this test leaves open.
        Assert.InRange(round.Get<FinalInventory>().Get<CoinInventoryItem>(), StarterCoins + 17, StarterCoins + 100);
    }

    [Fact]
    public void Nothing_counts_once_the_time_is_up_and_without_more_of_it_the_round_ends()
    {
        using var round = Begin();
        FindCopies(round, 1);
        var (run, host) = (round.Get<Velk.Board.Grid.PlacementCellMapper>().RunOf(round.Session.Level.Words[1]), round.Program.Host);
        // The drag begins while there is time and is let go on the last cell when there is none.
        // The copy must not count, although its first half was in time.
        host.Press(round.PlaceOf(run.StartCell));
        host.Frames();
        host.Move(round.PlaceOf(run.EndCell));
        // Far more than the round lasts, so the timer expires in one step while the button is
        // still down.
        round.Get<BonusTimerService>().Tick(1000);
        host.Release(round.PlaceOf(run.EndCell));
        host.Frames(2);
        Assert.Equal(1, round.Session.FoundWordsCount);
        // Expiry alone leaves the phase at Playing, because the offer may still buy time. Closing
        // the offer is what ends the round.
        Assert.Equal(LevelPhase.Playing, round.Get<BonusLevelController>().Phase);

        round.Get<BonusEndGameOfferViewController>().CloseImmediately();
        Assert.Equal(LevelPhase.Ended, round.Get<BonusLevelController>().Phase);
    }

    [Fact]
    public void A_video_buys_more_time_once_and_another_one_doubles_the_coins()
    {
        using var round = Begin();
        AdNetwork.Screen = new WatchedAds();
        FindCopies(round, 1);
        var (timer, host) = (round.Get<BonusTimerService>(), round.Program.Host);
        timer.Tick(1000);
        host.Run(1);
        host.Tap(Scenes.Find<BonusEndGameOfferView>()!.RewardedButton);
        host.Run(1);

        // The video gives 30 seconds, of which up to one may have run off since.
        Assert.InRange(timer.Remaining, 29, 30);
        // FindCopies has taken Words[0], so the next copy is needed to show that finds count
        // again.
        round.Find(round.Session.Level.Words[1]);
        Assert.Equal(2, round.Session.FoundWordsCount);

        // Time is sold once: the second expiry ends the round at once, with no offer before it.
        timer.Tick(1000);
        Assert.Equal(LevelPhase.Ended, round.Get<BonusLevelController>().Phase);
        host.Run(4);
        // Below the card no lantern peeps out.
        Assert.Equal(0, Scenes.Find<EndGameParticleView>()!.GlowsHolder.Object.Get<Group>()!.Alpha);
        host.Tap(Scenes.Find<BonusEndGameOfferView>()!.RewardedButton);
        host.Run(1);
        host.Tap(Scenes.Find<BonusEndGameOfferView>()!.ContinueButton);
        host.Run(4);
        // Two copies make 4 coins, which the second video doubles to 8.
        Assert.Equal(StarterCoins + 8, round.Get<FinalInventory>().Get<CoinInventoryItem>());
        Assert.Equal(0, round.Get<ImmediateInventory>().Get<CoinInventoryItem>());
        Assert.NotNull(Scenes.Find<NextVoyageView>());
    }

    [Fact]
    public void The_time_cannot_run_out_under_a_popup_or_while_the_player_is_in_another_window()
    {
        using var round = Begin();
        var (timer, host) = (round.Get<BonusTimerService>(), round.Program.Host);
        // A tenth of a second is left, so one second of running time would be enough to expire it.
        timer.Tick(timer.Remaining - 0.1f);

        host.Tap(Scenes.Find<SettingsMenuButtonView>()!);
        host.Run(1);
        Assert.False(timer.Expired);

        host.Focus(false);
        // Escape closes the popup while the window is out of focus, so from here the lost focus
        // alone holds the timer.
        host.Press(Key.Escape);
        host.Run(1);
        Assert.False(timer.Expired);

        host.Focus(true);
        host.Run(1);
        Assert.True(timer.Expired);
    }

    [Fact]
    public void The_first_rounds_lesson_leaves_the_word_bank_free_that_comes_with_it_whatever_the_window_does()
    {
        using var game = new PlayedLevel(15, Scene.Menu);
        // Marks the lesson as not yet seen, so that it appears when the bonus scene loads.
        PersistentData.Set("bonus_level", false, "Tutorial");
        game.Get<SceneLoader>().Load(Scene.BonusGame, skipTransition: true);
        // The window grows and shrinks back, so the layout is checked after a change in either
        // direction.
        foreach (var height in new[] { 667, 760, 667 })
        {
            game.Program.Host.Resize(375, height);
            game.Program.Host.Run(2);
            var (card, bank) = (Scenes.Find<TutorialOverlayView>()!.TextHolder, Scenes.Find<WordBankButtonView>()!.Button.Transform);
            // Both edges are turned into world coordinates, since each rectangle is given in its
            // own transform's space.
            Assert.True(card.ToWorld(new(card.Rect.Right, 0)).X < bank.ToWorld(new(bank.Rect.Left, 0)).X);
        }
    }

    static PlayedLevel Begin() => new(BonusLevel, Scene.BonusGame);

    /// <summary>
    /// Counts from the start of the list on each call, so a second call within one round would meet
    /// copies already found. ToList fixes the selection before the first find.
    /// </summary>
    static void FindCopies(PlayedLevel round, int count)
    {
        foreach (var copy in round.Session.Level.Words.Take(count).ToList())
            round.Find(copy);
    }
}
