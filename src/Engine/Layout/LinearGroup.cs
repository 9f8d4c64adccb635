using System;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>Puts objects in a row or a column.</summary>
public abstract class LinearGroup : LayoutGroup
{
    private protected LinearGroup(Vector2 along) => Along = along;

    public float Spacing { get; set; }

    /// <summary>Makes every object as wide as the column, or as high as the row.</summary>
    public bool Stretches { get; set; }

    /// <summary>The direction in which the objects follow each other, as (1, 0) or (0, 1).</summary>
    Vector2 Along { get; }

    Vector2 Across => Vector2.One - Along;

    private protected override Vector2 Measure()
    {
        var needed = Spacing * Math.Max(0, Items.Count - 1) * Along;
        var grows = 0f;
        for (var i = 0; i < Items.Count; i++)
        {
            var item = Items[i];
            // Stretched first: how high a text becomes depends on its width.
            if (Stretches)
                Resize(item, item.Size * Along + Inner * Across);
            var size = PreferredSize(item);
            if (Stretches)
                size = size * Along + Inner * Across;
            if (GrowOf(item) is > 0 and var grow)
            {
                size *= Across;
                grows += grow;
            }
            else
            {
                Resize(item, size);
            }
            needed += size * Along;
            needed = needed * Along + Vector2.Max(needed, size) * Across;
        }
        if (grows <= 0)
            return needed;

        var left = Vector2.Max(Inner - needed, Vector2.Zero) * Along;
        for (var i = 0; i < Items.Count; i++)
        {
            if (GrowOf(Items[i]) is > 0 and var grow)
                Resize(Items[i], left * grow / grows + Items[i].Size * Across);
        }
        return needed + left;
    }

    static float GrowOf(Transform item) => item.Object.Get<LayoutItem>()?.Grow ?? 0;

    private protected override void Place(Vector2 content)
    {
        var align = new Vector2(Align.X, 1 - Align.Y);
        var pen = new Vector2(Padding.Left, Padding.Top) + (Inner - content) * align * Along;
        for (var i = 0; i < Items.Count; i++)
        {
            var size = Items[i].Size;
            Put(Items[i], pen + (Inner - size) * align * Across);
            pen += (size + new Vector2(Spacing)) * Along;
        }
    }

    private protected override void AddSettings(ref HashCode inputs) => inputs.Add(Spacing);
}

/// <summary>Puts objects side by side.</summary>
public sealed class HorizontalGroup() : LinearGroup(Vector2.UnitX);

/// <summary>Puts objects below each other.</summary>
public sealed class VerticalGroup() : LinearGroup(Vector2.UnitY);
