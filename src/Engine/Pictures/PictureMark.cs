using System;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>One stroke of the brush in a picture: a path in an ink, or the begin or end of a group.</summary>
abstract class PictureMark
{
    public abstract void Draw(SKCanvas canvas, Color tint);

    public virtual PictureMark Recolour(ReadOnlySpan<(Color From, Color To)> colors) => this;
}

sealed class PathMark(SKPath path, PictureInk ink) : PictureMark
{
    public override void Draw(SKCanvas canvas, Color tint) => canvas.DrawPath(path, ink.Tinted(tint));

    public override PictureMark Recolour(ReadOnlySpan<(Color From, Color To)> colors) => new PathMark(path, ink.Recolour(colors));
}

/// <summary>What follows, up to the end of the group, is see-through as one piece.</summary>
sealed class FadeMark(float opacity, SKRect bounds) : PictureMark
{
    readonly SKPaint _paint = new() { Color = SKColors.White.WithAlpha((byte)MathF.Round(opacity * 255)) };

    public override void Draw(SKCanvas canvas, Color tint) => canvas.SaveLayer(bounds, _paint);
}

/// <summary>What follows, up to the end of the group, shows only inside the path.</summary>
sealed class ClipMark(SKPath path) : PictureMark
{
    public override void Draw(SKCanvas canvas, Color tint)
    {
        canvas.Save();
        canvas.ClipPath(path, SKClipOperation.Intersect, antialias: true);
    }
}

sealed class EndMark : PictureMark
{
    public static readonly EndMark Instance = new();

    public override void Draw(SKCanvas canvas, Color tint) => canvas.Restore();
}
