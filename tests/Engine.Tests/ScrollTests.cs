using System;
using System.Collections.Generic;
using System.IO;
using System.Numerics;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class ScrollTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory("velk").FullName;
    readonly HeadlessHost _host;
    readonly ScrollView _view;
    readonly ScrollList _list;
    readonly List<int> _clicked = [];
    int _made;

    public ScrollTests()
    {
        _host = new HeadlessHost(new AppDefinition(), new AppOptions { DataFolder = _folder });
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var list = new SceneObject("List", canvas);
        list.Transform.Size = new Vector2(200, 400);
        _list = list.Add<ScrollList>();
        _view = list.Get<ScrollView>()!;
        _list.RowHeight = 40;
        var row = new Template<Row>("Row", (row, _) =>
        {
            _made++;
            row.Add<HitArea>();
            row.Clicked = _clicked.Add;
        });
        _list.Show(10_000, row, (row, index) => row.Index = index);
    }

    public void Dispose()
    {
        _host.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Ten_thousand_rows_are_shown_by_a_dozen()
    {
        _list.ScrollTo(9_999, glides: false);
        _host.Frames();

        Assert.Equal(11, _made);
        Assert.Equal(10_000 * 40 - 400, _view.Position.Y);
        _host.Tap(new Vector2(0, -190));
        Assert.Equal([9_999], _clicked);

        _list.SetCount(3);
        _host.Tap(new Vector2(0, 190));
        _host.Tap(new Vector2(0, -190));
        Assert.Equal([9_999, 0], _clicked);
    }

    [Fact]
    public void A_fling_runs_on_and_a_press_stops_it_without_a_click()
    {
        _host.Press(new Vector2(0, -150));
        for (var y = -150; y <= 150; y += 50)
        {
            _host.Move(new Vector2(0, y));
            _host.Frames();
        }
        var dragged = _view.Position.Y;
        _host.Release(new Vector2(0, 150));
        _host.Run(0.2);
        Assert.Equal(300, dragged);
        Assert.True(_view.Position.Y > 500);

        _host.Tap(Vector2.Zero);
        var stopped = _view.Position.Y;
        _host.Run(1);
        Assert.Equal(stopped, _view.Position.Y);
        Assert.Empty(_clicked);
    }

    [Fact]
    public void Pulled_beyond_its_end_the_list_comes_back_and_the_wheel_goes_by_notches()
    {
        _host.Press(Vector2.Zero);
        _host.Move(new Vector2(0, -100));
        _host.Frames();
        Assert.InRange(_view.Position.Y, -100, -50);
        _host.Run(0.5);
        _host.Release(new Vector2(0, -100));
        _host.Run(1);
        Assert.Equal(0, _view.Position.Y);

        Input.Post(new InputEvent(InputKind.Scroll) { Position = Screen.ToPixels(Vector2.Zero), Scroll = new Vector2(0, -2) });
        _host.Run(1);
        Assert.Equal(120, _view.Position.Y);
    }

    sealed class Row : Component, IPointerClick
    {
        public int Index { get; set; }

        public Action<int> Clicked { get; set; } = _ => { };

        public void OnPointerClick(PointerEvent pointer) => Clicked(Index);
    }
}
