/*
 * Checks a scrolling list that creates rows only near its viewport and likes to rest where a row
 * begins. The constructor sets up a list 300 high with gaps of 10; Rows supplies items that note
 * their creation and release in _alive, and Drag plays a finger. Positions are exact sums of row
 * heights and gaps, so a change to either constant changes the expected numbers.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Scrolling;
using Xunit;

namespace Velk.Tests.Toolkit.Scrolling;

public sealed class DynamicScrollTests : IDisposable
{
    readonly HeadlessProgram _program = new();
    /// <summary>
    /// Indices of the rows that exist right now, kept by the two callbacks in Rows.
    /// </summary>
    readonly HashSet<int> _alive = [];
    readonly DynamicScroll _list;

    public DynamicScrollTests()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var list = new SceneObject("List", canvas);
        list.Transform.Size = new Vector2(200, 300);
        _list = list.Add<DynamicScroll>();
        _list.ItemSpacing = 10;
        _program.Host.Frames();
    }

    float Position => _list.Physics.Position;

    public void Dispose() => _program.Dispose();

    [Fact]
    public void Only_rows_near_the_viewport_exist_and_all_are_given_back()
    {
        // Rows of 50 and 100 in turn: a pair takes 170.
        _list.SetItems(Rows(1000, i => i % 2 == 0 ? 50 : 100));
        // Rows 0 to 3 begin within the first 300; rows 4 and 5 are kept ready below.
        Assert.Equal(Enumerable.Range(0, 6), _alive.Order());

        _list.ScrollTo(500, animated: false);
        _program.Host.Frames();
        // Row 500 has 250 pairs before it. Rows 500 to 503 fill the viewport, and the range below
        // allows for spare ones on both sides.
        Assert.Equal(250 * 170, Position);
        Assert.InRange(_alive.Count, 7, 9);
        Assert.True(_alive.Min() < 500 && _alive.Max() > 503);

        _list.ScrollTo(999, animated: true);
        _program.Host.Run(0.3);
        // The last row cannot reach the top. The list stops at its end: 500 pairs, less the gap
        // after the last row, less the viewport.
        Assert.Equal(500 * 170 - 10 - 300, Position);

        // Switching the list off releases its rows at once; they are made again when it is
        // switched on.
        _list.Enabled = false;
        Assert.Empty(_alive);
        _list.Enabled = true;
        _program.Host.Frames();
        Assert.Contains(999, _alive);
        _list.SetItems(Rows(2, _ => 50));
        Assert.Equal([0, 1], _alive.Order());
        Assert.Equal(0, Position);
    }

    [Fact]
    public void A_fling_ends_where_a_row_begins_unless_the_finger_rested()
    {
        _list.SetItems(Rows(1000, _ => 70));
        Drag(rest: 0);
        Assert.True(Position > 400);
        // Row and gap take 80, so a multiple of 80 is the start of a row. The finger moved 180,
        // and the rest of the more than 400 comes from the fling.
        Assert.Equal(0, Position % 80);

        _list.ScrollToTop(animated: false);
        Drag(rest: 0.5);
        Assert.Equal(160, Position);
    }

    [Fact]
    public void A_tap_does_not_leave_the_list_between_two_rows()
    {
        _list.SetItems(Rows(1000, _ => 70));
        _list.ScrollTo(5, animated: true);
        _program.Host.Run(0.1);
        // Makes sure the touch below really catches the list between two rows.
        Assert.NotEqual(0, Position % 80);

        _program.Host.Press(Vector2.Zero);
        _program.Host.Frames();
        _program.Host.Release(Vector2.Zero);
        _program.Host.Run(0.5);
        // The touch interrupts the movement, and the list then settles at row 5, 5 * 80 = 400.
        Assert.Equal(400, Position);
    }

    /// <summary>
    /// Rows of 70 begin every 80, so a turn of 60 goes on to 80. Rows of 290 begin every 300, and
    /// there the list stays at 60; going back to 0 would hold it at that row for good.
    /// </summary>
    [Theory]
    [InlineData(70, 80)]
    [InlineData(290, 60)]   // a row that is higher than a notch of the wheel can be left too
    public void The_wheel_stops_where_a_row_begins(float height, float position)
    {
        _list.SetItems(Rows(100, _ => height));
        _list.Physics.Glide(60);
        _program.Host.Run(0.5);
        Assert.Equal(position, Position);

        _list.Physics.Glide(1_000_000);
        _program.Host.Run(0.5);
        // A far too large turn is cut off at the end of the list.
        Assert.Equal(_list.Physics.End, Position);
    }

    [Fact]
    public void A_row_that_grows_moves_nothing_that_can_be_seen()
    {
        _list.SetItems(Rows(100, _ => 70));
        _list.ScrollTo(10, animated: false);

        _list.UpdateItemHeight(3, 130);
        // Row 10 begins at 800. Row 3 above it grows by 60, so the position moves along to 860 and
        // the same rows stay in view.
        Assert.Equal(860, Position);
        _list.UpdateItemHeight(12, 130);
        Assert.Equal(860, Position);
        // The rows end at 99, so index 100 is ignored and does not throw.
        _list.UpdateItemHeight(100, 130);
        Assert.Equal(860, Position);
    }

    void Drag(double rest)
    {
        _program.Host.Press(new Vector2(0, -100));
        // Nine steps of 20 with a frame after each, so the list sees a steady movement. `rest` is
        // the time the finger then stays down before it lets go.
        for (var y = -80; y <= 80; y += 20)
        {
            _program.Host.Move(new Vector2(0, y));
            _program.Host.Frames();
        }
        _program.Host.Run(rest);
        _program.Host.Release(new Vector2(0, 80));
        _program.Host.Run(0.5);
    }

    DynamicScrollItem[] Rows(int count, Func<int, float> size) => [.. Enumerable.Range(0, count).Select(i => new DynamicScrollItem(
        () =>
        {
            // Add returns false for an index already present, so a row made twice without a
            // release fails right here; Remove below catches a double release in the same way.
            Assert.True(_alive.Add(i));
            return new SceneObject($"Row {i}").Transform;
        },
        row =>
        {
            Assert.True(_alive.Remove(i));
            row.Object.Destroy();
        },
        size(i)))];
}
