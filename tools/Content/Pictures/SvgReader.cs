/*
 * Turns one SVG file into a Drawing, a flat list of marks in document order. Read gathers the
 * elements by id and fixes the frame; Children and Element then walk down the tree, carrying the
 * style and matrix built up so far. Shape adds the marks, and what concerns a whole element is
 * applied afterwards to the marks from its first one on. SvgStyle, SvgValues and SvgShapes read
 * the attributes, outlines and gradients. A fault ends the reading with a ContentException that
 * names its place.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Velk.Content.Pictures;

/// <summary>Reads the part of SVG that our drawings use, and names whatever lies outside it instead of drawing it wrongly.</summary>
public sealed class SvgReader(SourceFile file)
{
    /// <summary>A group with such a name can be moved on its own in the game.</summary>
    const string LayerMark = "layer-";

    const string DataMark = "data-";

    /// <summary>
    /// Read fills this and never empties it, so a reader serves for one Read: a second would meet
    /// the same ids again and report them as used twice.
    /// </summary>
    readonly Dictionary<string, XElement> _named = [];
    Drawing _drawing = new(default);

    /// <summary>Reads the whole drawing, or what one of its views shows.</summary>
    public Drawing Read(string? view = null)
    {
        XElement root;
        try
        {
            // Faults found later take their line and column from the information kept here.
            root = XDocument.Parse(file.Text(), LoadOptions.SetLineInfo | LoadOptions.PreserveWhitespace).Root!;
        }
        catch (XmlException exception)
        {
            throw new ContentException(file.Fault(exception.LineNumber, exception.LinePosition, exception.Message));
        }
        foreach (var element in root.Descendants())
        {
            if (element.Attribute("id") is { } id && !_named.TryAdd(id.Value, element))
                throw Fault(id, $"the id \"{id.Value}\" is used twice.");
        }

        var values = new SvgValues(file);
        // A view lends only its viewBox; the walk still starts at the root. With "10 20 300 200"
        // the drawing is 300 by 200, and the shift by -10 and -20 brings the point 10, 20 to 0, 0.
        // Marks outside the frame are kept.
        var frame = view == null ? root : _named.GetValueOrDefault(view) ?? throw Fault(root, $"the drawing needs a <view id=\"{view}\">.");
        if (frame.Attribute("viewBox") is not { } viewBox || values.Numbers(viewBox) is not [var left, var top, > 0 and var width, > 0 and var height])
            throw Fault(frame, "the drawing needs a viewBox: left, top, width and height.");
        _drawing = new Drawing(new SKSize(width, height));
        // An attribute data-speed="3" on the root becomes Data["speed"] = 3; anything but one
        // number is a fault.
        foreach (var number in root.Attributes().Where(attribute => attribute.Name.LocalName.StartsWith(DataMark, StringComparison.Ordinal)))
            _drawing.Data[number.Name.LocalName[DataMark.Length..]] = values.Number(number);
        Children(root, new SvgStyle(values).With(root), SKMatrix.CreateTranslation(-left, -top));
        return _drawing;
    }

    void Children(XElement parent, SvgStyle style, SKMatrix matrix)
    {
        foreach (var element in parent.Elements().Where(element => element.Name.Namespace == parent.Name.Namespace))
        {
            // These hold definitions or words, which are not drawn where they stand but reached by
            // name, if at all.
            if (element.Name.LocalName is not ("defs" or "clipPath" or "linearGradient" or "radialGradient" or "view" or "title" or "desc" or "metadata"))
                Element(element, style.With(element), matrix);
        }
    }

    void Element(XElement element, SvgStyle style, SKMatrix matrix)
    {
        var first = _drawing.Marks.Count;
        // The element's own transform works first, then those of the groups around it.
        matrix = matrix.PreConcat(style.Transform);
        if (element.Name.LocalName == "g")
            Children(element, style, matrix);
        else
            Shape(element, style, matrix);

        // The marks from first on are exactly those this element and its children added, so
        // nothing drawn earlier is touched.
        _drawing.Fade(first, style.Opacity);
        if (style.ClipName is { } clip)
            _drawing.Clip(first, ClipPath(clip, matrix));
        if (element.Attribute("id")?.Value is { } id && id.StartsWith(LayerMark, StringComparison.Ordinal))
            _drawing.Layers.Add(new Layer(id[LayerMark.Length..], first, _drawing.Marks.Count));
    }

    void Shape(XElement element, SvgStyle style, SKMatrix matrix)
    {
        var path = SvgShapes.Path(element, style.Values);
        path.FillType = style.FillRule;
        // The fill goes in before the line, so that the line lies on top.
        if (style.Fill is { } fill)
            _drawing.Marks.Add(new PathMark(Moved(path, matrix), Ink(fill, style.FillOpacity, path, style, matrix)));
        if (style.Stroke is not { } stroke || style.Line is not { Width: > 0 } line)
            return;

        var ink = Ink(stroke, style.StrokeOpacity, path, style, matrix);
        var scale = MathF.Sqrt(MathF.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        // Even means that both axes stay at right angles and are equally long; mirroring is
        // allowed. Under scale(2, 3) the scale is √6, about 2.45, but the first axis is 2 long, so
        // it is refused.
        var isEven = MathF.Abs(matrix.ScaleX * matrix.SkewX + matrix.SkewY * matrix.ScaleY) < 1e-3f * scale * scale
            && MathF.Abs(MathF.Sqrt(matrix.ScaleX * matrix.ScaleX + matrix.SkewY * matrix.SkewY) - scale) < 1e-3f * scale;
        if (!isEven)
            throw Fault(element, "a line that is scaled unevenly has no single width; scale the shape itself.");
        _drawing.Marks.Add(new PathMark(Moved(path, matrix), ink with { Line = line.Scaled(scale) }));
    }

    Ink Ink(XAttribute paint, float opacity, SKPath path, SvgStyle style, SKMatrix matrix)
    {
        if (SvgValues.Reference(paint.Value) is not { } name)
            return new Ink(style.Values.Color(paint), null, null).Faded(opacity);
        if (!_named.TryGetValue(name, out var element) || element.Name.LocalName is not ("linearGradient" or "radialGradient"))
            throw Fault(paint, $"there is no gradient \"{name}\".");
        // The box is measured before the shape is moved, because the matrix moves the gradient
        // along with it.
        return new Ink(SKColors.White, SvgShapes.Gradient(element, path.TightBounds, matrix, style.Values), null).Faded(opacity);
    }

    SKPath ClipPath(XAttribute clip, SKMatrix matrix)
    {
        if (SvgValues.Reference(clip.Value) is not { } name || !_named.TryGetValue(name, out var element) || element.Name.LocalName != "clipPath")
            throw Fault(clip, $"there is no clipPath \"{clip.Value}\".");
        // The matrix already holds the clipped element's own transform, so the clip moves with it.
        // Overlapping shapes merge into one outline.
        var whole = new SKPath();
        foreach (var shape in element.Elements())
        {
            var path = SvgShapes.Path(shape, new SvgValues(file));
            whole = whole.Op(Moved(path, matrix), SKPathOp.Union) ?? throw Fault(shape, "this shape cannot be used to clip.");
        }
        return whole;
    }

    /// <summary>
    /// The given path stays as it is, since Shape needs it again for the line and for measuring
    /// gradients.
    /// </summary>
    static SKPath Moved(SKPath path, SKMatrix matrix)
    {
        var moved = new SKPath();
        path.Transform(matrix, moved);
        return moved;
    }

    ContentException Fault(IXmlLineInfo place, string message) => new(file.Fault(place.LineNumber, place.LinePosition, message));
}
