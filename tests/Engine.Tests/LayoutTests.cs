/*
 * Checks the places and sizes that rows, columns and grids give to the objects inside them. Group
 * and Item build the tree on a canvas, a frame lets the groups arrange it, and Middle reads the
 * result. Expected numbers follow from size, padding and spacing, measured from the middle of the
 * canvas with y upwards.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Xunit;

namespace Velk.Tests.Engine;

public sealed class LayoutTests : IDisposable
{
    readonly HeadlessProgram _program = new();
    readonly SceneObject _canvas;

    HeadlessHost Host => _program.Host;

    public LayoutTests()
    {
        _canvas = new SceneObject("Canvas");
        _canvas.Add<Canvas>();
    }

    public void Dispose() => _program.Dispose();

    [Fact]
    public void A_row_places_its_objects_lets_one_grow_and_closes_the_gap_of_a_hidden_one()
    {
        var row = Group<HorizontalGroup>(200, 50);
        row.Spacing = 10;
        row.Padding = new Border(5);
        // The row has 200 - 2 * 5 = 190 inside. Two gaps of 10 and the fixed 20 and 40 leave 110
        // for the one that grows. The first runs from -95 to -75, so its middle is -85. With it
        // hidden, one gap goes too: 190 - 40 - 10 = 140.
        var (first, second, third) = (Item(row, 20, 20), Item(row, 30, 30), Item(row, 40, 40));
        second.Add<LayoutItem>().Grow = 1;

        Host.Frames();
        Assert.Equal(new Vector2(-85, 0), Middle(first));
        Assert.Equal(110, second.Transform.Size.X);
        Assert.Equal(new Vector2(75, 0), Middle(third));

        first.Active = false;
        Host.Frames();
        Assert.Equal(140, second.Transform.Size.X);
    }

    [Fact]
    public void Nested_columns_grow_with_what_they_hold()
    {
        var outer = Group<VerticalGroup>(100, 0);
        outer.FitsHeight = true;
        outer.Spacing = 5;
        var inner = new SceneObject("Inner", outer.Object).Add<VerticalGroup>();
        inner.FitsHeight = inner.FitsWidth = true;
        inner.Padding = new Border(2);
        Item(inner, 30, 20);
        Item(outer, 50, 10);
        Host.Frames();
        // The inner column is 20 high plus 2 of padding on either side, which makes 24.
        Assert.Equal(24 + 5 + 10, outer.Transform.Size.Y);

        Item(inner, 60, 20);
        // One frame has to be enough for the growth of the inner column to reach the outer one. It
        // has no spacing, so it is 2 * 20 + 4 = 44 high, and 60 + 4 = 64 wide.
        Host.Frames();
        Assert.Equal(new Vector2(64, 44), inner.Transform.Size);
        Assert.Equal(44 + 5 + 10, outer.Transform.Size.Y);
    }

    [Fact]
    public void A_grid_fills_its_width_and_aligns_the_last_row()
    {
        var grid = Group<GridGroup>(100, 0);
        grid.Cell = new Vector2(30);
        grid.Spacing = new Vector2(5);
        grid.FitsHeight = true;
        var items = new SceneObject[4];
        for (var i = 0; i < items.Length; i++)
            items[i] = Item(grid, 1, 1);

        // Three cells of 30 with two gaps of 5 fill the width of 100, so the fourth starts a
        // second row and is centred there. Two rows and a gap make 65, and the first cell's middle
        // is 65 / 2 - 15 = 17.5 above the centre.
        Host.Frames();

        Assert.Equal(65, grid.Transform.Size.Y);
        Assert.Equal(new Vector2(-35, 17.5f), Middle(items[0]));
        Assert.Equal(new Vector2(0, -17.5f), Middle(items[3]));
    }

    [Fact]
    public void An_object_may_be_moved_about_until_the_group_has_a_reason_to_arrange()
    {
        var row = Group<HorizontalGroup>(100, 100);
        var item = Item(row, 10, 10);
        Host.Frames();

        item.Transform.AnchoredPosition += new Vector2(0, 7);
        Host.Frames(2);
        Assert.Equal(new Vector2(0, 7), Middle(item));

        // A new object is a reason to arrange, and the shift of 7 is lost. Two items of 10 side by
        // side have their middles at -5 and 5.
        Item(row, 10, 10);
        Host.Frames();
        Assert.Equal(new Vector2(-5, 0), Middle(item));
    }

    T Group<T>(float width, float height) where T : LayoutGroup, new()
    {
        var added = new SceneObject("Group", _canvas);
        added.Transform.Size = new Vector2(width, height);
        return added.Add<T>();
    }

    static SceneObject Item(LayoutGroup group, float width, float height)
    {
        var item = new SceneObject("Item", group.Object);
        item.Transform.Size = new Vector2(width, height);
        return item;
    }

    /// <summary>
    /// Rounded to hundredths, so the exact comparisons do not fail on floating-point noise.
    /// </summary>
    static Vector2 Middle(SceneObject item) => Vector2.Round(item.Transform.ToWorld(item.Transform.Rect.Center) * 100) / 100;
}
