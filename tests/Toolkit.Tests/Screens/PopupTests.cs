/*
 * Checks how popups open, wait for each other, close and share one darkness behind them. The
 * constructor builds a run and a scene whose installer supplies two popups, and nearly all tests
 * drive these by opening or closing them and then letting the host run for a while. Popup is the
 * controller and PopupView its view, built from a template around a card with a Dim. Animations
 * move only while the host runs, so each wait decides whether a popup is caught halfway or at
 * rest.
 */
using System;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Tervin.Trellan.Look;
using Xunit;

namespace Velk.Tests.Toolkit.Screens;

public sealed class PopupTests : IDisposable
{
    /// <summary>
    /// Created before the constructor body, so the program is already running when the scene
    /// services are made.
    /// </summary>
    readonly ToolkitRun _run = new();
    readonly SceneServices _scene;
    readonly Popup _first;
    readonly Popup _second;

    public PopupTests()
    {
        _scene = new SceneServices(typeof(Popups));
        (_first, _second) = (_scene.Get<Popups.Pair>().First, _scene.Get<Popups.Pair>().Second);
        // The value is thrown away; the read can matter only through what the getter does now,
        // before a popup opens.
        _ = _run.Reports;
    }

    public void Dispose() => _run.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(0.1)]   // closed while it is still opening
    public void A_popup_hides_until_its_turn_and_takes_its_card_with_it(double seconds)
    {
        // Neither popup is forced and both have the same priority, so the second is queued: its
        // card exists but stays inactive until the first has gone.
        _first.Open(forceOpen: false, queuePriority: 0);
        _second.Open(forceOpen: false, queuePriority: 0);
        _run.Host.Run(seconds);
        var card = _first.Card;
        Assert.Equal((true, false), (card.Object.ActiveInHierarchy, _second.Card.Object.ActiveInHierarchy));

        _first.Close();
        _run.Host.Run(Moves.PopupOut + 0.05);
        Assert.False(card.Exists());
        Assert.True(_second.Card.Object.ActiveInHierarchy);
    }

    [Fact]
    public void A_popup_that_comes_back_while_it_closes_is_the_same_one_and_is_told_again()
    {
        _first.Open(forceOpen: true, queuePriority: 0);
        _run.Host.Run(1);
        var card = _first.Card;
        _first.Close();
        // Shorter than the closing takes, so the card has not been destroyed yet and can be used
        // again.
        _run.Host.Run(0.05);
        _first.Open(forceOpen: true, queuePriority: 0);
        _run.Host.Run(1);

        Assert.Same(card, _first.Card);
        // Comparing the whole list also shows that no "screen_closed" was sent in between.
        Assert.Equal(["screen_opened screen=first", "screen_opened screen=first"], _run.Reports);
        // The interrupted closing must not take the reopened popup off the stack afterwards.
        Assert.True(_scene.Get<PopupStack>().HasOpenPopup);
    }

    [Fact]
    public void A_popup_leaves_at_once_and_comes_back_from_where_it_is()
    {
        _first.Open(forceOpen: true, queuePriority: 0);
        _run.Host.Run(1);
        var card = _first.Card.Content.Parent.Get<Group>()!;
        _first.Close();
        _run.Host.Run(Moves.PopupOut / 2);
        var halfWay = card.Alpha;
        Assert.InRange(halfWay, 0.3f, 0.9f);
        _first.Open(forceOpen: true, queuePriority: 0);
        _run.Host.Frames(2);
        // The lower bound rules out a restart from invisible, the upper one a jump to fully
        // visible: the fade turns round at the value it had reached.
        Assert.InRange(card.Alpha, halfWay, 0.99f);
    }

    [Fact]
    public void The_back_key_closes_the_top_popup_only_and_a_stubborn_one_keeps_the_key_for_itself()
    {
        var stack = _scene.Get<PopupStack>();
        _first.Open(forceOpen: true, queuePriority: 0);
        _second.Open(forceOpen: true, queuePriority: 0);
        _second.IsStubborn = true;
        // The stubborn popup stays open, yet the answer is true: the key is used up and does not
        // reach the popup below.
        Assert.True(stack.CloseTopIfDismissible());
        Assert.True(_second.isOpen);

        _second.IsStubborn = false;
        stack.CloseTopIfDismissible();
        _run.Host.Run(1);
        Assert.Equal((true, false), (_first.isOpen, _second.isOpen));
        stack.CloseTopIfDismissible();
        _run.Host.Run(1);
        // With nothing open the answer is false, which leaves the key free for other uses.
        Assert.False(stack.CloseTopIfDismissible());
    }

    [Fact]
    public void A_swipe_from_the_edge_closes_the_top_popup_unless_it_began_before_that_came()
    {
        var edge = new Vector2(-185, 0);
        _first.Open(forceOpen: true, queuePriority: 0);
        _run.Host.Run(1);
        // This touch belongs to the first popup, which disappears under the finger before the
        // release.
        _run.Host.Press(edge);
        _run.Host.Frames();
        _first.CloseImmediately();
        _run.Host.Release(edge);
        _run.Host.Frames();

        _first.Open(forceOpen: true, queuePriority: 0);
        _second.Open(forceOpen: true, queuePriority: 0);
        // The finger is up again, so this movement must not complete the earlier swipe and close a
        // popup that came later.
        _run.Host.Move(Vector2.Zero);
        _run.Host.Run(1);
        Assert.Equal((true, true), (_first.isOpen, _second.isOpen));

        // Now the whole swipe happens with both popups open, and only the upper one goes.
        _run.Host.Press(edge);
        _run.Host.Move(Vector2.Zero);
        _run.Host.Run(1);
        Assert.Equal((true, false), (_first.isOpen, _second.isOpen));
    }

    [Fact]
    public void Over_another_popup_the_dark_moves_up_and_comes_back()
    {
        _first.Open(forceOpen: true, queuePriority: 0);
        _run.Host.Run(1);
        var full = DarknessOf(_first);
        _second.Open(forceOpen: true, queuePriority: 0);
        _run.Host.Run(1);
        // Two dims on top of each other would look darker than one, so the lower gives up its
        // share completely.
        Assert.Equal((0, full), (DarknessOf(_first), DarknessOf(_second)));

        // Whoever fades with all that is on it takes its own dark along.
        var view = _second.Card.Dim.Object.Parent!;
        (view.Get<Group>() ?? view.Add<Group>()).Alpha = 0;
        _run.Host.Frames();
        Assert.Equal(full, DarknessOf(_first));
        _second.Close();
        _run.Host.Run(1);
        Assert.Equal(full, DarknessOf(_first));
    }

    [Fact]
    public void A_double_click_does_not_close_what_it_has_opened()
    {
        var taps = 0;
        var beside = new Vector2(0, -300);
        // What the player opens hears them from the beginning.
        _run.Host.Press(Key.Enter);
        _first.Open(forceOpen: true, queuePriority: 0);
        // Counts what the dim lets through, not what the host sends.
        _first.Card.Dim.Tapped += () => taps++;
        // At 0.3 seconds a tap is still taken for the second half of a double click; 0.2 seconds
        // later it counts.
        _run.Host.Run(0.3);
        _run.Host.Tap(beside);
        Assert.Equal(0, taps);

        _run.Host.Run(0.2);
        _run.Host.Tap(beside);
        Assert.Equal(1, taps);
    }

    [Fact]
    public void A_popup_that_comes_below_a_notice_is_in_the_dark()
    {
        var above = new SceneObject("Above").Add<Canvas>();
        above.Order = DrawingOrders.Info;
        // The notice lies higher, so its dim carries the darkness and the popup's own dim stays at
        // 0.
        var notice = Dim.AddEvening(new Ui(above.Object), Palette.Dim.A);
        _first.Open(forceOpen: true, queuePriority: 0);
        _run.Host.Run(1);

        Assert.Equal((0, Palette.Dim.A), (DarknessOf(_first), notice.Get<Shape>()!.Color.A));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]   // the first one leads to the second
    public void Between_two_popups_it_stays_dark_and_after_the_last_one_no_longer(bool isWaiting)
    {
        _first.Open(forceOpen: false, queuePriority: 0);
        if (isWaiting)
            _second.Open(forceOpen: false, queuePriority: 0);
        else
            _first.Leaving = () => _second.Open(forceOpen: false, queuePriority: 0);
        // Long enough for the dim to finish fading in, so that `full` is the value at rest.
        _run.Host.Run(1);
        var full = Darkness();
        _first.Close();
        // Looks at each frame of the change, since a short flash of light between the popups would
        // not show at the end.
        for (var frame = 0; frame < 60; frame++)
        {
            _run.Host.Frames();
            Assert.Equal(full, Darkness(), 0.01f);
        }
        Assert.True(_second.isOpen);
        _second.Close();
        _run.Host.Run(1);
        Assert.Equal(0, Darkness());

        // Multiplies the light that each dim lets through, with its colour and its group's fade
        // both counted. Two dims of 0.5 let 0.25 through, which gives 0.75; without a dim the
        // light stays 1 and the darkness is 0.
        static float Darkness() => 1 - Scenes.Active.Roots.SelectMany(static root => root.AllInChildren<Dim>())
            .Aggregate(1f, static (light, dim) => light * (1 - dim.Get<Shape>()!.Color.A * dim.Get<Group>()!.Alpha));
    }

    [Fact]
    public void An_open_popup_that_stands_still_allocates_nothing()
    {
        _first.Open(forceOpen: true, queuePriority: 0);
        // Opening allocates, so things must come to rest before the first reading. The counter
        // covers this thread alone, the one that runs the frames.
        _run.Settle();
        var before = GC.GetAllocatedBytesForCurrentThread();
        _run.Host.Frames(120);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void A_scene_that_ends_takes_its_open_popups_off_every_list()
    {
        var tracker = _scene.Get<ScreenTracker>();
        var stack = _scene.Get<PopupStack>();
        _first.Open(forceOpen: true, queuePriority: 0);
        // The popup was never closed and no frame follows, so ending the scene has to clear
        // tracker and stack by itself and still report the closing.
        _scene.End();

        Assert.Null(tracker.ActiveScreen);
        Assert.False(stack.HasOpenPopup);
        Assert.Equal("screen_closed screen=first", _run.Reports.Last());
    }

    /// <summary>
    /// Reads the colour alone and leaves out the fade of groups; the whole picture is worked out by
    /// Darkness.
    /// </summary>
    static float DarknessOf(Popup popup) => popup.Card.Dim.Get<Shape>()!.Color.A;

    sealed class Popups : Installer
    {
        public override void Install(Context context)
        {
            context.RegisterFactory(PopupView.Template).To<IViewSource<PopupView>>();
            // The same word is the key of the registration and, as constructor argument, the
            // screen name in the reports.
            context.Register<Popup>("first").FromNew().WithArguments("first");
            context.Register<Popup>("second").FromNew().WithArguments("second");
            context.Register<Pair>().FromNew();
        }

        /// <summary>
        /// Gives the tests a way to both popups, since they are registered under keys and the tests
        /// ask the scene by type.
        /// </summary>
        public sealed class Pair
        {
            [Resolve("first")] public readonly Popup First = null!;
            [Resolve("second")] public readonly Popup Second = null!;
        }
    }

    sealed class PopupView : Component
    {
        public static readonly Template<PopupView> Template = new("Popup", static (view, ui) =>
        {
            view.Transform.Fill();
            view.Card = ui.UtilityCard("Settings", height: 300);
        });

        public PopupCard Card { get; private set; } = null!;
    }

    sealed class Popup(string name) : BasePopupController<PopupView>
    {
        public PopupCard Card => view.Card;

        public bool IsStubborn { get; set; }

        public Action? Leaving { get; set; }

        protected override bool hasFade => true;

        protected override string ScreenName => name;

        /// <summary>
        /// Asked anew at each back key, so a test can switch it while the popup is open.
        /// </summary>
        protected override bool DismissibleByBackInput => !IsStubborn;

        protected override void Build()
        {
            view.Card.CloseButton.ButtonClickEvent += Close;
            // Looks up Leaving only when the closing starts, so a test may set it after the popup
            // was built.
            viewOperator!.OnStartedClosing += () => Leaving?.Invoke();
        }
    }
}
