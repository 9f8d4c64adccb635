/*
 * Drives the engine's pointer, drag and Tab handling through a headless program and compares what
 * the components have heard. A test puts components on one canvas with Place, sends input through
 * Host or Input.Post, lets frames run, and then reads Calls, Selection.Current or a control's
 * state. Recorder and DragRecorder write "name event" lines into the static Calls, which the
 * constructor empties before each test. Positions count from the middle of the canvas with y
 * growing upwards, so a size of 100 at zero reaches from -50 to 50.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using SkiaSharp;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class PointerTests : IDisposable
{
    /// <summary>
    /// Static because the nested recorders hold no reference to the test that placed them. xUnit
    /// runs the tests of one class one after another, so they do not mix their lines.
    /// </summary>
    static readonly List<string> Calls = [];

    readonly HeadlessProgram _program = new();
    readonly SceneObject _canvas;

    HeadlessHost Host => _program.Host;

    /// <summary>
    /// xUnit makes a new instance for each test. The field initialisers have run by now, so the
    /// program exists before the canvas is made.
    /// </summary>
    public PointerTests()
    {
        Calls.Clear();
        _canvas = new SceneObject("Canvas");
        _canvas.Add<Canvas>();
    }

    public void Dispose() => _program.Dispose();

    [Fact]
    public void A_button_hears_its_whole_press_and_its_icon_does_not_get_in_the_way()
    {
        Place<Recorder>("button", Vector2.Zero, 100).Object.Name = "button";
        // Lies in the middle of its parent, just where the tap falls, and handles nothing itself:
        // the events have to climb from it to the button.
        Place<Surface>("icon", Vector2.Zero, 20, _canvas.Find("button"));

        Host.Tap(Vector2.Zero);

        Assert.Equal(["button enter", "button down", "button up", "button click"], Calls);
    }

    [Fact]
    public void A_press_that_ends_elsewhere_or_loses_the_window_is_no_click()
    {
        Place<Recorder>("a", Vector2.Zero, 50);
        Place<Recorder>("b", new Vector2(100, 0), 50);

        Host.Press(Vector2.Zero);
        Host.Move(new Vector2(100, 0));
        Host.Release(new Vector2(100, 0));
        Host.Frames();
        // The release happens over b, yet the up goes to a, which was pressed. Neither gets a
        // click: a has lost the pointer and b never had the press.
        Assert.Equal(["a enter", "a down", "a exit", "b enter", "a up"], Calls);

        Calls.Clear();
        Host.Press(new Vector2(100, 0));
        Host.Frames();
        Host.Focus(false);
        Host.Frames();
        Host.Release(new Vector2(100, 0));
        Host.Frames();
        // Losing the focus ends the press with an up and an exit. The release that follows finds
        // no press any more and merely brings the pointer back over b, hence an enter and no
        // click.
        Assert.Equal(["b down", "b up", "b exit", "b enter"], Calls);
    }

    /// <summary>
    /// Back covers x from -50 to 50 and front, moved by 40, from -10 to 90, so the press at x 30
    /// lies within both. "nothing" matches no case of the switch and shows the plain rule: what was
    /// placed later is on top.
    /// </summary>
    [Theory]
    [InlineData("nothing", "front")]
    [InlineData("unhittable", "back")]
    [InlineData("group lets through", "back")]
    [InlineData("clipped away", "back")]
    [InlineData("shrunk to nothing", "back")]
    [InlineData("canvas above", "front")]
    [InlineData("canvas below", "back")]
    public void The_pointer_meets_what_is_seen_on_top(string change, string expected)
    {
        Place<Recorder>("back", Vector2.Zero, 100);
        var holder = new SceneObject("Holder", _canvas);
        holder.Transform.Size = new Vector2(100);
        var front = Place<Recorder>("front", new Vector2(40, 0), 100, holder);
        switch (change)
        {
            case "unhittable":
                front.Get<Surface>()!.IsHittable = false;
                break;
            case "group lets through":
                holder.Add<Group>().BlocksInput = false;
                break;
            case "clipped away":
                // The holder now reaches from x -10 to 10, so the clip hides front at 30 although
                // its own rectangle still goes there.
                holder.Transform.Size = new Vector2(20, 100);
                holder.Add<Clip>();
                break;
            case "shrunk to nothing":
                holder.Transform.Scale = Vector3.Zero;
                break;
            case "canvas above":
                holder.Add<Canvas>().Order = 1;
                break;
            case "canvas below":
                // The order of the canvas outweighs the order of placing: front came later and is
                // still beneath back.
                holder.Add<Canvas>().Order = -1;
                break;
        }

        Host.Press(new Vector2(30, 0));
        Host.Frames();

        Assert.Contains($"{expected} down", Calls);
    }

    [Fact]
    public void A_drag_takes_the_press_from_a_button_inside_a_list_but_only_after_a_clear_movement()
    {
        var list = Place<DragRecorder>("list", Vector2.Zero, 200);
        Place<Recorder>("row", Vector2.Zero, 50, list.Object);

        Host.Press(Vector2.Zero);
        Host.Move(new Vector2(0, 3));
        Host.Frames();
        // Three units are not yet a clear movement, so the row keeps its press.
        Assert.DoesNotContain("list begin", Calls);

        Host.Move(new Vector2(0, 20));
        Host.Frames();
        Host.Release(new Vector2(0, 20));
        Host.Frames();
        // The row gets its up before the list begins, and no click follows. The drag counts from
        // the last move, not from the press: 20 - 3 = 17.
        Assert.Equal(["row enter", "row down", "row up", "list begin", "list drag 17", "list end"], Calls);
    }

    /// <summary>
    /// The popup covers the button and hides itself when clicked, so the second click of a double
    /// click would fall on the button below. Such a click has to be swallowed for a short time
    /// after the first one.
    /// </summary>
    [Fact]
    public void Both_clicks_of_a_double_click_mean_what_the_first_one_has_reached()
    {
        Place<Recorder>("button", Vector2.Zero, 100);
        Place<Recorder>("popup", Vector2.Zero, 200).OnClick = static popup => popup.Active = false;

        Click(after: 0);
        Click(after: 0.15);
        // Whoever goes on clicking is served all the same.
        Click(after: 0.15);
        Assert.Equal(["popup click"], Clicks());
        // About 0.45 seconds after the popup's click. The time counts from that click and not from
        // the swallowed ones, or steady clicking at 0.15 seconds would never get through.
        Click(after: 0.15);
        Assert.Equal(["popup click", "button click"], Clicks());
        // The same one takes every click, and another place is another matter.
        Click(after: 0.1);
        Place<Recorder>("beside", new Vector2(30, 0), 20);
        Click(after: 0.1, x: 30);
        Assert.Equal(["popup click", "button click", "button click", "beside click"], Clicks());
        // Six taps but four downs: popup, button twice and beside. The two swallowed taps do not
        // even count as a press.
        Assert.Equal(4, Calls.Count(static call => call.EndsWith(" down")));

        void Click(double after, float x = 0)
        {
            Host.Run(after);
            Host.Tap(new Vector2(x, 0));
        }

        static IEnumerable<string> Clicks() => Calls.Where(static call => call.EndsWith(" click"));
    }

    /// <summary>
    /// The popup is gone after the tap, so the next press falls on the board within the time in
    /// which clicks are swallowed. As a swipe it has to work nevertheless, and from its true
    /// beginning.
    /// </summary>
    [Fact]
    public void A_swipe_right_after_a_click_loses_nothing_of_its_way()
    {
        Vector2? from = null;
        var board = Place<DragRecorder>("board", Vector2.Zero, 400);
        board.MayDrag = pointer => from = pointer.World;
        Place<Recorder>("popup", Vector2.Zero, 100).OnClick = static popup => popup.Active = false;
        Host.Tap(Vector2.Zero);

        Host.Press(new Vector2(2, 0));
        Host.Frames();
        // The press is held back: the board has not been asked yet whether it may be dragged.
        Assert.Null(from);
        Host.Move(new Vector2(2, 50));
        Host.Frames();
        Host.Release(new Vector2(2, 50));
        Host.Frames();
        // When the board is asked at last, it is told the place of the press and not that of the
        // move, and the first drag covers all 50 units.
        Assert.Equal(new Vector2(2, 0), from);
        Assert.Equal(["board begin", "board drag 50", "board end"], Calls.TakeLast(3));
    }

    [Fact]
    public void What_lets_swipes_through_still_keeps_clicks_from_what_lies_below()
    {
        Place<DragRecorder>("board", Vector2.Zero, 200);
        Place<Recorder>("helper", new Vector2(50, 0), 50);
        Place<Surface>("card", Vector2.Zero, 400).Object.Add<HitArea>().LetsSwipesThrough = true;
        // With the surface out of play, the hit area alone decides what the card does with the
        // pointer.
        _canvas.Find("card")!.Get<Surface>()!.IsHittable = false;

        Host.Tap(new Vector2(50, 0));
        // The helper lies under the card, which takes the tap and has no handler for it, so nobody
        // hears anything.
        Assert.Empty(Calls);

        Host.Press(Vector2.Zero);
        Host.Move(new Vector2(0, 30));
        Host.Frames();
        Assert.Equal(["board begin", "board drag 30"], Calls);
    }

    /// <summary>
    /// Both fingers go down and move within the same frames. If they shared one id, the set would
    /// end with a single entry.
    /// </summary>
    [Fact]
    public void Fingers_are_told_apart_and_a_surface_without_clicks_follows_at_once()
    {
        var ids = new HashSet<int>();
        var surface = Place<DragRecorder>("board", Vector2.Zero, 200);
        surface.Dragged = pointer => ids.Add(pointer.Id);

        foreach (var finger in new[] { 1, 2 })
        {
            Input.Post(new InputEvent(InputKind.PointerDown) { Pointer = finger, Position = Screen.ToPixels(Vector2.Zero) });
            // One unit is less than the three that did not start a drag over a clickable row. Here
            // nothing below the finger waits for a click, so it is enough.
            Input.Post(new InputEvent(InputKind.PointerMove) { Pointer = finger, Position = Screen.ToPixels(Vector2.One) });
        }
        Host.Frames();

        Assert.Equal(2, ids.Count);
    }

    [Fact]
    public void A_control_shows_what_the_player_does_and_what_its_groups_allow()
    {
        var control = Place<Selectable>("control", Vector2.Zero, 50);
        var states = new List<ControlState> { control.State };
        // Runs a frame after the act, as the state is read only once the input has been handled.
        void Note(Action act)
        {
            act();
            Host.Frames();
            states.Add(control.State);
        }

        Note(() => Host.Move(Vector2.Zero));
        Note(() => Host.Press(Vector2.Zero));
        // The pointer is still over the control, but having been pressed it is selected, and that
        // shows before the highlight.
        Note(() => Host.Release(Vector2.Zero));
        // The group sits on the canvas, above the control, and disables it without touching the
        // control's own settings.
        Note(() => _canvas.Add<Group>().IsInteractable = false);

        Assert.Equal(
            [ControlState.Normal, ControlState.Highlighted, ControlState.Pressed, ControlState.Selected, ControlState.Disabled],
            states);
    }

    [Fact]
    public void A_button_hears_that_the_pointer_left_although_its_icon_is_gone_by_then()
    {
        var button = Place<Recorder>("button", Vector2.Zero, 100).Object;
        var icon = Place<Surface>("icon", Vector2.Zero, 20, button).Object;
        Host.Move(Vector2.Zero);
        Host.Frames();

        // The pointer entered the button by way of this icon. It is gone before the pointer moves,
        // so the exit cannot be found by climbing up from it.
        icon.DestroyNow();
        Host.Move(new Vector2(120, 0));
        Host.Frames();
        Assert.Equal(["button enter", "button exit"], Calls);
    }

    /// <summary>
    /// The controls are placed out of order, so the order of placing cannot pass for the reading
    /// order. The cover lies over "covered" and takes it out of the walk; after "third" the walk
    /// starts again at "first".
    /// </summary>
    [Fact]
    public void Tab_walks_in_reading_order_past_what_is_covered_and_Enter_submits()
    {
        Place<Selectable>("second", new Vector2(50, 100), 40);
        Place<Selectable>("first", new Vector2(-50, 100), 40);
        Place<Selectable>("covered", new Vector2(0, 0), 40);
        Place<Surface>("cover", new Vector2(0, 0), 50);
        Place<Selectable>("third", new Vector2(0, -100), 40).Add<Recorder>();

        foreach (var expected in new[] { "first", "second", "third", "first" })
        {
            Input.Post(new InputEvent(InputKind.KeyDown) { Key = Key.Tab });
            Host.Frames();
            Assert.Equal(expected, Selection.Current?.Name);
        }

        Input.Post(new InputEvent(InputKind.KeyDown) { Key = Key.Down });
        // No frame runs between the two keys, so Enter has to reach what Down has just chosen:
        // from "first" down to "third", past the covered one.
        Input.Post(new InputEvent(InputKind.KeyDown) { Key = Key.Enter });
        Host.Frames();
        Assert.Equal(["third submit"], Calls);
    }

    [Fact]
    public void Tab_goes_from_right_to_left_where_one_reads_so()
    {
        Screen.ReadsFromRight = true;
        // A little higher, as a tab that is chosen: still the same line.
        Place<Selectable>("second", new Vector2(-50, 101), 40);
        Place<Selectable>("first", new Vector2(50, 99), 40);
        // Furthest to the right of the three, but on a lower line, and the line counts before the
        // side.
        Place<Selectable>("third", new Vector2(80, 0), 40);
        foreach (var expected in new[] { "first", "second", "third" })
        {
            Host.Press(Key.Tab);
            Assert.Equal(expected, Selection.Current?.Name);
        }
    }

    /// <summary>
    /// The first Tab goes to "main" although "first" lies higher. From there the walk follows the
    /// reading order, steps over the toy between "main" and "last", and wraps round to "first".
    /// </summary>
    [Fact]
    public void Tab_comes_first_to_what_the_screen_is_about_and_never_to_a_pastime()
    {
        Place<Selectable>("first", new Vector2(0, 100), 40);
        Place<Selectable>("main", new Vector2(0, 0), 40).IsMain = true;
        Place<Selectable>("toy", new Vector2(0, -50), 40).IsPastime = true;
        Place<Selectable>("last", new Vector2(0, -100), 40);

        foreach (var expected in new[] { "main", "last", "first", "main" })
        {
            Host.Press(Key.Tab);
            Assert.Equal(expected, Selection.Current?.Name);
        }
    }

    [Fact]
    public void Tab_comes_into_a_list_at_its_beginning_and_back_at_its_end_wherever_it_was_scrolled_to()
    {
        Place<Selectable>("above", new Vector2(0, 250), 40);
        var list = Place<ScrollView>("list", Vector2.Zero, 200);
        var rows = new SceneObject("Rows", list.Object);
        rows.Transform.Size = new Vector2(200, 500);
        for (var i = 0; i < 5; i++)
            Place<Selectable>($"{i}", new Vector2(0, 200 - i * 100), 90, rows);
        list.Content = rows.Transform;
        // The content is 500 high and the view 200. Row i reaches from 100i + 5 to 100i + 95 below
        // the top, so position 150 shows row 2 whole and parts of rows 1 and 3.
        list.Position = new Vector2(0, 150);
        Host.Frames();

        // Before anything is marked, it begins with what is seen.
        Assert.Equal(["above", "0", "1", "2", "3", "4", "above"], Walk(isBack: false, 7));
        list.Position = new Vector2(0, 150);
        // The mark is on "above" from the walk before, so going back wraps round and enters the
        // list at row 4, not at the rows in sight.
        Assert.Equal(["4", "3", "2", "1", "0", "above"], Walk(isBack: true, 6));
        Selection.Clear();
        list.Position = new Vector2(0, 150);
        // With no mark, going back begins with the last row in sight, which is row 3.
        Assert.Equal(["3"], Walk(isBack: true, 1));

        // The last page is locked.
        rows.Find("3")!.Get<Selectable>()!.Interactable = rows.Find("4")!.Get<Selectable>()!.Interactable = false;
        list.Position = Vector2.Zero;
        // Rows 3 and 4 fill the last 200 units, so the list's end has nothing to mark. The way
        // back has to go on to row 2, which is out of sight at position 0.
        Assert.Equal(["above", "2"], [.. Walk(isBack: false, 1), .. Walk(isBack: true, 1)]);

        List<string?> Walk(bool isBack, int steps) => [.. Enumerable.Range(0, steps).Select(_ =>
        {
            Host.Press(Key.Tab, shift: isBack);
            return Selection.Current?.Name;
        })];
    }

    /// <summary>
    /// Two Tabs put the mark on the opener, then a popup on a higher canvas covers it with a sheet
    /// of 400. Once the popup has gone, the mark should return, except when the player has turned
    /// to the mouse meanwhile.
    /// </summary>
    [Theory]
    [InlineData("covered", "opener")]
    [InlineData("taken away", "opener")]
    [InlineData("held", "opener")]
    [InlineData("left with the mouse", null)]
    public void When_a_popup_has_gone_the_mark_is_back_on_what_has_opened_it(string how, string? expected)
    {
        var opener = Place<Selectable>("opener", new Vector2(0, -60), 50).Object;
        Place<Selectable>("first", new Vector2(0, 60), 50);
        Host.Press(Key.Tab);
        Host.Press(Key.Tab);
        Assert.Equal(opener, Selection.Current);

        var popup = new SceneObject("Popup");
        popup.Add<Canvas>().Order = 1;
        if (how == "held")
            popup.Add<Hold>();
        Place<Surface>("sheet", Vector2.Zero, 400, popup);
        Place<Selectable>("close", Vector2.Zero, 50, popup);
        opener.Active = how != "taken away";
        Host.Press(Key.Tab);
        Assert.Equal("close", Selection.Current?.Name);
        if (how == "left with the mouse")
            Host.Tap(Vector2.Zero);
        popup.Destroy();
        Host.Frames();
        // Comes a frame after the popup has gone. For "taken away" the mark therefore has to wait
        // until the opener can take it again.
        opener.Active = true;
        Host.Frames(2);

        Assert.Equal(expected, Selection.Current?.Name);
    }

    /// <summary>
    /// Puts a new object at the given distance from the middle of its parent, or of the canvas if
    /// none is given. Anything but a Surface gets one as well, so that the pointer has something to
    /// meet.
    /// </summary>
    T Place<T>(string name, Vector2 position, float size, SceneObject? parent = null) where T : Component, new()
    {
        var added = new SceneObject(name, parent ?? _canvas);
        added.Transform.Pin(new Vector2(0.5f), position, new Vector2(size));
        if (typeof(T) != typeof(Surface))
            added.Add<Surface>();
        return added.Add<T>();
    }

    /// <summary>
    /// Draws nothing visible; it is there to be hit.
    /// </summary>
    sealed class Surface : Graphic
    {
        protected internal override void Draw(in Brush brush) => brush.Canvas.Clear(SKColors.Transparent);
    }

    sealed class Recorder : Component, IPointerHover, IPointerPress, IPointerClick, ISubmit
    {
        public Action<SceneObject>? OnClick { get; set; }

        public void OnPointerEnter(PointerEvent pointer) => Calls.Add($"{Object.Name} enter");

        public void OnPointerExit(PointerEvent pointer) => Calls.Add($"{Object.Name} exit");

        public void OnPointerDown(PointerEvent pointer) => Calls.Add($"{Object.Name} down");

        public void OnPointerUp(PointerEvent pointer) => Calls.Add($"{Object.Name} up");

        /// <summary>
        /// Writes the click down before the handler runs, as the handler may hide the object.
        /// </summary>
        public void OnPointerClick(PointerEvent pointer)
        {
            Calls.Add($"{Object.Name} click");
            OnClick?.Invoke(Object);
        }

        public void OnSubmit() => Calls.Add($"{Object.Name} submit");
    }

    /// <summary>
    /// Notes the vertical part of a drag only. Being asked by OnMayDrag leaves no line in Calls, so
    /// tests that care set MayDrag.
    /// </summary>
    sealed class DragRecorder : Component, IPointerDrag
    {
        public Action<PointerEvent>? Dragged { get; set; }

        public Action<PointerEvent>? MayDrag { get; set; }

        public void OnMayDrag(PointerEvent pointer) => MayDrag?.Invoke(pointer);

        public void OnBeginDrag(PointerEvent pointer) => Calls.Add($"{Object.Name} begin");

        public void OnDrag(PointerEvent pointer)
        {
            Calls.Add($"{Object.Name} drag {pointer.Delta.Y}");
            Dragged?.Invoke(pointer);
        }

        public void OnEndDrag(PointerEvent pointer) => Calls.Add($"{Object.Name} end");
    }
}
