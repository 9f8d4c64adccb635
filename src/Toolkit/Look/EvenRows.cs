using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Breaks texts the way a typesetter would.</summary>
public static class EvenRows
{
    const int Steps = 8;

    /// <summary>Gives the label the room of its text in rows of about the same length, none longer than the width.</summary>
    public static Label InEvenRows(this Label label, float width)
    {
        label.Style = label.Style with { Wraps = true };
        var height = label.Layout.Measure(width).Y;
        // The narrowest room that needs no row more.
        var (tooNarrow, fitting) = (0f, width);
        for (var i = 0; i < Steps; i++)
        {
            var middle = (tooNarrow + fitting) / 2;
            if (label.Layout.Measure(middle).Y > height + 0.1f)
                tooNarrow = middle;
            else
                fitting = middle;
        }
        label.Transform.SizeDelta = new Vector2(fitting, height);
        return label;
    }
}
