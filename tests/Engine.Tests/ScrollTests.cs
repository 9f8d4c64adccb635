/*
 * Checks a list of 10,000 rows, each 40 high, in a view of 400: how few rows it makes, and how
 * keys, drags, flings and the wheel move it. The constructor builds the list, tests send input
 * through Host, and _view.Position.Y tells the distance scrolled from the top. Clicked rows report
 * their index to _clicked.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class ScrollTests : IDisposable
{
    readonly HeadlessProgram _program = new();
    readonly ScrollView _view;
    readonly ScrollList _list;
    readonly List<int> _clicked = [];
    int _made;

    HeadlessHost Host => _program.Host;

    public ScrollTests()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var list = new SceneObject("List", canvas);
        list.Transform.Size = new Vector2(200, 400);
        _list = list.Add<ScrollList>();
        _view = list.Get<ScrollView>()!;
        _list.RowHeight = 40;
        var row = new Template<Row>("Row", (row, _) =>
        {
            // Counts rows made, not rows shown: a row that is used again only gets a new index
            // from the action given to Show.
            _made++;
            row.Add<HitArea>();
            row.Clicked = _clicked.Add;
        });
        _list.Show(10_000, row, (row, index) => row.Index = index);
    }

    public void Dispose() => _program.Dispose();

    [Fact]
    public void Ten_thousand_rows_are_shown_by_a_dozen()
    {
        _list.ScrollTo(9_999, glides: false);
        Host.Frames();

        // Ten rows fill 400, and one more is needed when the edges cut through rows.
        Assert.Equal(11, _made);
        Assert.Equal(10_000 * 40 - 400, _view.Position.Y);
        Host.Tap(new Vector2(0, -190));
        Assert.Equal([9_999], _clicked);

        _list.SetCount(3);
        // Three rows are 120 high and the list is back at its top, so this tap meets row 0 and the
        // next one falls below the last row.
        Host.Tap(new Vector2(0, 190));
        Host.Tap(new Vector2(0, -190));
        Assert.Equal([9_999, 0], _clicked);
    }

    [Fact]
    public void Keys_walk_through_a_long_list_and_bring_each_row_into_sight()
    {
        _list.Show(10_000, new Template<Selectable>("Row", static (row, _) => row.Add<HitArea>()), static (row, index) => row.Object.Name = $"{index}");
        Host.Frames();
        // A key that is held repeats faster than the list glides.
        for (var i = 0; i < 30; i++)
            Walk(Key.Tab, i);
        Host.Run(0.5);
        // Row 29 reaches from 1160 to 1200. It is wholly in sight from position 800, where its
        // lower edge fits, to 1160, where its upper edge does.
        Assert.InRange(_view.Position.Y, 30 * 40 - 400, 29 * 40);
        for (var i = 28; i >= 0; i--)
            Walk(Key.Up, i);
        Host.Run(0.5);
        Assert.Equal(0, _view.Position.Y);

        Host.Press(Key.PageDown);
        Host.Run(0.5);
        Assert.InRange(_view.Position.Y, 200, 400);

        void Walk(Key key, int row)
        {
            Host.Press(key);
            Assert.Equal($"{row}", Selection.Current?.Name);
        }
    }

    [Fact]
    public void A_fling_runs_on_and_a_press_stops_it_without_a_click()
    {
        Host.Press(new Vector2(0, -150));
        for (var y = -150; y <= 150; y += 50)
        {
            Host.Move(new Vector2(0, y));
            Host.Frames();
        }
        var dragged = _view.Position.Y;
        Host.Release(new Vector2(0, 150));
        Host.Run(0.2);
        // While pressed the list follows the finger exactly: from -150 to 150 is 300.
        Assert.Equal(300, dragged);
        Assert.True(_view.Position.Y > 500);

        // Comes while the list still runs, so it stops the list and does not count as a click on
        // the row it meets.
        Host.Tap(Vector2.Zero);
        var stopped = _view.Position.Y;
        Host.Run(1);
        Assert.Equal(stopped, _view.Position.Y);
        Assert.Empty(_clicked);
    }

    [Fact]
    public void Pulled_beyond_its_end_the_list_comes_back_and_the_wheel_goes_by_notches()
    {
        Host.Press(Vector2.Zero);
        Host.Move(new Vector2(0, -100));
        Host.Frames();
        // Beyond the end the list gives way by less than the finger's 100.
        Assert.InRange(_view.Position.Y, -100, -50);
        Host.Run(0.5);
        Host.Release(new Vector2(0, -100));
        Host.Run(1);
        Assert.Equal(0, _view.Position.Y);

        Input.Post(new InputEvent(InputKind.Scroll) { Position = Screen.ToPixels(Vector2.Zero), Scroll = new Vector2(0, -2) });
        Host.Run(1);
        // Two notches towards the end make 120, so 60 for each.
        Assert.Equal(120, _view.Position.Y);
    }

    sealed class Row : Component, IPointerClick
    {
        public int Index { get; set; }

        public Action<int> Clicked { get; set; } = _ => { };

        public void OnPointerClick(PointerEvent pointer) => Clicked(Index);
    }
}
