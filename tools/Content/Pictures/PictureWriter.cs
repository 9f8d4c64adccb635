/*
 * Turns a drawing into bytes: version and size, the table of inks, the marks, the bounds of the
 * whole, then layers and named numbers. Marks refer to inks by their place in the table, so they
 * are written to a buffer of their own first, which fills the table that must stand before them.
 * The overloads of Write each put down one kind of value, and Written gives them a buffer. The
 * order and width of the fields are the format itself, so a change here needs the same change in
 * what reads it.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Text;
using SkiaSharp;
using Tervin.Engine;

namespace Velk.Content.Pictures;

/// <summary>Writes a drawing as the engine reads it.</summary>
static class PictureWriter
{
    public static byte[] ToBytes(this Drawing drawing)
    {
        var inks = new List<byte[]>();
        var places = new Dictionary<string, int>();
        // This must run before the inks are counted below, as writing the marks is what collects
        // them. Marks in red, blue and red leave two inks and the places 0, 1 and 0.
        var marks = Written(output =>
        {
            foreach (var mark in drawing.Marks)
                Write(output, mark, ink => PlaceOf(ink, inks, places));
        });

        return Written(output =>
        {
            output.Write(PictureFormat.Version);
            output.Write(drawing.Size.Width);
            output.Write(drawing.Size.Height);
            // More than 65535 inks throw here instead of wrapping round to a small count that
            // wouldn't match what follows.
            output.Write(checked((ushort)inks.Count));
            foreach (var ink in inks)
                output.Write(ink);
            output.Write(checked((ushort)drawing.Marks.Count));
            output.Write(marks);
            Write(output, drawing.Bounds(0, drawing.Marks.Count));
            output.Write((ushort)drawing.Layers.Count);
            foreach (var layer in drawing.Layers)
            {
                output.Write(layer.Name);
                output.Write((ushort)layer.First);
                // End is the index after the layer's last mark, as Bounds takes it. Both indices
                // fit two bytes, since the number of marks has passed the checked cast above.
                output.Write((ushort)layer.End);
                Write(output, drawing.Bounds(layer.First, layer.End));
            }
            output.Write((ushort)drawing.Data.Count);
            foreach (var (name, number) in drawing.Data)
            {
                output.Write(name);
                output.Write(number);
            }
        });
    }

    // Equal inks are written once.
    static ushort PlaceOf(Ink ink, List<byte[]> inks, Dictionary<string, int> places)
    {
        // Inks are compared by their written bytes, because the records would compare dashes and
        // stops by reference and miss equal ones. Latin-1 turns each byte into one character, so
        // different bytes never give the same key.
        var data = Written(output => Write(output, ink));
        var key = Encoding.Latin1.GetString(data);
        if (!places.TryGetValue(key, out var place))
        {
            places[key] = place = inks.Count;
            inks.Add(data);
        }
        return checked((ushort)place);
    }

    static void Write(BinaryWriter output, Mark mark, Func<Ink, ushort> placeOf)
    {
        switch (mark)
        {
            case PathMark path:
                output.Write((byte)PictureFormat.Mark.Path);
                Write(output, path.Path);
                output.Write(placeOf(path.Ink));
                break;
            case FadeMark fade:
                output.Write((byte)PictureFormat.Mark.Fade);
                output.Write(fade.Opacity);
                Write(output, fade.Bounds);
                break;
            case ClipMark clip:
                output.Write((byte)PictureFormat.Mark.Clip);
                Write(output, clip.Path);
                break;
            // Whatever isn't named above is written as an end, so a new kind of mark needs its own
            // case.
            default:
                output.Write((byte)PictureFormat.Mark.End);
                break;
        }
    }

    static void Write(BinaryWriter output, Ink ink)
    {
        output.Write((byte)(ink.Gradient == null ? PictureFormat.Ink.Plain : ink.Gradient.IsRadial ? PictureFormat.Ink.Radial : PictureFormat.Ink.Linear));
        Write(output, ink.Color);
        // An ink that fills gets only a zero here and no other field of a line. A plain one is
        // thus 9 bytes long: kind, four of colour, four of width.
        output.Write(ink.Line?.Width ?? 0);
        if (ink.Line is { } line)
        {
            output.Write((byte)line.Cap);
            output.Write((byte)line.Join);
            output.Write(line.Miter);
            output.Write((byte)line.Dashes.Length);
            foreach (var dash in line.Dashes)
                output.Write(dash);
            // The start is left out when there are no dashes, which the count before has already
            // told.
            if (line.Dashes.Length > 0)
                output.Write(line.DashStart);
        }
        if (ink.Gradient is not { } gradient)
            return;
        Write(output, gradient.From, gradient.To);
        var matrix = gradient.Matrix;
        // Six numbers hold the whole of an affine matrix; its perspective row is not written.
        foreach (var part in new[] { matrix.ScaleX, matrix.SkewX, matrix.TransX, matrix.SkewY, matrix.ScaleY, matrix.TransY })
            output.Write(part);
        output.Write((byte)gradient.Stops.Count);
        // All positions come first and then all colours, not in pairs.
        foreach (var (at, _) in gradient.Stops)
            output.Write(at);
        foreach (var (_, color) in gradient.Stops)
            Write(output, color);
    }

    static void Write(BinaryWriter output, SKPath path)
    {
        output.Write((byte)path.FillType);
        // Plain shapes stay what they are: they are smaller to store and faster to draw.
        if (path.IsOval)
            Write(output, PictureFormat.Verb.Oval, path.GetOvalBounds());
        else if (path.IsRoundRect && path.GetRoundRect() is { Type: SKRoundRectType.Simple } round)
        {
            // In a simple round rectangle all corners have the same radii, so the first stands for
            // all four. Other kinds go on to the checks below.
            Write(output, PictureFormat.Verb.RoundRect, round.Rect);
            Write(output, round.Radii[0]);
        }
        else if (path.IsRect)
            Write(output, PictureFormat.Verb.Rect, path.GetRect());
        else
            WriteVerbs(output, path);
        // No count of verbs is written before them, so this byte is what marks where the path
        // ends.
        output.Write((byte)PictureFormat.Verb.End);
    }

    static void WriteVerbs(BinaryWriter output, SKPath path)
    {
        using var verbs = path.CreateRawIterator();
        // Four points are enough for the longest verb, a cubic with its start. The array is filled
        // anew at each step, and the ranges below copy out of it.
        var points = new SKPoint[4];
        while (verbs.Next(points) is var verb && verb != SKPathVerb.Done)
        {
            // Except for a move, the first point is where the verb before ended.
            switch (verb)
            {
                case SKPathVerb.Move: Write(output, PictureFormat.Verb.Move, points[..1]); break;
                case SKPathVerb.Line: Write(output, PictureFormat.Verb.Line, points[1..2]); break;
                case SKPathVerb.Quad: Write(output, PictureFormat.Verb.Quad, points[1..3]); break;
                case SKPathVerb.Conic: Write(output, PictureFormat.Verb.Conic, points[1..3]); break;
                case SKPathVerb.Cubic: Write(output, PictureFormat.Verb.Cubic, points[1..4]); break;
                default: Write(output, PictureFormat.Verb.Close, []); break;
            }
            // The weight follows the two points of its conic, and no other verb has one.
            if (verb == SKPathVerb.Conic)
                output.Write(verbs.ConicWeight());
        }
    }

    /// <summary>
    /// The second point is the opposite corner, not the width and height.
    /// </summary>
    static void Write(BinaryWriter output, PictureFormat.Verb verb, SKRect rect) =>
        Write(output, verb, [rect.Location, new SKPoint(rect.Right, rect.Bottom)]);

    static void Write(BinaryWriter output, PictureFormat.Verb verb, SKPoint[] points)
    {
        output.Write((byte)verb);
        Write(output, points);
    }

    static void Write(BinaryWriter output, SKRect rect) => Write(output, rect.Location, new SKPoint(rect.Right, rect.Bottom));

    static void Write(BinaryWriter output, params SKPoint[] points)
    {
        foreach (var point in points)
        {
            output.Write(point.X);
            output.Write(point.Y);
        }
    }

    static void Write(BinaryWriter output, SKColor color) => output.Write([color.Red, color.Green, color.Blue, color.Alpha]);

    static byte[] Written(Action<BinaryWriter> write)
    {
        using var memory = new MemoryStream();
        using var output = new BinaryWriter(memory);
        write(output);
        // Whatever the writer still holds must reach the memory before it is copied.
        output.Flush();
        return memory.ToArray();
    }
}
