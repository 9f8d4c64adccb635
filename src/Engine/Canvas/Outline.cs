using System;
using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>The edge of a free shape, drawn for a box of a certain size with y down from its upper left corner.</summary>
public sealed class Outline
{
    readonly SKPath _path;
    SKPath? _fitted;
    SKRect _fittedTo;

    public Outline(SKPath path, Vector2 size)
    {
        _path = path;
        Size = size;
    }

    /// <summary>Reads the path data of an SVG drawing.</summary>
    public Outline(string data, float width, float height)
        : this(SKPath.ParseSvgPathData(data) ?? throw new ArgumentException($"This is no path data: {data}"), new Vector2(width, height))
    {
    }

    public Vector2 Size { get; }

    /// <summary>The path stretched to fill a box.</summary>
    internal SKPath In(SKRect box)
    {
        if (_fitted != null && _fittedTo == box)
            return _fitted;
        _fittedTo = box;
        _fitted?.Dispose();
        _fitted = new SKPath();
        _path.Transform(new SKMatrix(box.Width / Size.X, 0, box.Left, 0, box.Height / Size.Y, box.Top, 0, 0, 1), _fitted);
        return _fitted;
    }
}
