using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Overlay.Admin;

/// <summary>
/// A page of the makers' tool: its blocks stand below each other, and flow into columns where the window is wide. What does not fit
/// can be scrolled.
/// </summary>
sealed class AdminSheet : Component
{
    public const float Margin = 12;
    const float Gap = 24;
    const float WideFrom = 750;

    Transform _content = null!;

    static float ColumnWidth => AdminBlock.Width + Gap;

    /// <summary>How many columns stand side by side in a window of this width.</summary>
    public static int ColumnsIn(float width) => width < WideFrom ? 1 : (int)((width - 2 * Margin + Gap) / ColumnWidth);

    /// <summary>Where the first column begins.</summary>
    public static float LeftIn(float width) => (width - ColumnsIn(width) * ColumnWidth + Gap) / 2;

    public static AdminSheet Add(Ui ui, string name)
    {
        var sheet = ui.Add<AdminSheet>(name);
        sheet.Transform.Fill();
        sheet._content = new Ui(sheet.Object).Inside("Content").Parent.Transform;
        sheet.Add<ScrollView>().Content = sheet._content;
        return sheet;
    }

    public AdminBlock Block() => new Ui(_content.Object).Add<AdminBlock>();

    /// <summary>Gives each block its place, after one of them has another height.</summary>
    public void Arrange()
    {
        var size = Transform.Size;
        var byPlace = _content.Object.Children.Select(static child => child.Get<AdminBlock>()!).ToLookup(static block => block.IsFoot);
        var blocks = byPlace[false].ToList();
        // The lowest columns that hold everything in its order.
        var limit = blocks.Sum(static block => block.Height) / ColumnsIn(size.X);
        var columns = Split(blocks, limit);
        while (columns.LastOrDefault() >= ColumnsIn(size.X))
            columns = Split(blocks, limit += 8);

        var ends = new float[ColumnsIn(size.X)];
        for (var i = 0; i < blocks.Count; i++)
        {
            ref var y = ref ends[columns[i]];
            var height = blocks[i].Stretches ? MathF.Max(blocks[i].Height, size.Y - y - Margin) : blocks[i].Height;
            Place(blocks[i], LeftIn(size.X) + columns[i] * ColumnWidth, y, height);
            y += height;
        }
        var end = ends.Max();
        foreach (var foot in byPlace[true])
        {
            var top = MathF.Max(end, size.Y - foot.Height - 3);
            Place(foot, LeftIn(size.X), top, foot.Height);
            end = top + foot.Height;
        }
        _content.Size = new Vector2(size.X, MathF.Max(end, size.Y));
        Get<ScrollView>()!.Refresh();
    }

    protected override void OnEnabled() => Arrange();

    protected override void OnResized() => Arrange();

    static void Place(AdminBlock block, float x, float y, float height)
    {
        block.Transform.Pivot = Vector2.UnitY;
        block.Transform.Pin(Vector2.UnitY, new Vector2(x, -y), new Vector2(AdminBlock.Width, height));
    }

    /// <summary>For each block its column, when none may be higher than the limit.</summary>
    static List<int> Split(List<AdminBlock> blocks, float limit)
    {
        var (column, y) = (0, 0f);
        return blocks.ConvertAll(block =>
        {
            if (y > 0 && y + block.Height > limit + 0.5f)
                (column, y) = (column + 1, 0);
            y += block.Height;
            return column;
        });
    }
}
