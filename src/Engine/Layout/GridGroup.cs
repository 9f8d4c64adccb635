using System;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>Puts objects into cells of one size, row by row.</summary>
public sealed class GridGroup : LayoutGroup
{
    public Vector2 Cell { get; set; } = new(100);

    public Vector2 Spacing { get; set; }

    /// <summary>How many cells a row has; 0 for as many as fit.</summary>
    public int Columns { get; set; }

    int ColumnsNow => Columns > 0 ? Columns : Math.Max(1, (int)((Inner.X + Spacing.X + 0.01f) / (Cell.X + Spacing.X)));

    private protected override Vector2 Measure()
    {
        for (var i = 0; i < Items.Count; i++)
            Resize(Items[i], Cell);
        var columns = ColumnsNow;
        return Extent(Math.Min(columns, Items.Count), (Items.Count + columns - 1) / columns);
    }

    private protected override void Place(Vector2 content)
    {
        var columns = ColumnsNow;
        var align = new Vector2(Align.X, 1 - Align.Y);
        var corner = new Vector2(Padding.Left, Padding.Top) + (Inner - content) * align;
        for (var i = 0; i < Items.Count; i++)
        {
            // A last row that is not full follows the alignment too.
            var inRow = Math.Min(columns, Items.Count - i / columns * columns);
            var aside = (content.X - Extent(inRow, 1).X) * align.X;
            Put(Items[i], corner + new Vector2(aside, 0) + new Vector2(i % columns, i / columns) * (Cell + Spacing));
        }
    }

    private protected override void AddSettings(ref HashCode inputs)
    {
        inputs.Add(Cell);
        inputs.Add(Spacing);
        inputs.Add(Columns);
    }

    Vector2 Extent(int columns, int rows) => Vector2.Max(new Vector2(columns, rows) * (Cell + Spacing) - Spacing, Vector2.Zero);
}
