using System;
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
        var blocks = _content.Object.Children.Select(static child => child.Get<AdminBlock>()!).Where(static block => block.Object.Active && !block.IsFoot).ToList();
        var columns = ColumnsIn(size.X);
        // The lowest columns that hold everything in its order.
        var limit = MathF.Max(blocks.Sum(static block => block.Height) / columns, blocks.Select(static block => block.Height).DefaultIfEmpty().Max());
        while (!Fits(blocks.Select(static block => block.Height), limit, columns))
            limit += 8;

        var (column, y, end) = (0, 0f, 0f);
        foreach (var block in blocks)
        {
            if (y > 0 && y + block.Height > limit + 0.5f && column + 1 < columns)
                (column, y) = (column + 1, 0);
            var height = block.Stretches ? MathF.Max(block.Height, size.Y - y - Margin) : block.Height;
            Place(block, LeftIn(size.X) + column * ColumnWidth, y, height);
            y += height;
            end = MathF.Max(end, y);
        }
        foreach (var foot in _content.Object.Children.Select(static child => child.Get<AdminBlock>()!).Where(static block => block.IsFoot))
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

    static bool Fits(System.Collections.Generic.IEnumerable<float> heights, float limit, int columns)
    {
        var (used, y) = (1, 0f);
        foreach (var height in heights)
        {
            if (y > 0 && y + height > limit + 0.5f)
                (used, y) = (used + 1, 0);
            y += height;
        }
        return used <= columns;
    }
}
