/*
 * Carries the paint settings down the tree as a record that is never changed, only copied.
 * SvgReader starts with one for the root and calls With for each element it draws, so a child
 * begins with what its group had and siblings cannot affect each other. Opacity, transform and
 * clip start afresh at every element, because the reader applies them itself to all that the
 * element contains.
 */
using System.Linq;
using System.Xml.Linq;
using SkiaSharp;

namespace Velk.Content.Pictures;

/// <summary>How an element is painted: what it says itself, and what it has from the groups around it.</summary>
public sealed record SvgStyle(SvgValues Values)
{
    /// <summary>
    /// An attribute rather than a colour, so that the default takes the same way through the reader
    /// as a fill that was written down.
    /// </summary>
    static readonly XAttribute Black = new("fill", "#000000");

    /// <summary>
    /// Null means no fill at all, which only "none" brings about. The value stays unread until a
    /// shape is painted, as it may be a colour or the name of a gradient.
    /// </summary>
    public XAttribute? Fill { get; private init; } = Black;
    public float FillOpacity { get; private init; } = 1;
    public SKPathFillType FillRule { get; private init; } = SKPathFillType.Winding;
    public XAttribute? Stroke { get; private init; }
    public float StrokeOpacity { get; private init; } = 1;
    public Line Line { get; private init; } = new(1, SKStrokeCap.Butt, SKStrokeJoin.Miter, 4, [], 0);

    // These belong to the element alone.
    public float Opacity { get; private init; } = 1;
    public SKMatrix Transform { get; private init; } = SKMatrix.Identity;
    public XAttribute? ClipName { get; private init; }

    public SvgStyle With(XElement element)
    {
        // A group at opacity 0.5 fades all its marks once; if its children inherited the value,
        // the same marks would be faded twice.
        var style = this with { Opacity = 1, Transform = SKMatrix.Identity, ClipName = null };
        // Attributes with a prefix, such as those an editor adds, are passed over. Their order
        // matters only for fill-rule and clip-rule, which share one value, so the later wins.
        return element.Attributes().Where(attribute => attribute.Name.Namespace == XNamespace.None).Aggregate(style, (so, attribute) => so.With(attribute));
    }

    /// <summary>
    /// Each case returns a copy with one value replaced. Names not listed, such as id or the
    /// measures of a shape, leave the style alone, while those that would change the picture in
    /// ways not drawn are faults.
    /// </summary>
    SvgStyle With(XAttribute attribute) => attribute.Name.LocalName switch
    {
        "fill" => this with { Fill = attribute.Value == "none" ? null : attribute },
        "fill-opacity" => this with { FillOpacity = Values.Number(attribute) },
        "fill-rule" or "clip-rule" => this with { FillRule = Values.Choice(attribute, ("nonzero", SKPathFillType.Winding), ("evenodd", SKPathFillType.EvenOdd)) },
        "stroke" => this with { Stroke = attribute.Value == "none" ? null : attribute },
        "stroke-opacity" => this with { StrokeOpacity = Values.Number(attribute) },
        "stroke-width" => this with { Line = Line with { Width = Values.Number(attribute) } },
        "stroke-miterlimit" => this with { Line = Line with { Miter = Values.Number(attribute) } },
        "stroke-dashoffset" => this with { Line = Line with { DashStart = Values.Number(attribute) } },
        "stroke-dasharray" => this with { Line = Line with { Dashes = attribute.Value == "none" ? [] : Paired(Values.Numbers(attribute)) } },
        "stroke-linecap" => this with
        {
            Line = Line with { Cap = Values.Choice(attribute, ("butt", SKStrokeCap.Butt), ("round", SKStrokeCap.Round), ("square", SKStrokeCap.Square)) },
        },
        "stroke-linejoin" => this with
        {
            Line = Line with { Join = Values.Choice(attribute, ("miter", SKStrokeJoin.Miter), ("round", SKStrokeJoin.Round), ("bevel", SKStrokeJoin.Bevel)) },
        },
        "opacity" => this with { Opacity = Values.Number(attribute) },
        "transform" => this with { Transform = Values.Transform(attribute) },
        "clip-path" => this with { ClipName = attribute },
        "style" or "class" or "filter" or "mask" or "marker-start" or "marker-end" =>
            throw Values.Fault(attribute, $"\"{attribute.Name}\" is not drawn; save the drawing as plain SVG with presentation attributes."),
        _ => this,
    };

    // An odd list of dashes is run through twice.
    static float[] Paired(float[] dashes) => dashes.Length % 2 == 0 ? dashes : [.. dashes, .. dashes];
}
