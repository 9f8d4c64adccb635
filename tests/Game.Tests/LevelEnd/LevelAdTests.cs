using System;
using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Platform;
using Tervin.Quassel.Core;
using Tervin.Trellan.Items;
using Tervin.Trellan.Play;
using Tervin.Trellan.Popups;
using Tervin.Trellan.StandIns;
using Velk.Boosters.Offer;
using Velk.LevelEnd;
using Velk.Tests.Game.Board;
using Xunit;

namespace Velk.Tests.Game.LevelEnd;

public sealed class LevelAdTests
{
    const int Level = 25;

    [Fact]
    public void Between_two_levels_an_ad_may_come_and_the_end_goes_on_behind_it_only_when_it_is_over()
    {
        using var level = InSecondSession();
        var host = level.Program.Host;
        FinishLevel();
        host.Run(9);
        Assert.NotNull(Scenes.Find<Cover>());
        Assert.Null(Scenes.Find<NextVoyageView>());

        host.Tap(Scenes.Find<Cover>()!.Object.GetInChildren<Button>()!);
        host.Run(3);
        Assert.NotNull(Scenes.Find<NextVoyageView>());

        // The next one is three levels and four minutes away.
        host.Tap(Scenes.Find<PlayButtonView>()!.Button);
        host.Run(4);
        FinishLevel();
        host.Run(6);
        Assert.Null(Scenes.Find<Cover>());
        Assert.NotNull(Scenes.Find<NextVoyageView>());

        void FinishLevel()
        {
            foreach (var word in level.Session.Level.Words.ToList())
                level.Find(word);
        }
    }

    [Fact]
    public void An_ad_that_never_answers_does_not_hold_up_the_end_of_a_level()
    {
        using var level = InSecondSession();
        AdNetwork.Screen = new Silence();
        foreach (var word in level.Session.Level.Words.ToList())
            level.Find(word);
        level.Program.Host.Run(13);
        Assert.NotNull(Scenes.Find<NextVoyageView>());
    }

    /// <summary>Whatever becomes of the video, the level is where it was, and a player who got none knows why.</summary>
    [Theory]
    [InlineData("watched", 50, null)]
    [InlineData("stopped", 0, null)]
    [InlineData("fails", 0, typeof(SimplePopup))]
    [InlineData("offline", 0, typeof(NoConnectionPopup))]
    public void A_video_in_a_level_pays_out_or_leaves_the_offer_standing(string course, int coins, Type? notice)
    {
        using var level = InSecondSession();
        var host = level.Program.Host;
        level.Find(level.Session.Level.Words[0]);
        AdNetwork.FailsToPlay = course == "fails";
        Network.IsReachable = course != "offline";
        host.Run(17);
        var (time, before) = (Clock.Time, level.Get<FinalInventory>().Get<CoinInventoryItem>());

        level.Tap<InGameRewardedView>();
        if (notice == null)
        {
            host.Run(course == "watched" ? 6.1 : 3);
            Assert.Equal(time, Clock.Time, 0.1);
            host.Tap(Scenes.Find<Cover>()!.Object.GetInChildren<Button>()!);
        }
        host.Run(1.2);

        Assert.Equal(coins, level.Get<ImmediateInventory>().Get<CoinInventoryItem>());
        Assert.Equal(before, level.Get<FinalInventory>().Get<CoinInventoryItem>());
        Assert.Equal(coins == 0, level.Get<InGameRewardedController>().CurrentState == InGameRewardedController.State.Visible);
        Assert.Equal(notice, (Scenes.Find<SimplePopup>() as object ?? Scenes.Find<NoConnectionPopup>())?.GetType());
        Assert.Single(level.Session.FoundWords);
    }

    [Fact]
    public void Who_stops_a_video_and_leaves_the_level_at_once_is_left_in_peace()
    {
        using var level = InSecondSession();
        var host = level.Program.Host;
        level.Find(level.Session.Level.Words[0]);
        host.Run(17);
        level.Tap<InGameRewardedView>();
        host.Run(3);

        host.Tap(Scenes.Find<Cover>()!.Object.GetInChildren<Button>()!);
        host.Press(Key.Escape);
        host.Run(3);

        Assert.Equal("Menu", Scenes.Active.Name);
        Assert.DoesNotContain(level.Program.Lines, line => line.Kind is LogKind.Error or LogKind.Exception);
    }

    sealed class Silence : IAdScreen
    {
        public void Show(bool hasReward, Action<bool> closed)
        {
        }

        public void ShowBanner(Action touched)
        {
        }

        public void HideBanner()
        {
        }
    }

    /// <summary>The first session is free of ads.</summary>
    static PlayedLevel InSecondSession()
    {
        var level = new PlayedLevel(Level, phone: "US");
        level.Program.Host.Pause(true);
        level.Program.Host.Skip(TimeSpan.FromHours(1));
        level.Program.Host.Pause(false);
        // The player has said today how the journey is.
        PersistentData.Set("LastShownUtcTicks", Clock.UtcNow.Ticks, "RateUs");
        // The first butterfly has to land.
        level.Program.Host.Run(4);
        return level;
    }
}
