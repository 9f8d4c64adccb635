/*
 * Builds the geometry that SvgReader paints with: Path makes an outline in the element's own
 * coordinates, and Gradient makes a colour run with the matrix that brings it into the drawing.
 * Both read their numbers through SvgValues, so a bad value is reported at its attribute. Neither
 * applies the element's transform to the outline; the reader does that afterwards.
 */
using System;
using System.Linq;
using System.Xml.Linq;
using SkiaSharp;

namespace Velk.Content.Pictures;

/// <summary>The outlines and gradients of SVG elements.</summary>
static class SvgShapes
{
    public static SKPath Path(XElement element, SvgValues values)
    {
        // An attribute that is absent counts as 0, while one that cannot be read is a fault.
        float Number(string name) => values.Number(element, name);

        using var path = new SKPathBuilder();
        switch (element.Name.LocalName)
        {
            case "path" when element.Attribute("d") is { } data:
                return SKPath.ParseSvgPathData(data.Value) ?? throw values.Fault(data, "the path cannot be read.");
            case "rect":
                var box = SKRect.Create(Number("x"), Number("y"), Number("width"), Number("height"));
                // One radius alone stands for both, and none is larger than half the side.
                var rx = MathF.Min(values.Number(element, "rx", Number("ry")), box.Width / 2);
                // For a box of 100 by 10 with only rx="20", rx stays 20 and ry falls back to 20
                // but is cut to 5.
                var ry = MathF.Min(values.Number(element, "ry", Number("rx")), box.Height / 2);
                path.AddRoundRect(box, rx, ry);
                break;
            case "circle":
                path.AddCircle(Number("cx"), Number("cy"), Number("r"));
                break;
            case "ellipse":
                path.AddOval(new SKRect(Number("cx") - Number("rx"), Number("cy") - Number("ry"), Number("cx") + Number("rx"), Number("cy") + Number("ry")));
                break;
            case "line":
                path.MoveTo(Number("x1"), Number("y1"));
                path.LineTo(Number("x2"), Number("y2"));
                break;
            // Points need an even count of four numbers or more; five numbers fall through to the
            // fault below, as does a path without "d". Only a polygon is closed.
            case "polygon" or "polyline" when element.Attribute("points") is { } list && values.Numbers(list) is { Length: > 3 } numbers && numbers.Length % 2 == 0:
                path.AddPoly(numbers.Chunk(2).Select(pair => new SKPoint(pair[0], pair[1])).ToArray(), element.Name.LocalName == "polygon");
                break;
            default:
                throw values.Fault(element, $"<{element.Name.LocalName}> cannot be drawn like this; turn it into a path.");
        }
        return path.Detach();
    }

    public static Gradient Gradient(XElement element, SKRect box, SKMatrix matrix, SvgValues values)
    {
        var isRadial = element.Name.LocalName == "radialGradient";
        var usesBox = element.Attribute("gradientUnits")?.Value != "userSpaceOnUse";
        // Coordinates are then shares of the box: with left 10 and width 200, an x of 0.5 lands on
        // 110.
        if (usesBox)
            matrix = matrix.PreConcat(new SKMatrix(box.Width, 0, box.Left, 0, box.Height, box.Top, 0, 0, 1));
        // Joined last, so it acts on the gradient's points first, before the box and the shape's
        // matrix.
        if (element.Attribute("gradientTransform") is { } transform)
            matrix = matrix.PreConcat(values.Transform(transform));

        // A radial gradient is also given by two points, the centre and one a radius to its right.
        var (from, to) = isRadial
            ? (Point("cx", "cy", 0.5f, 0.5f), Point("cx", "cy", 0.5f, 0.5f) + new SKSize(values.Number(element, "r", 0.5f), 0))
            : (Point("x1", "y1", 0, 0), Point("x2", "y2", 1, 0));
        var stops = element.Elements().Select(stop => (values.Number(stop, "offset"), Color(stop))).ToList();
        return stops.Count >= 2 ? new Gradient(isRadial, from, to, matrix, stops) : throw values.Fault(element, "a gradient needs two stops or more.");

        SKPoint Point(string x, string y, float missingX, float missingY) => new(values.Number(element, x, missingX), values.Number(element, y, missingY));

        SKColor Color(XElement stop)
        {
            var color = stop.Attribute("stop-color") is { } attribute ? values.Color(attribute) : SKColors.Black;
            // Adding a half rounds instead of cutting off: an opacity of 0.5 becomes 128.
            return color.WithAlpha((byte)(values.Number(stop, "stop-opacity", 1) * 255 + 0.5f));
        }
    }
}
