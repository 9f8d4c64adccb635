/*
 * Checks how the controls of a menu leave and return as popups open, popups close and scenes
 * change, and how event buttons share a column. LayoutInstaller builds a small layout with
 * currency, a play button and a column; Layout opens its holders to the tests. The tests tell
 * ScreenTracker that a screen has opened or closed, let time pass and read positions and active
 * state. An order such as CloseInstant works apart from the popups and outlasts them.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.ServiceLocator;
using Tervin.Palvo.View;
using Tervin.Trellan.General;
using Tervin.Trellan.Layouts;
using Xunit;

namespace Velk.Tests.Toolkit.Layouts;

public sealed class SceneLayoutTests : IDisposable
{
    readonly ToolkitRun _run = new();
    /// <summary>
    /// Needs the running program and therefore stands after it.
    /// </summary>
    readonly SceneServices _scene = new(typeof(LayoutInstaller));
    readonly ScreenTracker _screens;
    readonly Layout _layout;

    public SceneLayoutTests()
    {
        _screens = _scene.Get<ScreenTracker>();
        _layout = _scene.Get<Layout>();
        // Lets the layout finish opening, so each test starts with the controls in place.
        _run.Host.Run(1);
    }

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Controls_make_room_for_the_top_popup_except_those_that_it_lets_stand()
    {
        // The list names what may stand while this popup is on top. The currency stays and is
        // raised to a higher drawing order, while the play button leaves.
        _screens.SetScreenOpened("shop", [LayoutKeys.Currency], participatesInLayoutAnim: true);
        _run.Host.Run(1);
        Assert.Equal((true, false), (_layout.Currency.Object.Active, _layout.Play.Object.Active));
        Assert.Equal(DrawingOrders.RaisedItem, _layout.Currency.Object.Get<Canvas>()!.Order);

        // A popup without such a list hides the currency too. When it closes, the list of the shop
        // below counts again.
        _screens.SetScreenOpened("notice", null, participatesInLayoutAnim: true);
        _run.Host.Run(1);
        Assert.False(_layout.Currency.Object.Active);
        _screens.SetScreenClosed("notice", participatedInLayoutAnim: true);
        _run.Host.Run(1);
        Assert.True(_layout.Currency.Object.Active);
    }

    /// <summary>
    /// The same name opened twice counts as one, or the single close would leave the controls away
    /// for good.
    /// </summary>
    [Fact]
    public void A_popup_that_came_back_while_it_closed_needs_to_close_only_once()
    {
        _screens.SetScreenOpened("shop", null, participatesInLayoutAnim: true);
        _screens.SetScreenOpened("shop", null, participatesInLayoutAnim: true);
        _run.Host.Run(1);
        _screens.SetScreenClosed("shop", participatedInLayoutAnim: true);
        _run.Host.Run(1);
        Assert.Equal((true, Vector2.Zero), (_layout.Play.Object.Active, _layout.Play.AnchoredPosition));
    }

    /// <summary>
    /// Hiding by hand and hiding for a popup are kept apart: the closing popup brings back only
    /// what it sent away itself, and OpenInstant is needed for the rest.
    /// </summary>
    [Fact]
    public void What_was_hidden_by_hand_stays_so_whatever_popups_come_and_go()
    {
        _layout.CloseInstant();
        Assert.False(_layout.Play.Object.Active);
        _screens.SetScreenOpened("shop", null, participatesInLayoutAnim: true);
        _run.Host.Run(1);
        _screens.SetScreenClosed("shop", participatedInLayoutAnim: true);
        _run.Host.Run(1);
        Assert.False(_layout.Play.Object.Active);
        _layout.OpenInstant();
        Assert.True(_layout.Play.Object.Active);
    }

    [Fact]
    public void A_reversal_half_way_goes_on_from_there_and_takes_only_its_share_of_the_time()
    {
        _screens.SetScreenOpened("shop", null, participatesInLayoutAnim: true);
        _run.Host.Run(0.04);
        var halfWay = _layout.Play.AnchoredPosition.Y;
        // The play button leaves downwards, so its Y is negative on the way; the range makes sure
        // that the movement is really interrupted in the middle.
        Assert.InRange(halfWay, -59, -1);
        _screens.SetScreenClosed("shop", participatedInLayoutAnim: true);
        _run.Host.Frames();
        // The way back begins where the button is, not at the far end, so Y must not drop below
        // the value just read.
        Assert.InRange(_layout.Play.AnchoredPosition.Y, halfWay, 0);
        _run.Host.Run(0.25);
        Assert.Equal(0, _layout.Play.AnchoredPosition.Y);
    }

    /// <summary>
    /// The scene loader waits for the controls to leave. If the layout is already closed there is
    /// nothing to wait for, and the scene must still change.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]   // a layout that isn't there keeps nobody waiting
    public void The_scene_changes_when_the_controls_have_left(bool isOpen)
    {
        if (!isOpen)
            _layout.CloseImmediately();
        _scene.Get<SceneLoader>().Load(Tervin.Trellan.General.Scene.Game, skipTransition: true);
        _run.Host.Run(0.5);
        Assert.Equal("GameScene", Scenes.Active.Name);
    }

    [Fact]
    public void Event_buttons_stack_upwards_the_most_important_lowest_and_a_fifth_waits_for_a_place()
    {
        var column = _scene.Get<ILeftDoubleEdgedButtonHolder>();
        var buttons = new EventButton[] { new(1), new(5), new(3), new(4) };
        foreach (var button in buttons)
            column.Open(button);
        // Places are 70 apart and the highest priority is at 0: 5 at 0, 4 at 70, 3 at 140 and 1 at
        // 210.
        Assert.Equal([210, 0, 140, 70], Array.ConvertAll(buttons, button => (int)button.ViewTransform.AnchoredPosition.Y));
        var (fifth, sixth) = (new EventButton(2), new EventButton(9));
        column.Open(fifth);
        column.Open(sixth);
        // Priority does not push anybody out: even 9, the highest of all, waits without a parent
        // while the four places are taken.
        Assert.Null(sixth.ViewTransform.Object.Parent);

        // Closing a button that waits takes it out of the queue, so the place freed by 5 goes to
        // the button with 2. That one is sorted in by priority, at 140, and 4 and 3 move down.
        column.Close(sixth);
        column.Close(buttons[1]);
        Assert.Equal([210, 70, 0, 140], Array.ConvertAll([buttons[0], buttons[2], buttons[3], fifth], button => (int)button.ViewTransform.AnchoredPosition.Y));
    }

    sealed class LayoutInstaller : Installer
    {
        /// <summary>
        /// Both columns share one holder here, and only the currency and the play button are
        /// entered as items that move away.
        /// </summary>
        static readonly Template<FullscreenButtonLayout> Template = new("Layout", static (layout, ui) =>
        {
            layout.TopLeftButtonHolder = ui.Inside("Currency").Parent.Transform;
            layout.PrimaryButtonHolder = ui.Inside("Play").Parent.Transform;
            layout.LeftButtonListHolder = layout.RightButtonListHolder = ui.Inside("Events").Parent.Transform;
            layout.Items.Add(LayoutKeys.Currency, new(layout.TopLeftButtonHolder, Direction.Up));
            layout.Items.Add("play", new(layout.PrimaryButtonHolder, Direction.Down));
        });

        public override void Install(Context context)
        {
            // One controller serves both as Layout and as the interface. NonLazy creates it with
            // the scene, even before anyone asks for it.
            context.Register<Layout>().FromNew().ToSelf().To<IFullscreenButtonLayoutController>().NonLazy();
            context.RegisterFactory(Template).To<IViewSource<FullscreenButtonLayout>>();
            new DoubleEdgedButtonHolderInstaller().Install(context);
        }
    }

    sealed class Layout : ButtonLayoutController
    {
        public Transform Currency => TopLeftButtonHolder;

        public Transform Play => PrimaryButtonHolder;
    }

    /// <summary>
    /// Stands in for a real event button with nothing but a priority and an object of its own. The
    /// object has no parent until Open places it in the column, which is how the test sees that a
    /// button still waits.
    /// </summary>
    sealed class EventButton(int priority) : IMenuEventButton
    {
        public Transform ViewTransform { get; } = new SceneObject("Button").Transform;

        public int Priority => priority;

        public void Open(ViewController parent, Transform parentTransform) => ViewTransform.Object.SetParent(parentTransform.Object);

        public void Close() => ViewTransform.Object.Destroy();
    }
}
