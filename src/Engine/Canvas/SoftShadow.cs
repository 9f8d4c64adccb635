using System;
using System.Collections.Generic;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>
/// Soft shadows of round-cornered boxes. Blurring is slow, so each kind of corner is blurred once, and a shadow of
/// any size is put together from corners and straight pieces.
/// </summary>
sealed class SoftShadow
{
    const int MostKept = 200;

    static readonly Dictionary<Kind, SoftShadow> Known = [];
    static readonly Dictionary<float, SKMaskFilter> Blurs = [];
    static readonly SKPaint Paint = new();
    static readonly SKSamplingOptions Exact = new(SKFilterMode.Nearest);
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    readonly SKImage _image;

    /// <summary>How far the softness reaches, in pixels.</summary>
    readonly int _reach;

    /// <summary>The size of a corner with the softness on both sides; a straight piece between corners is as long.</summary>
    readonly int _corner;

    SoftShadow(in Kind kind)
    {
        _reach = Reach(kind.Blur);
        _corner = Corner(kind.Blur, kind.Radius);
        using var surface = SKSurface.Create(new SKImageInfo(kind.Width + 2 * _reach, kind.Height + 2 * _reach));
        using var paint = new SKPaint { IsAntialias = true, Color = kind.Color, MaskFilter = Blur(kind.Blur) };
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.DrawRoundRect(_reach, _reach, kind.Width, kind.Height, kind.Radius, kind.Radius, paint);
        _image = surface.Snapshot();
    }

    public static SKMaskFilter? Blur(float blur)
    {
        if (blur <= 0)
            return null;
        if (!Blurs.TryGetValue(blur, out var filter))
            Blurs[blur] = filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        return filter;
    }

    /// <param name="brush">Where the shape is drawn.</param>
    /// <param name="box">The shadow's own place.</param>
    /// <param name="radius">How round its corners are.</param>
    /// <param name="shadow">How soft and dark it is.</param>
    /// <param name="hidden">What the shape itself will cover, and need not be drawn.</param>
    public static void Draw(in Brush brush, SKRect box, float radius, Shadow shadow, SKRect hidden)
    {
        var scale = brush.PixelScale;
        var width = Math.Max(1, (int)MathF.Round(box.Width * scale));
        var height = Math.Max(1, (int)MathF.Round(box.Height * scale));
        // Quarters of a pixel are fine enough and keep the number of kinds small.
        var blur = MathF.Round(shadow.Blur * scale * 4) / 4;
        radius = MathF.Round(radius * scale * 4) / 4;
        var longest = 3 * Corner(blur, radius) - 2 * Reach(blur);
        var kind = new Kind(Math.Min(width, longest), Math.Min(height, longest), radius, blur, shadow.Color.WithAlpha(1).ToSkia());
        if (!Known.TryGetValue(kind, out var found))
            Known[kind] = found = Make(kind);

        Paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(shadow.Color.A * brush.Alpha * 255));
        found.Draw(brush.Canvas, box, scale, width, height, hidden);
    }

    static SoftShadow Make(in Kind kind)
    {
        if (Known.Count >= MostKept)
        {
            foreach (var old in Known.Values)
                old._image.Dispose();
            Known.Clear();
        }
        return new SoftShadow(kind);
    }

    static int Reach(float blur) => (int)MathF.Ceiling(3 * blur);

    static int Corner(float blur, float radius) => 2 * Reach(blur) + Math.Max(1, (int)MathF.Ceiling(radius));

    void Draw(SKCanvas canvas, SKRect box, float scale, int width, int height, SKRect hidden)
    {
        var matrix = canvas.TotalMatrix.PreConcat(new SKMatrix(1 / scale, 0, box.Left - _reach / scale, 0, 1 / scale, box.Top - _reach / scale, 0, 0, 1));
        var isUpright = matrix is { SkewX: 0, SkewY: 0 };
        // In natural size it is copied pixel by pixel, which is many times faster.
        var isNatural = isUpright && MathF.Abs(matrix.ScaleX - 1) < 0.001f && MathF.Abs(matrix.ScaleY - 1) < 0.001f;
        var isHidden = isUpright && !hidden.IsEmpty;
        canvas.Save();
        if (isHidden)
            canvas.ClipRect(hidden, SKClipOperation.Difference);
        canvas.SetMatrix(isNatural ? SKMatrix.CreateTranslation(MathF.Round(matrix.TransX), MathF.Round(matrix.TransY)) : matrix);
        // Stretched, what is soft shows no steps either, and to smooth a large one takes a millisecond or two.
        DrawRows(canvas, width + 2 * _reach, height + 2 * _reach, isUpright ? Exact : Smooth, isHidden);
        canvas.Restore();
    }

    void DrawRows(SKCanvas canvas, int width, int height, SKSamplingOptions sampling, bool isHidden)
    {
        if (height == _image.Height)
        {
            DrawRow(canvas, width, 0, 0, height, sampling, isHidden: false);
            return;
        }
        DrawRow(canvas, width, 0, 0, _corner, sampling, isHidden: false);
        var end = height - _corner;
        for (var y = _corner; y < end; y += _corner)
            DrawRow(canvas, width, y, _corner, Math.Min(_corner, end - y), sampling, isHidden);
        DrawRow(canvas, width, end, _image.Height - _corner, _corner, sampling, isHidden: false);
    }

    void DrawRow(SKCanvas canvas, int width, int y, int fromY, int height, SKSamplingOptions sampling, bool isHidden)
    {
        if (width == _image.Width)
        {
            DrawPart(canvas, 0, y, 0, fromY, width, height, sampling);
            return;
        }
        DrawPart(canvas, 0, y, 0, fromY, _corner, height, sampling);
        var end = width - _corner;
        for (var x = _corner; x < end && !isHidden; x += _corner)
            DrawPart(canvas, x, y, _corner, fromY, Math.Min(_corner, end - x), height, sampling);
        DrawPart(canvas, end, y, _image.Width - _corner, fromY, _corner, height, sampling);
    }

    void DrawPart(SKCanvas canvas, int x, int y, int fromX, int fromY, int width, int height, SKSamplingOptions sampling) =>
        canvas.DrawImage(_image, SKRect.Create(fromX, fromY, width, height), SKRect.Create(x, y, width, height), sampling, Paint);

    readonly record struct Kind(int Width, int Height, float Radius, float Blur, SKColor Color);
}
