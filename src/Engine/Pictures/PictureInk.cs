using System;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>A colour or gradient together with the way it is put down: filled, or drawn as a line.</summary>
sealed class PictureInk
{
    readonly SKPaint _paint;
    readonly Color _color;
    readonly PictureGradient? _gradient;
    Color _tint = Color.White;

    public PictureInk(SKPaint paint, Color color, PictureGradient? gradient)
    {
        _paint = paint;
        _color = color;
        _gradient = gradient;
        paint.IsAntialias = true;
        paint.Color = color.ToSkia();
        paint.Shader = gradient?.ToShader();
    }

    /// <summary>The paint with its colours multiplied by the tint's; the tint's opacity is the picture's business.</summary>
    public SKPaint Tinted(Color tint)
    {
        tint = tint.WithAlpha(1);
        if (tint == _tint)
            return _paint;
        _tint = tint;
        if (_gradient == null)
            _paint.Color = (_color * tint).ToSkia();
        else
            _paint.ColorFilter = tint == Color.White ? null : SKColorFilter.CreateBlendMode(tint.ToSkia(), SKBlendMode.Modulate);
        return _paint;
    }

    public PictureInk Recolour(ReadOnlySpan<(Color From, Color To)> colors)
    {
        var paint = _paint.Clone();
        paint.ColorFilter = null;
        return new PictureInk(paint, Exchange(_color, colors), _gradient?.Recolour(colors));
    }

    internal static Color Exchange(Color color, ReadOnlySpan<(Color From, Color To)> colors)
    {
        foreach (var (from, to) in colors)
        {
            // Opacity belongs to the drawing: half a shadow stays half a shadow.
            if (from.WithAlpha(1) == color.WithAlpha(1))
                return to.WithAlpha(to.A * color.A);
        }
        return color;
    }
}

/// <summary>A row of colours along a line, or outwards from a point.</summary>
sealed record PictureGradient(bool IsRadial, SKPoint From, SKPoint To, SKMatrix Matrix, Color[] Colors, float[] Stops)
{
    public PictureGradient Recolour(ReadOnlySpan<(Color From, Color To)> colors)
    {
        var changed = new Color[Colors.Length];
        for (var i = 0; i < changed.Length; i++)
            changed[i] = PictureInk.Exchange(Colors[i], colors);
        return this with { Colors = changed };
    }

    public SKShader ToShader()
    {
        var colors = Array.ConvertAll(Colors, static color => color.ToSkia());
        return IsRadial
            ? SKShader.CreateRadialGradient(From, SKPoint.Distance(From, To), colors, Stops, SKShaderTileMode.Clamp, Matrix)
            : SKShader.CreateLinearGradient(From, To, colors, Stops, SKShaderTileMode.Clamp, Matrix);
    }
}
