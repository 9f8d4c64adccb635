using System;
using System.Collections.Generic;
using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>
/// A drawing that is sharp at every size. It is drawn in its own units, with y down from the upper left corner,
/// and may reach beyond its size, as a scenery does for wide windows.
/// </summary>
public sealed class VectorPicture : IPictureSource
{
    static readonly SKPaint Fading = new();
    static readonly Dictionary<string, float> NoData = [];

    readonly PictureMark[] _marks;
    readonly PictureLayer[] _layers;
    readonly int _first;
    readonly int _end;

    internal VectorPicture(Vector2 size, PictureMark[] marks, PictureLayer[] layers, PictureLayer shown)
    {
        Size = size;
        Bounds = shown.Bounds;
        _marks = marks;
        _layers = layers;
        _first = shown.First;
        _end = shown.End;
    }

    public Vector2 Size { get; }

    /// <summary>Everything that is drawn lies within.</summary>
    public SKRect Bounds { get; }

    /// <summary>Numbers that stand with the drawing: its "data-…" attributes.</summary>
    public IReadOnlyDictionary<string, float> Data { get; init; } = NoData;

    /// <summary>The names of the layers, from back to front.</summary>
    public IEnumerable<string> LayerNames
    {
        get
        {
            foreach (var layer in _layers)
                yield return layer.Name;
        }
    }

    /// <summary>Reads what the content build has made of a drawing.</summary>
    public static VectorPicture Read(byte[] data) => new PictureReader(data).Read();

    /// <summary>One layer as a picture of its own, at the place it has in the whole; none when there is no such layer.</summary>
    public VectorPicture? Layer(string name)
    {
        foreach (var layer in _layers)
        {
            if (layer.Name == name)
                return new VectorPicture(Size, _marks, [], layer);
        }
        return null;
    }

    /// <summary>The same drawing with some of its colours exchanged, such as a dark sign made white for a coloured button.</summary>
    public VectorPicture Recolour(params ReadOnlySpan<(Color From, Color To)> colors)
    {
        var marks = new PictureMark[_marks.Length];
        for (var i = 0; i < marks.Length; i++)
            marks[i] = _marks[i].Recolour(colors);
        return new VectorPicture(Size, marks, _layers, new PictureLayer("", _first, _end, Bounds)) { Data = Data };
    }

    public void Draw(SKCanvas canvas) => Draw(canvas, Color.White);

    /// <summary>Draws with every colour multiplied by the tint; its opacity fades the picture as one piece.</summary>
    public void Draw(SKCanvas canvas, Color tint)
    {
        if (tint.A <= 0)
            return;
        var fades = tint.A < 1;
        if (fades)
        {
            Fading.Color = SKColors.White.WithAlpha((byte)MathF.Round(tint.A * 255));
            canvas.SaveLayer(Bounds, Fading);
        }
        for (var i = _first; i < _end; i++)
            _marks[i].Draw(canvas, tint);
        if (fades)
            canvas.Restore();
    }

    /// <summary>Draws the picture stretched to fill a box.</summary>
    public void Draw(SKCanvas canvas, SKRect box, Color tint)
    {
        canvas.Save();
        canvas.Translate(box.Left, box.Top);
        canvas.Scale(box.Width / Size.X, box.Height / Size.Y);
        Draw(canvas, tint);
        canvas.Restore();
    }
}

/// <summary>A named stretch of a picture's marks.</summary>
readonly record struct PictureLayer(string Name, int First, int End, SKRect Bounds);
