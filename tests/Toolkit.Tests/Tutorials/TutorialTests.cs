/*
 * Plays tutorials through simulated time, taps and keys, and checks when they may show, what they
 * report and what they leave behind. Each test starts a ToolkitRun, opens a scene with Open, takes
 * the tutorial service from it and hands it a Lesson. The service calls back into the Lesson,
 * whose IsOnScreen then tells the test what happened. Scenes are opened anew within one run to
 * show that what was started or completed outlives them.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Audio;
using Tervin.Trellan.General;
using Tervin.Trellan.Haptics;
using Tervin.Trellan.Tutorials;
using Xunit;

namespace Velk.Tests.Toolkit.Tutorials;

public sealed class TutorialTests
{
    [Fact]
    public void One_tutorial_runs_at_a_time_and_never_again_once_it_is_completed()
    {
        using var run = new ToolkitRun();
        var scene = Open();
        var (first, second) = (new Lesson("swipe"), new Lesson("hint"));
        var service = scene.Get<ITutorialService>();
        // Read only for its effect: the exact list compared below is to hold nothing from before
        // this point.
        _ = run.Reports;

        service.TryRun(first);
        service.TryRun(second);
        run.Host.Run(1);
        Assert.Equal((true, false), (first.IsOnScreen, second.IsOnScreen));

        // Its button lets it fade; until it is gone nothing else may come.
        run.Host.Tap(Scenes.Find<TutorialOverlayView>()!.CloseButton);
        run.Host.Run(0.1);
        // The fade has only run for 0.1 seconds, so the first lesson still holds the place and
        // this call is refused.
        service.TryRun(second);
        Assert.True(first.IsOnScreen);
        run.Host.Run(0.5);
        Assert.False(first.IsOnScreen);
        // No start of "hint" is in the list, so the refused calls were dropped and not queued. The
        // second lesson has to be asked for again below.
        Assert.Equal(["tutorial_started type=swipe", "tutorial_completed type=swipe"], run.Reports);

        service.TryRun(first);
        Assert.False(first.IsOnScreen);
        service.TryRun(second);
        Assert.True(second.IsOnScreen);
    }

    [Fact]
    public void A_hidden_tutorial_comes_again_and_one_that_was_never_shown_is_not_reported()
    {
        using var run = new ToolkitRun();
        var scene = Open();
        var (lesson, unseen) = (new Lesson("magnet"), new Lesson("flip"));
        var service = scene.Get<ITutorialService>();
        _ = run.Reports;

        service.TryRun(lesson);
        // Hiding takes the lesson away without completing it, which is why the same key may run
        // again below.
        service.Hide(lesson);
        Assert.False(lesson.IsOnScreen);
        // Escape leads home again.
        Assert.Null(scene.Get<PopupStack>().TryAcceptLesson);
        service.TryRun(lesson);
        Assert.True(lesson.IsOnScreen);
        scene.End();
        // The end of the scene is given frames to take effect before the lesson is checked.
        run.Host.Frames();
        Assert.False(lesson.IsOnScreen);

        // The player did it in the next scene, without being told again.
        service = Open().Get<ITutorialService>();
        // The lesson was started in the earlier scene, so completing it here is reported although
        // it is not on screen now. The unseen one is completed without a report, yet that still
        // keeps it from running.
        service.Complete(lesson);
        service.Complete(unseen);
        service.TryRun(unseen);
        Assert.False(unseen.IsOnScreen);
        Assert.Equal(["tutorial_started type=magnet", "tutorial_started type=magnet", "tutorial_completed type=magnet"], run.Reports);
    }

    [Fact]
    public void What_a_tutorial_lifts_lies_above_it_and_goes_back()
    {
        using var run = new ToolkitRun();
        var scene = Open();
        var service = scene.Get<ITutorialService>();
        // One target has no Canvas and must be lent one; the other has its own, with values that
        // must come back unchanged.
        var bare = new SceneObject("Target", scene.Get<Viewer>().Object);
        var canvas = new SceneObject("Own", scene.Get<Viewer>().Object).Add<Canvas>();
        (canvas.HasOwnOrder, canvas.Order) = (false, 5);

        foreach (var target in new[] { bare, canvas.Object })
        {
            var lesson = new Lesson(target.Name) { Target = target.Transform };
            service.TryRun(lesson);
            // Both cases look the same while lifted: an order of their own, at 1001.
            Assert.Equal((true, 1001), (target.Get<Canvas>()!.HasOwnOrder, target.Get<Canvas>()!.Order));
            service.Hide(lesson);
            // Frames pass before the checks below, so that the lent Canvas can be gone by then.
            run.Host.Frames();
        }
        Assert.Null(bare.Get<Canvas>());
        Assert.Equal((false, 5), (canvas.HasOwnOrder, canvas.Order));
    }

    [Fact]
    public void The_arrow_follows_its_target_and_everything_makes_way_for_a_popup()
    {
        using var run = new ToolkitRun();
        var scene = Open();
        // The centre is at 80 and the height is 40, so the upper edge is at 80 + 20 = 100. The
        // arrow's centre then belongs at 100 + 10 + 22 = 132.
        var target = new SceneObject("Target", scene.Get<Viewer>().Object).Transform.Pin(new(0.5f), new(20, 80), new(60, 40)).Object;
        scene.Get<ITutorialService>().TryRun(new Lesson("hint") { StartDelay = 0.5f, Arrow = new(target.Transform, BasicDirection.Down) });
        var view = Scenes.Find<TutorialOverlayView>()!;

        // The delay is 0.5 seconds: at 0.4 there is no arrow yet, at 0.6 there is.
        run.Host.Run(0.4);
        Assert.False(view.Arrow.Object.Active);
        run.Host.Run(0.2);
        // The upper edge is at 100, then come the gap of 10 and half an arrow of 44.
        Assert.Equal(new Vector2(20, 132), view.Arrow.Transform.AnchoredPosition);
        target.Transform.AnchoredPosition += new Vector2(30, 0);
        run.Host.Run(1);
        Assert.Equal(50, view.Arrow.Transform.AnchoredPosition.X);
        // The height is checked as a range because the arrow need not be at rest: up to 20 above
        // its place is accepted, below it is not.
        Assert.InRange(view.Arrow.Transform.AnchoredPosition.Y, 132, 152);

        var screens = scene.Get<ScreenTracker>();
        screens.SetScreenOpened("shop", null, true);
        Assert.False(view.Object.Active);
        screens.SetScreenClosed("shop", true);
        // The overlay is back at once but starts invisible; 0.4 seconds are enough for it to fade
        // in fully.
        Assert.Equal((true, 0), (view.Object.Active, view.CanvasGroup.Alpha));
        run.Host.Run(0.4);
        Assert.Equal(1, view.CanvasGroup.Alpha);
    }

    [Fact]
    public void A_card_is_in_the_way_only_from_when_it_appears_until_it_is_read_which_counts_at_once()
    {
        using var run = new ToolkitRun();
        var scene = Open();
        var clicks = 0;
        var play = new SceneObject("Play", scene.Get<Viewer>().Object).Add<Button>();
        play.Add<HitArea>();
        play.ButtonClickEvent += () => clicks++;
        var lesson = new Lesson("hint") { StartDelay = 0.5f };
        scene.Get<ITutorialService>().TryRun(lesson);

        // The card comes after 0.5 seconds, so at 0.4 the tap still reaches the button. After 0.6
        // more the card is there and takes the tap, and the count stays at 1.
        run.Host.Run(0.4);
        run.Host.Tap(play);
        Assert.Equal(1, clicks);
        run.Host.Run(0.6);
        run.Host.Tap(play);
        Assert.Equal(1, clicks);

        run.Host.Press(Key.Escape);
        // No time is run between the key and this tap: the card must stop blocking when it is
        // closed, not when its fade is over.
        run.Host.Tap(play);
        Assert.Equal(2, clicks);
        scene.End();
        // The scene ended without time being run for the fade, so this holds only if completion is
        // stored on closing.
        Assert.True(Open().Get<ITutorialPersistence>().IsCompleted("hint"));
    }

    /// <summary>
    /// Gives a new set of services with each call; only what is kept outside them carries over from
    /// one scene to the next.
    /// </summary>
    static SceneServices Open() => new(typeof(AudioInstaller), typeof(HapticsInstaller), typeof(TutorialInstaller));

    /// <summary>
    /// A tutorial that a test sets up by hand. Its key is what completion is remembered by and what
    /// the reports give as the type, so lessons in one test need different keys.
    /// </summary>
    sealed class Lesson(string key) : BaseTutorial
    {
        public Transform? Target { get; init; }

        public TutorialArrowDataModel? Arrow { get; init; }

        public float StartDelay { get; init; }

        public bool IsOnScreen { get; private set; }

        public override string Key => key;

        /// <summary>
        /// Without a target there is nothing to lift, so only lessons that name one ask for it.
        /// </summary>
        public override bool HoistTargetAboveOverlay => Target != null;

        public override void OnRunStarted() => IsOnScreen = true;

        /// <summary>
        /// Also reached when a lesson is hidden or its scene ends, not only when it is completed:
        /// nothing else sets IsOnScreen back.
        /// </summary>
        public override void OnRunCompleted() => IsOnScreen = false;

        /// <summary>
        /// The close button and the touch blocker are always asked for, since tests tap the one and
        /// count the clicks that the other holds back.
        /// </summary>
        public override TutorialDataModel BuildModel() =>
            new()
            {
                Target = Target,
                Arrow = Arrow,
                StartDelayInSeconds = StartDelay,
                NeedsCloseButton = true,
                NeedsTouchBlocker = true,
                TextLocalizationKey = "PlayText",
            };

        /// <summary>
        /// Nothing triggers a lesson by itself, so it runs only when a test calls TryRun.
        /// </summary>
        protected override void SubscribeTriggers()
        {
        }

        protected override void UnsubscribeTriggers()
        {
        }
    }
}
