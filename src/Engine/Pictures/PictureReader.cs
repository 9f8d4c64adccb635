/*
 * Turns the bytes of a compiled picture into a VectorPicture in one pass from front to back. Read
 * sets the order of the sections, and the helpers take their bytes from the front of _rest, in the
 * end through Take or Text. The data has no field names or offsets, so each read must match what
 * was written in both type and order. C# evaluates arguments from left to right, so the order of
 * arguments in these calls is the order in the data; swapping two reads breaks everything after
 * them.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>Reads a compiled picture.</summary>
ref struct PictureReader(ReadOnlySpan<byte> data)
{
    /// <summary>
    /// What is still unread. A copy of the reader would advance on its own, so one instance must do
    /// all the reading.
    /// </summary>
    ReadOnlySpan<byte> _rest = data;

    public VectorPicture Read()
    {
        if (Byte() != PictureFormat.Version)
            throw new InvalidDataException("the picture was built for another version of the program.");
        var size = new Vector2(Float(), Float());
        // Inks come before marks because a path mark names its ink by index.
        var inks = new PictureInk[Count()];
        for (var i = 0; i < inks.Length; i++)
            inks[i] = Ink();
        var marks = new PictureMark[Count()];
        for (var i = 0; i < marks.Length; i++)
            marks[i] = Mark(inks);
        var whole = new PictureLayer("", 0, marks.Length, Rect());
        var layers = new PictureLayer[Count()];
        // The two counts are the first mark and the one after the last: 2 and 5 stand for marks 2,
        // 3 and 4.
        for (var i = 0; i < layers.Length; i++)
            layers[i] = new PictureLayer(Text(), Count(), Count(), Rect());
        var numbers = new Dictionary<string, float>();
        for (var left = Count(); left > 0; left--)
            numbers.Add(Text(), Float());
        return new VectorPicture(size, marks, layers, whole) { Data = numbers };
    }

    PictureInk Ink()
    {
        var paint = new SKPaint();
        var kind = (PictureFormat.Ink)Byte();
        var color = Color();
        var width = Float();
        // A width of 0 means a filled shape, and then none of the line's fields stand in the data.
        // The dash offset, too, follows only when there are dashes.
        if (width > 0)
        {
            paint.IsStroke = true;
            paint.StrokeWidth = width;
            paint.StrokeCap = (SKStrokeCap)Byte();
            paint.StrokeJoin = (SKStrokeJoin)Byte();
            paint.StrokeMiter = Float();
            var dashes = Floats();
            if (dashes.Length > 0)
                paint.PathEffect = SKPathEffect.CreateDash(dashes, Float());
        }
        return new PictureInk(paint, color, kind == PictureFormat.Ink.Plain ? null : Gradient(kind));
    }

    PictureGradient Gradient(PictureFormat.Ink kind)
    {
        var (from, to) = (Point(), Point());
        // Six numbers are stored; the last row is fixed, so the matrix can't hold perspective.
        var matrix = new SKMatrix(Float(), Float(), Float(), Float(), Float(), Float(), 0, 0, 1);
        var stops = Floats();
        // The colours have no count of their own: there is one for each stop.
        var colors = new Color[stops.Length];
        for (var i = 0; i < colors.Length; i++)
            colors[i] = Color();
        return new PictureGradient(kind == PictureFormat.Ink.Radial, from, to, matrix, colors, stops);
    }

    PictureMark Mark(PictureInk[] inks) => (PictureFormat.Mark)Byte() switch
    {
        PictureFormat.Mark.Path => new PathMark(Path(), inks[Count()]),
        PictureFormat.Mark.Fade => new FadeMark(Float(), Rect()),
        PictureFormat.Mark.Clip => new ClipMark(Path()),
        PictureFormat.Mark.End => EndMark.Instance,
        _ => throw new InvalidDataException("the picture is damaged."),
    };

    /// <summary>
    /// Reads verbs until End, each followed by just the operands it needs. Detach hands the path to
    /// the caller, so disposing the builder doesn't touch it.
    /// </summary>
    SKPath Path()
    {
        using var path = new SKPathBuilder();
        path.FillType = (SKPathFillType)Byte();
        while (true)
        {
            switch ((PictureFormat.Verb)Byte())
            {
                case PictureFormat.Verb.Move: path.MoveTo(Point()); break;
                case PictureFormat.Verb.Line: path.LineTo(Point()); break;
                case PictureFormat.Verb.Quad: path.QuadTo(Point(), Point()); break;
                case PictureFormat.Verb.Conic: path.ConicTo(Point(), Point(), Float()); break;
                case PictureFormat.Verb.Cubic: path.CubicTo(Point(), Point(), Point()); break;
                case PictureFormat.Verb.Close: path.Close(); break;
                case PictureFormat.Verb.Rect: path.AddRect(Rect()); break;
                case PictureFormat.Verb.RoundRect: path.AddRoundRect(Rect(), Float(), Float()); break;
                case PictureFormat.Verb.Oval: path.AddOval(Rect()); break;
                case PictureFormat.Verb.End: return path.Detach();
                default: throw new InvalidDataException("the picture is damaged.");
            }
        }
    }

    byte Byte() => Take<byte>();

    /// <summary>
    /// Two bytes, so no count or index can pass 65535.
    /// </summary>
    int Count() => Take<ushort>();

    float Float() => Take<float>();

    SKPoint Point() => Take<SKPoint>();

    SKRect Rect() => Take<SKRect>();

    Color Color() => new(Byte() / 255f, Byte() / 255f, Byte() / 255f, Byte() / 255f);

    float[] Floats()
    {
        var numbers = new float[Byte()];
        for (var i = 0; i < numbers.Length; i++)
            numbers[i] = Float();
        return numbers;
    }

    /// <summary>
    /// The length counts UTF-8 bytes, not characters, and fits one byte, so a text has at most 255
    /// bytes.
    /// </summary>
    string Text()
    {
        var length = Byte();
        var text = Encoding.UTF8.GetString(_rest[..length]);
        _rest = _rest[length..];
        return text;
    }

    /// <summary>
    /// Copies the value as it lies in memory, in the machine's own byte order: an SKPoint takes 8
    /// bytes, an SKRect 16. When too few are left, MemoryMarshal.Read throws an
    /// ArgumentOutOfRangeException, not an InvalidDataException.
    /// </summary>
    T Take<T>() where T : unmanaged
    {
        var value = MemoryMarshal.Read<T>(_rest);
        _rest = _rest[Unsafe.SizeOf<T>()..];
        return value;
    }
}
