using System;
using System.Collections.Generic;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>How one particle looks: drawn once into a small image, in a box one unit wide around zero.</summary>
public sealed class ParticleSprite(Action<SKCanvas> draw)
{
    const int LargestImage = 512;

    public static readonly ParticleSprite Dot = Of(static line => line.AddCircle(0, 0, 0.5f));

    /// <summary>A scrap of paper.</summary>
    public static readonly ParticleSprite Confetti = Of(static line => line.AddRoundRect(new SKRect(-0.5f, -0.3f, 0.5f, 0.3f), 0.08f, 0.08f));

    /// <summary>A four-pointed star with hollow sides.</summary>
    public static readonly ParticleSprite Spark = Of(static line =>
    {
        line.MoveTo(0, -0.5f);
        for (var i = 1; i <= 4; i++)
        {
            var angle = i * MathF.PI / 2;
            line.QuadTo(0, 0, 0.5f * MathF.Sin(angle), -0.5f * MathF.Cos(angle));
        }
        line.Close();
    });

    readonly Dictionary<int, SKImage> _images = [];

    public static ParticleSprite Of(VectorPicture picture) => new(canvas =>
    {
        var size = Math.Max(picture.Size.X, picture.Size.Y);
        canvas.Scale(1 / size);
        canvas.Translate(-picture.Size.X / 2, -picture.Size.Y / 2);
        picture.Draw(canvas);
    });

    /// <summary>The image for particles of about this size in pixels.</summary>
    internal SKImage Image(float pixels)
    {
        var size = 8;
        while (size < pixels && size < LargestImage)
            size *= 2;
        if (_images.TryGetValue(size, out var image))
            return image;

        using var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Translate(size / 2f, size / 2f);
        // A rim of one pixel keeps the edges soft when the image is turned.
        surface.Canvas.Scale(size - 2);
        draw(surface.Canvas);
        return _images[size] = surface.Snapshot();
    }

    static ParticleSprite Of(Action<SKPathBuilder> outline) => new(canvas =>
    {
        using var builder = new SKPathBuilder();
        outline(builder);
        using var path = builder.Detach();
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawPath(path, paint);
    });
}
