/*
 * Turns the text of attributes into numbers, colours, matrices and choices for the reader, the
 * styles and the shapes. Nearly all of it rests on the private Numbers, which splits a text and
 * reads its parts; the public methods then check how many there are. Each fault carries the
 * attribute's line and column, so it can be found in the drawing.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using SkiaSharp;

namespace Velk.Content.Pictures;

/// <summary>Reads the values of SVG attributes; a value that cannot be read is a fault at its place.</summary>
public sealed partial class SvgValues(SourceFile file)
{
    /// <summary>
    /// Only an absent attribute gives the fallback; an empty one is a fault, as it holds no number.
    /// </summary>
    public float Number(XElement element, string name, float missing = 0) =>
        element.Attribute(name) is { } attribute ? Number(attribute) : missing;

    /// <summary>
    /// Both "10px" and "1 2" are refused.
    /// </summary>
    public float Number(XAttribute attribute) =>
        Numbers(attribute) is [var number] ? number : throw Fault(attribute, $"\"{attribute.Value}\" is not one plain number.");

    public float[] Numbers(XAttribute attribute) => Numbers(attribute, attribute.Value);

    /// <summary>Reads "#RRGGBB" or "#RGB".</summary>
    public SKColor Color(XAttribute attribute) =>
        attribute.Value is ['#', ..] and { Length: 4 or 7 } && SKColor.TryParse(attribute.Value, out var color)
            ? color
            : throw Fault(attribute, $"\"{attribute.Value}\" is no colour; write #RRGGBB.");

    /// <summary>
    /// Steps are joined from left to right, so the rightmost acts first: "translate(10, 0)
    /// scale(2)" takes x = 3 to 6 and then to 16.
    /// </summary>
    public SKMatrix Transform(XAttribute attribute)
    {
        var matrix = SKMatrix.Identity;
        var rest = attribute.Value;
        foreach (Match step in TransformStep().Matches(attribute.Value))
        {
            // Whatever no step accounts for stays in the rest and is reported at the end, so a
            // misspelt piece cannot slip by unnoticed.
            rest = rest.Replace(step.Value, "");
            // The name and the count of numbers choose the case together, so rotate with two
            // numbers is a fault. SVG lists a matrix by columns and SKMatrix takes rows, hence a,
            // c, e before b, d, f.
            matrix = matrix.PreConcat((step.Groups[1].Value, Numbers(attribute, step.Groups[2].Value)) switch
            {
                ("translate", [var x]) => SKMatrix.CreateTranslation(x, 0),
                ("translate", [var x, var y]) => SKMatrix.CreateTranslation(x, y),
                ("scale", [var both]) => SKMatrix.CreateScale(both, both),
                ("scale", [var x, var y]) => SKMatrix.CreateScale(x, y),
                ("rotate", [var angle]) => SKMatrix.CreateRotationDegrees(angle),
                ("rotate", [var angle, var x, var y]) => SKMatrix.CreateRotationDegrees(angle, x, y),
                ("matrix", [var a, var b, var c, var d, var e, var f]) => new SKMatrix(a, c, e, b, d, f, 0, 0, 1),
                _ => throw Fault(attribute, $"\"{step.Value}\" is not understood; use translate, scale, rotate or matrix."),
            });
        }
        return string.IsNullOrWhiteSpace(rest.Replace(',', ' ')) ? matrix : throw Fault(attribute, $"\"{rest.Trim()}\" is no transformation.");
    }

    /// <summary>
    /// Words must match exactly, capitals included, and the fault lists the allowed ones.
    /// </summary>
    public T Choice<T>(XAttribute attribute, params (string Word, T Value)[] choices)
    {
        foreach (var (word, value) in choices)
        {
            if (word == attribute.Value)
                return value;
        }
        throw Fault(attribute, $"\"{attribute.Value}\" is not understood; use {string.Join(" or ", choices.Select(choice => choice.Word))}.");
    }

    /// <summary>The name in "url(#name)", or none.</summary>
    public static string? Reference(string value) => value.StartsWith("url(#", StringComparison.Ordinal) && value.EndsWith(')') ? value[5..^1] : null;

    public ContentException Fault(IXmlLineInfo place, string message) => new(file.Fault(place.LineNumber, place.LinePosition, message));

    /// <summary>
    /// Reads a point as the decimal sign whatever the machine's language, and refuses NaN and
    /// infinity. An empty text gives an empty array, so callers must check the count.
    /// </summary>
    float[] Numbers(XAttribute attribute, string text)
    {
        var numbers = new List<float>();
        foreach (var part in text.Split([' ', ',', '\t', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries))
        {
            if (!float.TryParse(part, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) || !float.IsFinite(number))
                throw Fault(attribute, $"\"{part}\" is no plain number.");
            numbers.Add(number);
        }
        return [.. numbers];
    }

    [GeneratedRegex(@"([a-zA-Z]+)\s*\(([^)]*)\)")]
    private static partial Regex TransformStep();
}
