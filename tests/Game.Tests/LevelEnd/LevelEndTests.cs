using System.Linq;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Backgrounds;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Look;
using Tervin.Trellan.Play;
using Tervin.Trellan.Progress;
using Velk.Economy.Shop;
using Velk.LevelEnd;
using Velk.Tests.Game.Board;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Game.LevelEnd;

public sealed class LevelEndTests
{
    /// <summary>Flights, celebration and the poster's sheet.</summary>
    const double WholeEnd = 6;

    [Fact]
    public void A_level_ends_with_lanterns_and_a_little_more_of_the_next_place()
    {
        using var level = new PlayedLevel(level: 3);
        var words = Finish(level);
        Assert.Null(Scenes.Find<NextVoyageView>());

        level.Program.Host.Run(1.5);
        Assert.Equal(words, Scenes.Find<EndGameParticleView>()!.Object.AllInChildren<EndGameGlow>().Count);

        level.Program.Host.Run(WholeEnd - 1.5);
        var next = Scenes.Find<NextVoyageView>()!;
        Assert.Equal("3/6", next.Explore.Badge.Text);
        Assert.Equal(0.5f, next.Fill.Open, 3);
        Assert.Equal(words, level.Get<FinalInventory>().Get<VoyageInventoryItem>());

        level.Program.Host.Tap(Scenes.Find<PlayButtonView>()!.Button);
        level.Program.Host.Run(1);
        Assert.Equal(4, level.Session.Level.LevelId);
    }

    [Fact]
    public void Whoever_leaves_during_the_celebration_keeps_what_a_finished_place_brought()
    {
        using var level = new PlayedLevel(level: 6);
        var words = Finish(level);
        level.Program.Host.Run(1);
        // The loading screen begins in the new place.
        Assert.Equal(level.Get<BackgroundProvider>().GetCurrent(), level.Get<LastPlace>().Scenery);

        level.Restart();

        Assert.Equal(7, level.Get<ProgressTracker>().CurrentLevel);
        Assert.Equal(words + 50, level.Get<FinalInventory>().Get<VoyageInventoryItem>());
    }

    [Fact]
    public void Whoever_goes_home_during_the_celebration_finds_the_points_there()
    {
        using var level = new PlayedLevel(level: 3);
        var words = Finish(level);
        level.Program.Host.Run(1);
        level.Program.Host.Press(Key.Escape);
        level.Program.Host.Run(2);

        Assert.Equal(Scene.Menu, level.Get<ScreenTracker>().CurrentScene);
        Assert.Equal(words, level.Get<FinalInventory>().Get<VoyageInventoryItem>());
    }

    [Fact]
    public void A_new_place_grows_out_of_its_poster()
    {
        using var level = new PlayedLevel(level: 6);
        Finish(level);
        level.Program.Host.Run(WholeEnd);
        var next = Scenes.Find<NextVoyageView>()!;
        Assert.True(next.NewLocation.IsActive);
        Assert.Equal(("A new place!", "Piran", "50"), (next.Explore.Name.Text, next.NewLocation.Name.Text, next.NewLocation.Badge.Text));

        level.Program.Host.Tap(Scenes.Find<PlayButtonView>()!.Button);
        level.Program.Host.Run(0.45);
        Assert.True(next.LocationImage.Transform.Size.X > 0.7f * Screen.Reference.X);

        level.Program.Host.Run(1);
        Assert.Equal(7, level.Session.Level.LevelId);
    }

    [Fact]
    public void The_evening_after_a_level_stays_while_popups_come_and_go()
    {
        using var level = new PlayedLevel(level: 3);
        Finish(level);
        level.Program.Host.Run(WholeEnd);
        level.Get<Viewer>().SendEvent(new ShopOpenCommand("test"));
        for (var frame = 0; frame < 120; frame++)
        {
            if (frame == 60)
                Assert.True(level.Get<PopupStack>().CloseTopIfDismissible());
            level.Program.Host.Frames();
            // No darker than behind any popup.
            Assert.InRange(Darkness(), 0.499f, Palette.Dim.A + 0.01f);
        }

        static float Darkness() => 1 - Scenes.Active.Roots.SelectMany(static root => root.AllInChildren<Dim>()).Aggregate(1f, static (light, dim) => light * (1 - Seen(dim.Object)));

        static float Seen(SceneObject piece)
        {
            var seen = piece.Get<Shape>()!.Color.A;
            for (var holder = piece; holder != null; holder = holder.Parent)
                seen *= holder.Get<Group>()?.Alpha ?? 1;
            return seen;
        }
    }

    [Fact]
    public void The_last_place_promises_the_one_where_the_journey_goes_on()
    {
        using var level = new PlayedLevel();
        var progress = level.Get<ProgressTracker>();
        var scenery = level.Get<BackgroundProvider>();
        progress.SkipToLevel(level.Get<GamePropertiesService>().TotalLevelCount);
        var promised = scenery.GetNext();

        progress.SkipToLevel(progress.CurrentLevel + 1);
        Assert.Equal(scenery.GetCurrent(), promised);
    }

    static int Finish(PlayedLevel level)
    {
        foreach (var word in level.Session.Level.Words)
            level.Find(word);
        return level.Session.Level.Words.Count;
    }
}
