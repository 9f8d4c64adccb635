using System;
using System.IO;
using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>A picture made of pixels, such as a photo that arrived over the network.</summary>
public sealed class Bitmap : IPictureSource
{
    // Both smooth when enlarged and free of flicker when reduced.
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    static readonly SKPaint Paint = new();

    readonly SKImage _image;
    Color _tint = Color.White;
    SKColorFilter? _filter;

    Bitmap(SKImage image, float pixelsPerUnit)
    {
        _image = image;
        Size = new Vector2(image.Width, image.Height) / pixelsPerUnit;
    }

    public Vector2 Size { get; }

    /// <summary>Reads PNG, JPEG or WebP.</summary>
    public static Bitmap Read(byte[] data, float pixelsPerUnit = 1)
    {
        using var bits = SKBitmap.Decode(data) ?? throw new InvalidDataException("this is no PNG, JPEG or WebP picture.");
        bits.SetImmutable();
        return new Bitmap(SKImage.FromBitmap(bits), pixelsPerUnit);
    }

    /// <summary>Takes over a picture that was drawn in memory.</summary>
    public static Bitmap From(SKImage image, float pixelsPerUnit = 1) => new(image, pixelsPerUnit);

    /// <summary>Prints a rich drawing once, as sharp as the screen can show it at this size.</summary>
    public static Bitmap? Of(IPictureSource drawing, Vector2 size)
    {
        var pixels = size * Screen.Scale;
        using var surface = SKSurface.Create(new SKImageInfo((int)MathF.Ceiling(pixels.X), (int)MathF.Ceiling(pixels.Y)));
        if (surface == null)
            return null;
        drawing.Draw(surface.Canvas, new SKRect(0, 0, pixels.X, pixels.Y), Color.White);
        return new Bitmap(surface.Snapshot(), Screen.Scale);
    }

    public void Draw(SKCanvas canvas, SKRect box, Color tint) => canvas.DrawImage(_image, box, Smooth, Tinted(tint));

    /// <summary>Draws with the strips along the edges in their own size.</summary>
    internal void DrawSliced(SKCanvas canvas, Border border, SKRect box, Color tint)
    {
        var scale = _image.Width / Size.X;
        var middle = new SKRectI(
            (int)(border.Left * scale), (int)(border.Top * scale),
            _image.Width - (int)(border.Right * scale), _image.Height - (int)(border.Bottom * scale));
        canvas.Save();
        canvas.Scale(1 / scale);
        var place = new SKRect(box.Left * scale, box.Top * scale, box.Right * scale, box.Bottom * scale);
        canvas.DrawImageNinePatch(_image, middle, place, SKFilterMode.Linear, Tinted(tint));
        canvas.Restore();
    }

    SKPaint Tinted(Color tint)
    {
        Paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(tint.A * 255));
        Paint.ColorFilter = Filter(tint.WithAlpha(1));
        return Paint;
    }

    SKColorFilter? Filter(Color tint)
    {
        if (tint == _tint)
            return _filter;
        _tint = tint;
        _filter?.Dispose();
        return _filter = tint == Color.White ? null : SKColorFilter.CreateBlendMode(tint.ToSkia(), SKBlendMode.Modulate);
    }
}
