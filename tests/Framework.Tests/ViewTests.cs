/*
 * Checks view controllers: opening and closing, the queue that lets one view wait for another,
 * child views, and the room kept free at the screen edges. Three popups are registered in the
 * project context and write their notices into one shared list, so the order can be compared
 * across views. A popup without a duration finishes within the call, and one with Seconds set
 * needs the host to run. The hooks WhenStarted, WhenOpened and WhenClosed let a test act from
 * inside a notice.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.Factory;
using Tervin.Palvo.Quassel;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Xunit;

namespace Velk.Tests.Framework;

public sealed class ViewTests : IDisposable
{
    readonly List<string> _calls = [];
    readonly Popup _first;
    readonly Popup _second;
    readonly Popup _third;
    /// <summary>
    /// Not readonly, because some tests need other settings. They dispose this program first and
    /// put a new one in its place, which Dispose then ends.
    /// </summary>
    TestProgram _program;

    public ViewTests()
    {
        (_first, _second, _third) = (new Popup("1", _calls), new Popup("2", _calls), new Popup("3", _calls));
        // The popups must exist before the program, since the contexts are filled while it is
        // constructed.
        _program = new TestProgram(project: c => InstallViews(c, _first, _second, _third));
    }

    public void Dispose() => _program.Dispose();

    [Fact]
    public void Without_durations_a_view_opens_and_closes_within_the_call()
    {
        _first.Open(forceOpen: true, queuePriority: 0);
        // Opening an open view does nothing, so each notice appears only once below.
        _first.Open(forceOpen: true, queuePriority: 0);
        Assert.Equal(["1 built", "1 starts opening", "1 opening 1", "1 opened"], _calls);
        Assert.Equal(new Vector2(375, 667), _first.View.Transform.Size);

        _calls.Clear();
        // Kept apart, because the controller lets go of its view on closing and the test still has
        // to see that object destroyed.
        var view = _first.View;
        _first.Close();
        _program.Host.Frames();
        Assert.Equal(["1 starts closing", "1 closing 0", "1 closed"], _calls);
        Assert.False(_first.isOpen);
        Assert.False(view.Exists());
    }

    [Fact]
    public void A_view_that_is_opened_while_it_closes_turns_round()
    {
        _first.Seconds = 0.5f;
        _first.Open(forceOpen: true, queuePriority: 0);
        _program.Host.Run(0.6);
        Assert.Equal(1, _first.Progress);

        _first.Close();
        // Half of the closing time, so the progress stands near 0.5 when the view is opened again.
        _program.Host.Run(0.25);
        var view = _first.View;
        _first.Open(forceOpen: true, queuePriority: 0);
        Assert.InRange(_first.Progress, 0.4f, 0.6f);
        // Enough for the remaining half but not for a full opening of 0.5 seconds, so the progress
        // must have gone on from where it was.
        _program.Host.Run(0.3);

        Assert.Equal(1, _first.Progress);
        Assert.Same(view, _first.View);
        Assert.Single(_calls.FindAll(static c => c == "1 built"));
    }

    /// <summary>
    /// Lower numbers go first. The first view opens at once, despite its 5, because nothing is
    /// ahead of it; the third, with 0, then overtakes the second.
    /// </summary>
    [Fact]
    public void Queued_views_wait_for_their_turn_by_priority()
    {
        _first.Open(forceOpen: false, queuePriority: 5);
        _second.Open(forceOpen: false, queuePriority: 5);
        _third.Open(forceOpen: false, queuePriority: 0);
        // Looks at the first view from inside the third's opening, to prove that one view is given
        // up before the next appears.
        _third.WhenOpened = () => _calls.Add(_first.View == null ? "1 is gone" : "1 is still there");
        Assert.Equal((true, false, false), (_first.isOpen, _second.isOpen, _third.isOpen));

        _first.Close();
        Assert.Equal((false, false, true), (_first.isOpen, _second.isOpen, _third.isOpen));
        Assert.Equal("1 is gone", _calls[^1]);
        _third.Close();
        Assert.Equal((false, true, false), (_first.isOpen, _second.isOpen, _third.isOpen));
        _second.Close();
        // The queue has run empty, so a queued opening takes effect at once again.
        _first.Open(forceOpen: false, queuePriority: 0);
        Assert.True(_first.isOpen);
    }

    [Fact]
    public void A_waiting_view_is_opened_once_and_a_forced_opening_takes_it_out_of_the_queue()
    {
        _first.Open(forceOpen: false, queuePriority: 0);
        _second.Open(forceOpen: false, queuePriority: 0);
        _third.Open(forceOpen: false, queuePriority: 0);

        // Asking again neither opens a waiting view nor gives it a second place in the queue.
        _second.Open(forceOpen: false, queuePriority: 0);
        Assert.False(_second.isOpen);
        _second.Open(forceOpen: true, queuePriority: 0);
        Assert.True(_second.isOpen);
        Assert.Single(_calls.FindAll(static c => c == "2 built"));

        // The second view was opened by force and holds no turn. The first is still open, so
        // closing the second lets nobody in.
        _second.Close();
        Assert.False(_third.isOpen);
        // Hands the turn to the third view and not to the second, whose place was given up when it
        // was forced open.
        _first.Close();
        Assert.True(_third.isOpen);
        Assert.False(_second.isOpen);
    }

    [Fact]
    public void A_view_that_cannot_be_given_back_does_not_stop_the_queue()
    {
        _first.Open(forceOpen: false, queuePriority: 0);
        _second.Open(forceOpen: false, queuePriority: 0);
        PopupFactory.IsBroken = true;

        // The factory's exception reaches the caller of Close, and the turn is passed on even so.
        Assert.Throws<InvalidOperationException>(_first.Close);

        // The flag is static and would make every later closing fail if it stayed on.
        PopupFactory.IsBroken = false;
        Assert.True(_second.isOpen);
    }

    [Fact]
    public void A_failing_notice_does_not_stop_the_queue_of_a_development_build()
    {
        _program.Dispose();
        _program = new TestProgram(isDevelopment: true, project: c => InstallViews(c, _first, _second));
        // The notice fails after the view has closed. The caller still sees the exception, but by
        // then the view has to be given back and the next one opened.
        _first.WhenClosed = static () => throw new InvalidOperationException("broken on purpose");
        _first.Open(forceOpen: false, queuePriority: 0);
        _second.Open(forceOpen: false, queuePriority: 0);

        Assert.Throws<InvalidOperationException>(_first.Close);

        Assert.Null(_first.View);
        Assert.True(_second.isOpen);
    }

    /// <summary>
    /// The view takes 0.5 seconds to close, and each case disturbs it on the way or just before.
    /// Whatever happens, it must end up closed and free its turn, or the second view would wait for
    /// ever.
    /// </summary>
    [Theory]
    [InlineData(false, false)]   // the canvas is switched off for a moment while the view closes
    [InlineData(false, true)]    // the view is closed while the canvas is off
    [InlineData(true, false)]    // a listener fails on the way
    public void An_interrupted_view_closes_all_the_same_and_the_next_gets_its_turn(bool isBroken, bool closesWhileOff)
    {
        _program.Dispose();
        _program = new TestProgram(isDevelopment: true, project: c => InstallViews(c, _first, _second));
        _first.Seconds = 0.5f;
        _first.Open(forceOpen: false, queuePriority: 0);
        _second.Open(forceOpen: false, queuePriority: 0);
        _program.Host.Run(0.6);

        if (!closesWhileOff)
            _first.Close();
        // Set only after Close was called, so it is a later progress notice that fails, in the
        // middle of the animation.
        _first.IsBroken = isBroken;
        _program.Host.Run(0.2);
        if (!isBroken)
            _first.canvas.Object.Active = false;
        if (closesWhileOff)
            _first.Close();
        _program.Host.Frames();
        _first.canvas.Object.Active = true;
        // Less than a full closing of 0.5 seconds. A view closed while its canvas was off
        // therefore cannot start its whole animation now and still pass.
        _program.Host.Run(0.4);

        Assert.Equal((false, true), (_first.isOpen, _second.isOpen));
    }

    /// <summary>
    /// The view closes inside its own start notice, before its opening is through. If both the
    /// closing and the broken-off opening passed on the turn, the third view would be open as well.
    /// </summary>
    [Fact]
    public void A_view_that_closes_as_it_begins_to_open_takes_one_turn()
    {
        _first.Seconds = 0.1f;
        _first.WhenStarted = () =>
        {
            _second.Open(forceOpen: false, queuePriority: 0);
            _third.Open(forceOpen: false, queuePriority: 0);
            _first.CloseImmediately();
        };

        _first.Open(forceOpen: false, queuePriority: 0);

        Assert.Equal((false, true, false), (_first.isOpen, _second.isOpen, _third.isOpen));
        Assert.Single(_calls.FindAll(static c => c == "1 closed"));
    }

    [Fact]
    public void A_child_opens_only_in_an_open_parent_and_closes_with_it()
    {
        _second.Open(_first, new SceneObject("Anywhere").Transform);
        // The refusal is a message in the log and not an exception, so the caller goes on with a
        // closed child.
        Assert.Contains("Parent view controller is not open. Cannot open child view.", _program.Log);
        Assert.False(_second.isOpen);

        _first.Open(forceOpen: true, queuePriority: 0);
        _second.Open(_first, _first.View.Transform);
        Assert.Same(_first.View.Object, _second.View.Object.Parent);
        _calls.Clear();
        // The parent runs through all its closing notices first, and only then does the child
        // begin its own.
        _first.Close();

        Assert.False(_second.isOpen);
        Assert.Equal(
            ["1 starts closing", "1 closing 0", "1 closed", "2 starts closing", "2 closing 0", "2 closed"], _calls);
    }

    [Fact]
    public void A_view_may_close_or_reopen_from_its_own_notices()
    {
        _first.Seconds = 0.1f;
        _first.WhenOpened = _first.Close;
        _first.Open(forceOpen: false, queuePriority: 0);
        // Long enough for both ways, 0.1 seconds to open and 0.1 to close again.
        _program.Host.Run(0.3);
        Assert.False(_first.isOpen);

        _second.WhenClosed = () =>
        {
            // Cleared before reopening, so that the next closing does not open the view once more.
            _second.WhenClosed = null;
            _second.Open(forceOpen: true, queuePriority: 0);
        };
        _second.Open(forceOpen: true, queuePriority: 0);
        _second.Close();
        // Gives the destruction of the old view time to happen. The view opened from inside the
        // closing must not be taken along with it.
        _program.Host.Frames();
        Assert.True(_second.isOpen);
        Assert.True(_second.View.Exists());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_view_may_open_while_its_scene_begins(bool asksEarly)
    {
        var board = new Popup("board", _calls) { Seconds = 0.1f, OpensAtStart = true };
        _program.Dispose();
        // The popup is registered in the scene's context and opens itself in Initialize, so its
        // opening begins while the program is still being constructed. With asksEarly a component
        // has already asked for that context before its creator was there.
        _program = new TestProgram(scene: c => InstallViews(c, board), asksEarly: asksEarly);
        Assert.Equal("board opening 0", _calls[^1]);

        _program.Host.Run(0.2);

        Assert.Equal("board opened", _calls[^1]);
    }

    [Fact]
    public void A_view_keeps_to_the_safe_area_if_it_wants()
    {
        // Leaves 66.7 free at the bottom and half of that at the top. The height is 667 - 100.05 =
        // 566.95, or 0.85 of the screen, and 33.35 remains above.
        _program.Host.SafeArea = new Rect(0, 66.7f, 375, 667 - 66.7f * 1.5f);
        _first.KeepsToSafeArea = true;
        _first.Open(forceOpen: true, queuePriority: 0);

        // The view sits in an object of its own that has the size of the safe area. Closing must
        // remove that object too, not just the view inside it.
        var area = _first.View.Object.Parent!;
        Assert.Equal(667 * 0.85f, area.Transform.Size.Y, 0.01f);
        Assert.Equal(66.7f, _first.bottomSafeAreaHeight, 0.01f);
        Assert.Equal(33.35f, _first.topSafeAreaHeight, 0.01f);
        _first.Close();
        _program.Host.Frames();
        Assert.False(area.Exists());
    }

    [Fact]
    public void A_safe_view_leaves_room_for_the_advertising_strip_as_it_comes_and_goes()
    {
        var strip = new Strip { RelativeSafeHeight = 0.1f };
        var before = BottomArea.Wrapper;
        // Replaced before the view opens, because it is then that the view reads the strip's
        // height and begins to listen. The wrapper is static, so the finally block puts the old
        // one back even when a check fails.
        BottomArea.Wrapper = strip;
        try
        {
            _first.KeepsToSafeArea = true;
            _first.Open(forceOpen: true, queuePriority: 0);
            Assert.Equal(66.7f, _first.bottomSafeAreaHeight, 0.01f);
            // The height is a share of the screen: 0.2 of 667 is 133.4, twice what 0.1 gave.
            strip.Changed?.Invoke(0.2f, 0.2f);
            Assert.Equal(133.4f, _first.bottomSafeAreaHeight, 0.01f);

            _first.Close();
            _program.Host.Frames();
            // The delegate turns null when its last listener is removed, so the closed view no
            // longer listens.
            Assert.Null(strip.Changed);
        }
        finally
        {
            BottomArea.Wrapper = before;
        }
    }

    /// <summary>
    /// A manual size of 0 by 0 leaves the choice to the named screen, and any other size here wins
    /// over it. Making it even rounds down, 375 to 374 and 501 to 500, and leaves even numbers
    /// alone.
    /// </summary>
    [Theory]
    [InlineData(0, 0, ReferenceScreen.Standard916, false, 375, 667)]
    [InlineData(0, 0, ReferenceScreen.Narrow9195, true, 374, 812)]
    [InlineData(501, 400, ReferenceScreen.Narrow9195, true, 500, 400)]
    public void The_reference_screen_follows_the_settings(int width, int height, ReferenceScreen screen, bool isEven, float x, float y)
    {
        var properties = new ViewerProperties
        {
            manualReferenceScreen = new Vector2Int(width, height),
            referenceScreen = screen,
            makeReferenceEven = isEven,
        };

        Assert.Equal(new Vector2(x, y), properties.Reference);
    }

    static void InstallViews(Context context, params Popup[] popups)
    {
        context.HasViewer = true;
        context.ViewerProperties = new ViewerProperties { renderSpace = RenderSpace.Overlay };
        // The controllers get their views through the view source interface, so the factory has to
        // be registered under it as well.
        context.RegisterFactory<PopupView, PopupFactory>(new Template<PopupView>("Popup")).To<IViewSource<PopupView>>();
        foreach (var popup in popups)
            context.Register<Popup>(popup.Name).FromInstance(popup).NonLazy();
    }

    /// <summary>
    /// Offers only the height and the persistent listeners. The other members throw, so a view that
    /// came to rely on them would be noticed.
    /// </summary>
    sealed class Strip : IBottomAreaWrapper
    {
        public Action<float, float>? Changed { get; private set; }

        public float RelativeSafeHeight { get; init; }

        public void AddPersistentListener(Action<float, float> action) => Changed += action;

        public void RemovePersistentListener(Action<float, float> action) => Changed -= action;

        public void AddListener(Action<float, float> action) => throw new NotSupportedException();

        public void RemoveListener(Action<float, float> action) => throw new NotSupportedException();

        public void AddCloseButtonListener(Action action) => throw new NotSupportedException();

        public void RemoveCloseButtonListener(Action action) => throw new NotSupportedException();

        public void TriggerVisibilityChanged() => throw new NotSupportedException();
    }

    sealed class PopupView : Component
    {
        /// <summary>
        /// Takes the size of its parent, which is why an open popup measures the full reference
        /// screen.
        /// </summary>
        protected override void OnCreated() => Transform.Fill();
    }

    sealed class PopupFactory : ObjectFactory<PopupView>
    {
        public static bool IsBroken { get; set; }

        public override void Despawn(PopupView item)
        {
            // Fails before the base class is called, so the view is not given back at all.
            if (IsBroken)
                throw new InvalidOperationException("broken on purpose");
            base.Despawn(item);
        }
    }

    /// <summary>
    /// A controller that a test can steer and listen to. Its settings are read at different times:
    /// Seconds when the view is built, IsBroken and the hooks whenever a notice runs.
    /// </summary>
    sealed class Popup(string name, List<string> calls) : ViewController<PopupView>, IInitializable
    {
        public string Name => name;

        public bool OpensAtStart { get; init; }

        public float Seconds { get; set; }

        public bool KeepsToSafeArea { get; set; }

        public bool IsBroken { get; set; }

        public Action? WhenStarted { get; set; }

        public Action? WhenOpened { get; set; }

        public Action? WhenClosed { get; set; }

        public PopupView View => view;

        /// <summary>
        /// Needs the view operator, so it may be read only once a view has been opened.
        /// </summary>
        public float Progress => viewOperator!.Progress;

        public void Initialize()
        {
            if (OpensAtStart)
                Open(forceOpen: false, queuePriority: 0);
        }

        protected override bool hasSafeArea => KeepsToSafeArea;

        protected override bool affectedByBanner => true;

        protected override void Build()
        {
            calls.Add($"{name} built");
            // The durations are copied here, so changing Seconds afterwards has no effect on a
            // view that is already built.
            viewOperator!.OpeningDuration = viewOperator.ClosingDuration = Seconds;
            viewOperator.OnStartedOpening += () => calls.Add($"{name} starts opening");
            viewOperator.WhileOpening += progress => calls.Add($"{name} opening {progress}");
            viewOperator.OnCompletedOpening += () => calls.Add($"{name} opened");
            viewOperator.OnStartedClosing += () => calls.Add($"{name} starts closing");
            // IsBroken is looked up at each notice. The exception is thrown while the argument is
            // worked out, so a failing notice adds nothing to the list.
            viewOperator.WhileClosing += progress => calls.Add(IsBroken ? throw new InvalidOperationException() : $"{name} closing {progress}");
            viewOperator.OnCompletedClosing += () => calls.Add($"{name} closed");
            // The hooks are added after the recording listeners and so run after them: a notice is
            // already in the list when its hook throws, closes or reopens the view. Each hook is
            // read when it is called and may be set or cleared after building.
            viewOperator.OnStartedOpening += () => WhenStarted?.Invoke();
            viewOperator.OnCompletedOpening += () => WhenOpened?.Invoke();
            viewOperator.OnCompletedClosing += () => WhenClosed?.Invoke();
        }
    }
}
