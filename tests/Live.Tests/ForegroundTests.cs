/*
 * Plays with popups, events and won levels in a headless game, and checks that the light does not
 * flicker, that buttons answer again and that notices stay clear of them. Most of it rests on two
 * measures: Light multiplies what the shades of the active and the kept scene let through, and
 * Awake presses the buttons one by one to see which react. Both read the state of the moment, so
 * the host has to run between an action and its measure. Where a fade matters, the light is read
 * after each frame, as a flash would be missed between two longer runs.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Quassel.Core;
using Tervin.Trellan.General;
using Tervin.Trellan.Items;
using Tervin.Trellan.Look;
using Tervin.Trellan.Play;
using Tervin.Trellan.Tutorials;
using Velk.Board.Session;
using Velk.Butterfly;
using Velk.Economy.CoinButton;
using Velk.LevelEnd;
using Velk.Profile;
using Velk.Race;
using Velk.Race.Screens;
using Velk.Tests.Game.Board;
using Velk.WeeklyEvent;
using Xunit;
using Scene = Tervin.Trellan.General.Scene;

namespace Velk.Tests.Live;

public sealed class ForegroundTests
{
    /// <summary>In June 2026. Together they have every event.</summary>
    const int Wednesday = 17, Saturday = 20;

    [Theory]
    [InlineData(Scene.Menu, Saturday)]
    [InlineData(Scene.Menu, Wednesday)]
    [InlineData(Scene.Game, Saturday)]
    [InlineData(Scene.Game, Saturday, true)]
    public void It_is_dark_from_the_first_popup_to_the_last_and_afterwards_all_is_awake(Scene scene, int day, bool isWon = false)
    {
        // The outer loop opens a popup with each awake button, and the inner one then tries what
        // can be pressed inside it. The list and its count are read again on each round, because
        // awake is replaced when the scene is entered anew or a button acts without a popup.
        using var level = new PlayedLevel(level: 57, scene: scene, now: new DateTime(2026, 6, day, 12, 0, 0, DateTimeKind.Utc));
        var host = level.Program.Host;
        Settle();
        var (awake, light) = (Awake(host), Light());
        var ways = 0;
        for (var first = 0; first < awake.Count; first++)
        {
            if (!Open(first))
            {
                // Those of a level act at once, and may sleep afterwards. While one works, the others wait.
                host.Run(2);
                awake = Awake(host);
                continue;
            }
            var all = Buttons();
            // The popup's own buttons are those awake now but not before. They are kept as
            // positions in Buttons(), not as objects, because the popup is closed and opened again
            // for each of them; this needs the same order of buttons at each opening.
            var within = Awake(host).Except(awake).Select(button => all.IndexOf(button)).ToList();
            CloseAll(first, NameOf(awake[first]));
            foreach (var second in within)
            {
                Open(first);
                var (button, dark) = (Buttons()[second], Light());
                var way = $"{NameOf(awake[first])}, {NameOf(button)}";
                host.Tap(button);
                // Read once before the first frame too, so that a flash caused by the tap itself
                // counts.
                var lightest = Light();
                for (var frame = 0; frame < 60; frame++)
                {
                    host.Frames();
                    lightest = MathF.Max(lightest, Light());
                }
                ways++;
                if (awake[first].Exists())
                {
                    // Between two popups the light may not exceed the brighter end by 0.01 or
                    // more: from 0.4 to 0.3, a frame of 0.41 fails. If the foreground is free the
                    // popup has simply closed, and getting lighter is right.
                    Assert.True(Foreground.IsFree || lightest < MathF.Max(dark, Light()) + 0.01f, $"{way}: light flashes up.");
                    CloseAll(first, way);
                }
                // It has led out of the scene.
                if (awake[first].Exists())
                    continue;
                // The old buttons went with their scene, so the scene is entered and settled again
                // and the list made anew. The light measured at the beginning stays the standard.
                level.Enter();
                Settle();
                awake = Awake(host);
            }
            var asleep = awake.Except(Awake(host)).Select(NameOf).ToList();
            Assert.True(asleep.Count == 0, $"After {NameOf(awake[first])}, {string.Join(", ", asleep)} sleep.");
        }
        // Without this the test would also pass if no popup had opened and nothing had been tried.
        Assert.True(ways > 4, $"Only {ways} ways were found.");

        void Settle()
        {
            host.Run(6);
            if (isWon)
            {
                // The session is asked for at each call, so a level entered again is won again
                // before its popups are closed.
                foreach (var word in level.Session.Level.Words)
                    level.Find(word);
                host.Run(8);
            }
            Leave();
        }

        bool Open(int button)
        {
            host.Tap(awake[button]);
            host.Run(1);
            return !Foreground.IsFree;
        }

        void CloseAll(int first, string way)
        {
            Leave();
            // When the first button is gone, another scene is there and the comparison would mean
            // nothing.
            if (awake[first].Exists())
                Assert.True(Foreground.IsFree && MathF.Abs(light - Light()) < 0.01f, $"{way}: something is left.");
        }

        void Leave()
        {
            // Popups may lie above each other, so Escape is pressed until the foreground is free.
            // Six tries are the limit: one that does not yield ends the loop, and CloseAll then
            // reports it.
            for (var i = 0; i < 6 && !Foreground.IsFree; i++)
            {
                var before = Light();
                host.Press(Key.Escape);
                var darkest = Light();
                for (var frame = 0; frame < 60; frame++)
                {
                    host.Frames();
                    darkest = MathF.Min(darkest, Light());
                }
                // Closing may not pass through a darker moment than either end: from 0.4 to 1, the
                // darkest frame must stay above 0.39.
                Assert.True(darkest > MathF.Min(before, Light()) - 0.01f, "It gets darker for a moment.");
            }
        }
    }

    [Fact]
    public void A_popup_read_while_the_board_is_made_ready_leaves_it_in_the_light()
    {
        // The first butterfly comes, and its button answers already.
        using var level = new PlayedLevel(level: 9);
        var host = level.Program.Host;
        host.Tap(Scenes.Find<ButterflyGameButtonView>()!.Object.GetInChildren<Button>()!);
        host.Run(0.5);
        Assert.True(Light() < 0.5f);
        host.Press(Key.Escape);
        host.Run(0.5);
        // Guards the premise: the popup must have come and gone while the transition is still
        // pending, or the light below would prove nothing.
        Assert.True(level.Get<SceneLoader>().TransitionPending, "The board is ready too soon for this test.");
        Assert.Equal(1, Light());
    }

    [Fact]
    public void A_level_celebrates_in_the_light_also_after_a_popup_and_its_last_lesson_goes_with_it()
    {
        using var level = new PlayedLevel(level: 9);
        var host = level.Program.Host;
        host.Run(4);
        PersistentData.Set("word-bank", false, "Tutorial");
        var words = level.Session.Level.Words;
        // The last word is held back, so that the lesson is still open when the level is finished
        // below.
        words.SkipLast(1).ToList().ForEach(level.Find);
        level.Get<Viewer>().SendEvent(new BonusWordFoundEvent("", []));
        host.Run(1.5);
        Assert.NotNull(Scenes.Find<TutorialOverlayView>());
        level.Find(words[^1]);
        host.Tap(Scenes.Find<ButterflyGameButtonView>()!.Button);
        host.Run(0.5);
        Assert.True(Light() < 0.5f);
        host.Press(Key.Escape);
        host.Run(0.5);
        Assert.Null(Scenes.Find<TutorialOverlayView>());
        Assert.Equal(1, Light());

        host.Run(3);
        Assert.NotNull(Scenes.Find<ProfileToastView>());
    }

    [Fact]
    public void From_the_card_of_a_bonus_round_the_evening_follows_without_a_flash()
    {
        using var round = new PlayedLevel(level: 13, scene: Scene.BonusGame);
        var host = round.Program.Host;
        round.Session.Level.Words.ToList().ForEach(round.Find);
        host.Run(5);
        Assert.True(Light() < 0.5f);
        host.Press(Key.Escape);
        for (var frame = 0; frame < 120; frame++)
        {
            host.Frames();
            // The card's shade and that of the next view must take over from each other without a
            // gap; the limit is the 0.5 from above with 0.01 to spare.
            Assert.True(Light() < 0.51f);
        }
        Assert.NotNull(Scenes.Find<NextVoyageView>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]   // the race fills the screen
    public void What_makes_way_for_a_gift_leaves_as_it_was_and_is_fully_seen_again_afterwards(bool isRace)
    {
        using var menu = new PlayedLevel(level: 40, scene: Scene.Menu, now: new DateTime(2026, 6, isRace ? 16 : Saturday, 12, 0, 0, DateTimeKind.Utc));
        var host = menu.Program.Host;
        if (isRace)
        {
            // The race must exist before it can be brought to its goal. Its view is not opened by
            // a command, as that of the weekly event is: it is there once the scene has been
            // entered again and has run.
            menu.Get<RaceController>().CreateRace();
            host.Skip(TimeSpan.FromSeconds(20));
            menu.Get<RaceAdmin>().AdvanceToGoal();
            menu.Enter();
            host.Run(8);
        }
        else
        {
            menu.Get<WeeklyEventDataManager>().AddCollectedItems(menu.Get<WeeklyEventController>().EventKey, 60);
            menu.Get<Viewer>().SendEvent(new WeeklyEventOpenCommand("test", ""));
            host.Run(1);
        }
        var (before, seen) = (Text(), 1f);
        host.Tap(Button());
        for (var frame = 0; frame < 120 && seen > 0; frame++)
        {
            // The caption may change only when nobody can see it, so it is compared before each
            // frame until the button has faded to 0, within 120 frames at most.
            Assert.Equal(before, Text());
            host.Frames();
            seen = Seen(Button().Object);
        }
        Assert.Equal(0, seen);

        host.Run(5);
        host.Press(Key.Escape);
        host.Run(5);
        Assert.Equal(1, Seen(Button().Object));
        Assert.NotEqual(before, Text());

        Button Button() => isRace ? Scenes.Find<RaceView>()!.PlayButton : Scenes.Find<WeeklyEventView>()!.ShownButton;
        string Text() => Button().Get<Caption>()!.Text;
    }

    [Theory]
    [InlineData(Scene.Menu)]
    [InlineData(Scene.Game)]   // when the level is won
    public void New_points_are_told_where_no_button_is(Scene scene)
    {
        using var level = new PlayedLevel(level: 3, scene: scene);
        if (scene == Scene.Game)
            level.Session.Level.Words.ToList().ForEach(level.Find);
        else
            level.Get<FinalInventory>().Add<VoyageInventoryItem>(10);
        // Waits up to ten seconds, in steps of a half, for the notice; if it does not come, the
        // lookup below fails the test.
        for (var i = 0; i < 20 && Scenes.Find<ProfileToastView>() == null; i++)
            level.Program.Host.Run(0.5);
        level.Program.Host.Run(1);

        var strip = PlaceOf(Scenes.Find<ProfileToastView>()!.Object.GetInChildren<Block>()!);
        var covered = Scenes.Active.Roots.SelectMany(static root => root.AllInChildren<Button>()).Where(button => PlaceOf(button).Overlaps(strip)).ToList();
        Assert.DoesNotContain(covered, static button => !button.IsPastime);

        static Rect PlaceOf(Component piece)
        {
            var rect = piece.Transform.Rect;
            // Both corners are taken to world space and the size is their difference, so that
            // scaled parents count: corners at (10, 20) and (110, 60) give 100 by 40.
            var low = piece.Transform.ToWorld(new Vector2(rect.Left, rect.Bottom));
            return new(low, piece.Transform.ToWorld(new Vector2(rect.Right, rect.Top)) - low);
        }
    }

    [Fact]
    public void Coins_that_shine_above_a_popup_lead_to_the_shop_also_when_the_level_is_over()
    {
        using var level = new PlayedLevel(level: 57, now: new DateTime(2026, 6, Saturday, 12, 0, 0, DateTimeKind.Utc));
        var host = level.Program.Host;
        host.Run(6);
        level.Win();
        level.Get<Viewer>().SendEvent(new WeeklyEventOpenCommand("test", ""));
        host.Run(1);
        host.Tap(Scenes.Find<ShopButtonView>()!.Button);
        host.Run(1);
        Assert.Equal("shop", level.Get<ScreenTracker>().ActiveScreen);
    }

    /// <summary>Those that don't lead out of the scene at once.</summary>
    static List<Button> Buttons() => [.. Scenes.Active.Roots.Concat(Scenes.Kept.Roots).SelectMany(static root => root.AllInChildren<Button>())
        .Where(static button => button.Object.GetInParents<PlayButtonView>() == null && button.Object.GetInParents<HomeButtonView>() == null)];

    /// <summary>The buttons that answer a finger.</summary>
    static List<Button> Awake(HeadlessHost host) => Buttons().FindAll(button =>
    {
        host.Press(button.Transform.ToWorld(button.Transform.Rect.Center));
        host.Frames();
        // Must be read before the finger is lifted, as the state lasts only while it is down. A
        // button that is covered or blocked does not get there.
        var isPressed = button.CurrentState == ControlState.Pressed;
        // Let go elsewhere: nothing opens.
        host.Move(new Vector2(0, 5000));
        host.Release(new Vector2(0, 5000));
        host.Frames();
        return isPressed;
    });

    static string NameOf(Button button) => $"{button.Object.Parent?.Parent?.Name}/{button.Object.Parent?.Name}/{button.Object.Name}";

    /// <summary>How much of the scene's light comes through.</summary>
    static float Light() => Scenes.Active.Roots.Concat(Scenes.Kept.Roots).SelectMany(static root => root.AllInChildren<Shade>())
        .Aggregate(1f, static (light, shade) => light * (1 - Seen(shade)));

    /// <summary>
    /// A shade takes away its first shape's alpha, as far as its groups let it be seen. Two shades
    /// of 0.5 and 0.4 leave 0.5 * 0.6 = 0.3 of the light.
    /// </summary>
    static float Seen(Shade shade) => shade.Object.AllInChildren<Shape>()[0].Color.A * Seen(shade.Object);

    /// <summary>
    /// Multiplies the alpha of the groups from the piece up to its root; a holder without a group
    /// counts as 1. Groups of 0.5 and 0.8 give 0.4, and one at 0 hides whatever is below it.
    /// </summary>
    static float Seen(SceneObject piece)
    {
        var seen = 1f;
        for (var holder = piece; holder != null; holder = holder.Parent)
            seen *= holder.Get<Group>()?.Alpha ?? 1;
        return seen;
    }
}
