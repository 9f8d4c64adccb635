/*
 * Plays the daily puzzle and its menu window in the whole program: suns, quotes, monthly gifts,
 * the menu button, and days opened by a video or past midnight. The tests start a PlayedLevel in
 * the puzzle or in the menu, act through the host and read the outcome from services and views.
 * The pending date, the ad switches and the remote parameters are static, so a test sets them
 * before the step that reads them.
 */
using System;
using System.IO;
using System.Linq;
using Tervin.Platform;
using Tervin.Quassel.Tools;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Layouts;
using Tervin.Trellan.Popups;
using Tervin.Trellan.Statistics;
using Velk.Modes.Daily;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game.Modes.Daily;

public sealed class DailyPuzzleTests
{
    static readonly DateTime LeapDay = new(2028, 2, 29);

    [Fact]
    public void Only_the_word_with_the_sun_collects_it_and_a_break_costs_none()
    {
        // Has to be set before the scene starts, as the session takes its date from here.
        DailyPuzzleSession.PendingDate = LeapDay;
        using var puzzle = new PlayedLevel(13, Scene.DailyGame);
        Assert.Equal(LeapDay, puzzle.Get<DailySession>().SelectedDate);

        FindOther();
        Assert.Equal(0, Suns());
        // The sun goes to another word after a find, so the second call finds a different word and
        // brings a second sun.
        FindSun();
        FindSun();
        Assert.Equal(2, Suns());
        // Handed over again, as before the first start, so that the restart comes back to the same
        // puzzle with its suns.
        DailyPuzzleSession.PendingDate = LeapDay;
        puzzle.Restart();
        Assert.InRange(Suns(), 2, 3);

        // Ends when the last find completes the puzzle and empties the session, which takes the
        // count back to 0.
        while (puzzle.Session.FoundWordsCount > 0)
            FindSun();
        var data = puzzle.Get<DailyPuzzleDataManager>();
        Assert.InRange(data.GetDayData(LeapDay).SunsEarned, 3, 8);
        // The lifetime counter must equal the day's own record, so suns from before the break may
        // not be counted again.
        Assert.Equal(data.GetDayData(LeapDay).SunsEarned, puzzle.Get<StatsService>().GetLifetime("daily_sun"));
        Assert.True(data.TryGetLastQuote(out var quote));
        Assert.Equal((LeapDay, true), (quote.PuzzleDate, data.IsRealDateToday));
        // An emptied file goes with the next start, once nothing of it is on its way any more.
        puzzle.Settle();
        puzzle.Program.Host.Frames();
        puzzle.Settle();
        puzzle.Program.Restart();
        Assert.Empty(Directory.GetFiles(puzzle.Program.Folder, "DailyLevelSession_*", SearchOption.AllDirectories));

        // The controller is fetched on each call because a restart comes between the calls.
        int Suns() => puzzle.Get<DailySunController>().CollectedCount;
        void FindSun() => Find(word => word == puzzle.Get<DailySunController>().CurrentSunWord);
        void FindOther() => Find(word => word != puzzle.Get<DailySunController>().CurrentSunWord);
        // Words already found are passed over; without that, First could return one that brings
        // nothing.
        void Find(Func<string, bool> isMeant) =>
            puzzle.Find(puzzle.Session.Level.Words.First(word => isMeant(word.Word) && !puzzle.Session.FoundWords.Contains(word.Word)));
    }

    [Fact]
    public void A_gift_is_the_player_s_once_even_when_the_power_fails_while_it_opens()
    {
        using var game = new PlayedLevel(13, Scene.Menu);
        // Twelve suns are enough for one gift, which pays the 50 coins added below.
        game.Get<DailyPuzzleDataManager>().AddSun(DateExtension.Today, 12);
        var before = Coins();

        Claim();
        // Half a second after the tap the gift is still opening. The second Claim must then find
        // nothing left to take.
        game.CutPower();
        Claim();
        Assert.Equal(before + 50, Coins());

        game.Get<DailyPuzzleViewController>().Close();
        game.Program.Host.Run(1);
        // With the record wiped, the same number of suns earns the gift anew. The window is closed
        // first, so that Claim opens it on the new state.
        game.Get<DailyPuzzleAdmin>().WipeAll();
        game.Get<DailyPuzzleDataManager>().AddSun(DateExtension.Today, 12);
        Claim();
        Assert.Equal(before + 100, Coins());

        // Each month has gifts of its own.
        game.Program.Host.Skip(TimeSpan.FromDays(31));
        // No month is longer than 31 days, so the skip has reached a later month whatever today
        // is.
        game.CutPower();
        game.Get<DailyPuzzleDataManager>().AddSun(DateExtension.Today, 12);
        Claim();
        Assert.Equal(before + 150, Coins());

        // A gift's coins may be in either inventory while it opens, so the sum is what shows that
        // it was paid once.
        int Coins() => game.Get<ImmediateInventory>().Get<CoinInventoryItem>() + game.Get<FinalInventory>().Get<CoinInventoryItem>();
        void Claim()
        {
            game.Get<DailyPuzzleViewController>().Open(forceOpen: true, queuePriority: 0);
            game.Program.Host.Run(1);
            var button = Tervin.Engine.Scenes.Find<DailyPuzzleView>()!.ClaimButton;
            // An inactive button means that no gift is waiting, which leaves a repeated Claim
            // without effect.
            if (button.IsActive)
                game.Program.Host.Tap(button);
            game.Program.Host.Run(0.5);
        }
    }

    [Fact]
    public void A_button_that_becomes_large_stands_where_a_large_one_has_room()
    {
        using var game = new PlayedLevel(13, Scene.Menu);
        Assert.Equal((false, true), Look());

        RemoteConfigPanel.ModifiedParametersDict["daily_puzzle_config"] = """{"button": true}""";
        // The menu is entered again so that the button is laid out with the changed parameter.
        game.Enter();
        Assert.Equal((true, false), Look());

        (bool IsLarge, bool IsAtFoot) Look()
        {
            var view = Tervin.Engine.Scenes.Find<DailyPuzzleButtonView>()!;
            var layout = Tervin.Engine.Scenes.Find<FullscreenButtonLayout>()!;
            // A width above 200 counts as large. The small button belongs in the bottom left
            // holder, and the large one must be elsewhere.
            return (view.Button.Transform.Size.X > 200, view.Object.Parent == layout.BottomLeftButtonHolder.Object);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_video_opens_a_missed_day_and_who_gets_none_is_told(bool hasVideo)
    {
        using var game = new PlayedLevel(13, Scene.Menu);
        game.Program.Host.Run(3);
        var missed = DateExtension.Today.PreviousDay();
        AdNetwork.Screen = new WatchedAds();
        // One flag drives both cases: without a video the player stays in the menu, the day stays
        // locked and a popup tells of it.
        AdNetwork.FailsToPlay = !hasVideo;

        game.Get<DailyPuzzleViewController>().Open(forceOpen: true, queuePriority: 0);
        game.Program.Host.Run(1);
        var view = Tervin.Engine.Scenes.Find<DailyPuzzleView>()!;
        // Single also fails if two cards show the same day number.
        game.Program.Host.Tap(view.CalendarView.DayCards.Single(card => card.DayText.Text == $"{missed.Day}"));
        // On the mark of a video, which is a part of the button.
        game.Program.Host.Tap(view.AdsBadge.Transform.ToWorld(view.AdsBadge.Transform.Rect.Center));
        game.Program.Host.Run(4);

        Assert.Equal(hasVideo ? "DailyGame" : "Menu", Tervin.Engine.Scenes.Active.Name);
        Assert.Equal(!hasVideo, game.Get<SimplePopupController>().isOpen);
        Assert.Equal(hasVideo, game.Get<DailyPuzzleDataManager>().IsDayUnlocked(missed));
        if (hasVideo)
            Assert.Equal(missed, game.Get<DailySession>().SelectedDate);
    }

    [Fact]
    public void The_day_that_an_open_calendar_offers_is_played_past_midnight_too()
    {
        using var game = new PlayedLevel(13, Scene.Menu);
        // Kept before the clock is moved, because Today will be the next day by the time of the
        // check.
        var today = DateExtension.Today;
        // No video can be had, so the puzzle opens only if the offered day still counts as free
        // after midnight.
        AdNetwork.FailsToPlay = true;

        game.Get<DailyPuzzleViewController>().Open(forceOpen: true, queuePriority: 0);
        game.Program.Host.Run(1);
        game.Program.Host.Skip(TimeSpan.FromDays(1));
        game.Program.Host.Run(1);
        game.Program.Host.Tap(Tervin.Engine.Scenes.Find<DailyPuzzleView>()!.PlayButton);
        game.Program.Host.Run(4);

        Assert.Equal(today, game.Get<DailySession>().SelectedDate);
    }
}
