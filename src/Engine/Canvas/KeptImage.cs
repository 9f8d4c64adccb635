using System;
using System.Collections.Generic;
using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>A rich drawing as an image, at the very size in pixels at which it is shown. It covers what the screen shows and a little more.</summary>
sealed class KeptImage
{
    /// <summary>How many pixels beyond the screen are drawn too, so that a slow drift does not need a new image.</summary>
    const int Margin = 48;

    /// <summary>The same above and below, where sceneries reach little farther anyway: they rise behind a board.</summary>
    const int HighMargin = 192;

    /// <summary>Up to so many pixels on the screen, the processor too can move an image by parts of a pixel.</summary>
    const int SmallScreen = 600_000;

    /// <summary>An image is enlarged so far at most: a movement hides that it is softer, but not more.</summary>
    const float MostStretch = 1.5f;

    /// <summary>How many screens full of images are kept of what has gone.</summary>
    const int MostGone = 2;

    /// <summary>The last ones that have gone: what was closed is often opened again, and fresh memory can take longer than the drawing.</summary>
    static readonly List<KeptImage> Gone = [];

    static readonly SKSamplingOptions Exact = new(SKFilterMode.Nearest);
    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);
    static readonly SKPaint Paint = new();

    SKImage? _image;
    IPictureSource? _source;
    SKRectI _area;
    Vector2 _size;

    /// <summary>The part of a pixel by which the image was moved when it was drawn: there it is as sharp as can be.</summary>
    Vector2 _phase;

    Color _tint;

    static KeptImage() => App.Ended += static () => Forget(0);

    /// <summary>The image that went last of this source, or an empty one.</summary>
    public static KeptImage Of(IPictureSource source)
    {
        var index = Gone.FindLastIndex(image => image._source == source);
        if (index < 0)
            return new KeptImage();
        var image = Gone[index];
        Gone.RemoveAt(index);
        return image;
    }

    /// <summary>Draws the source from its image; false when it must be drawn directly, such as while it is turned.</summary>
    /// <param name="canvas">Where it is shown.</param>
    /// <param name="source">What the image is made of.</param>
    /// <param name="box">The place on the canvas.</param>
    /// <param name="tint">Every colour is multiplied by it.</param>
    /// <param name="isGrowing">Whether the size will be another one in the next picture.</param>
    public bool Draw(SKCanvas canvas, IPictureSource source, SKRect box, Color tint, bool isGrowing)
    {
        var place = canvas.TotalMatrix;
        if (place.SkewX != 0 || place.SkewY != 0 || place.ScaleX <= 0 || place.ScaleY <= 0)
            return false;
        var size = new Vector2(box.Width * place.ScaleX, box.Height * place.ScaleY);
        var corner = new Vector2(box.Left * place.ScaleX + place.TransX, box.Top * place.ScaleY + place.TransY);
        // The processor copies whole pixels many times faster; the graphics processor does not mind.
        var isWhole = canvas.Context == null && Screen.Pixels.X * Screen.Pixels.Y > SmallScreen;
        if (isWhole)
            corner = new Vector2(MathF.Round(corner.X), MathF.Round(corner.Y));

        var all = AllOf(source, size);
        var needed = Visible(all, corner, 0, 0);
        if (needed.IsEmpty)
            return true;
        var opaque = tint.WithAlpha(1);
        // While its size or the window's changes, the image is stretched for as long as it reaches.
        var growth = size / _size;
        var stretches = Screen.IsBeingResized || (isGrowing && growth.X is < MostStretch and > 1 / MostStretch);
        var stretch = stretches ? growth : Vector2.One;
        var isCurrent = _image != null && _source == source && _tint == opaque && (_size == size || stretches);
        // Sizes in whole pixels do not scale exactly.
        var slack = stretch == Vector2.One ? 0 : 3;
        if (!isCurrent || !SKRect.Inflate(Scaled(_area, stretch), slack, slack).Contains(needed))
        {
            _phase = corner - new Vector2(MathF.Floor(corner.X), MathF.Floor(corner.Y));
            var (marginX, marginY) = Screen.IsBeingResized ? (Screen.Pixels.X / 2, Screen.Pixels.X / 2) : (Margin, HighMargin);
            Make(canvas, source, Visible(all, corner, marginX, marginY), size, opaque);
            stretch = Vector2.One;
        }
        if (_image == null)
            return false;

        canvas.ResetMatrix();
        Paint.Color = SKColors.White.WithAlpha((byte)MathF.Round(tint.A * 255));
        var area = Scaled(_area, stretch);
        corner -= _phase;
        area.Offset(corner.X, corner.Y);
        var isExact = isWhole || (stretch == Vector2.One && corner.X == MathF.Round(corner.X) && corner.Y == MathF.Round(corner.Y));
        canvas.DrawImage(_image, area, isExact ? Exact : Smooth, Paint);
        canvas.SetMatrix(place);
        return true;
    }

    /// <summary>Nobody shows it for now.</summary>
    public void Leave()
    {
        if (_image == null)
            return;
        Gone.Add(this);
        Forget(MostGone * (long)Screen.Pixels.X * Screen.Pixels.Y);
    }

    /// <summary>Lets go of the oldest of those that have gone, until the rest has no more than so many pixels.</summary>
    static void Forget(long pixels)
    {
        var first = Gone.Count;
        while (first > 0 && (pixels -= (long)Gone[first - 1]._area.Width * Gone[first - 1]._area.Height) >= 0)
            first--;
        for (var i = 0; i < first; i++)
            Gone[i]._image?.Dispose();
        Gone.RemoveRange(0, first);
    }

    /// <summary>Everything the source draws, in pixels from the corner of its box.</summary>
    static SKRectI AllOf(IPictureSource source, Vector2 size)
    {
        var bounds = source is VectorPicture drawing ? drawing.Bounds : new SKRect(0, 0, source.Size.X, source.Size.Y);
        var scale = size / source.Size;
        // One pixel more for what a part of a pixel moves out.
        return SKRectI.Ceiling(new SKRect(bounds.Left * scale.X, bounds.Top * scale.Y, bounds.Right * scale.X + 1, bounds.Bottom * scale.Y + 1), true);
    }

    static SKRect Scaled(SKRectI area, Vector2 scale) =>
        new(area.Left * scale.X, area.Top * scale.Y, area.Right * scale.X, area.Bottom * scale.Y);

    static SKRectI Visible(SKRectI all, Vector2 corner, int marginX, int marginY)
    {
        var left = (int)MathF.Floor(-corner.X) - marginX;
        var top = (int)MathF.Floor(-corner.Y) - marginY;
        var screen = new SKRectI(left, top, left + Screen.Pixels.X + 1 + 2 * marginX, top + Screen.Pixels.Y + 1 + 2 * marginY);
        return SKRectI.Intersect(all, screen);
    }

    void Make(SKCanvas canvas, IPictureSource source, SKRectI area, Vector2 size, Color tint)
    {
        _image?.Dispose();
        _image = null;
        (_source, _area, _size, _tint) = (source, area, size, tint);
        using var surface = Offscreen.Like(canvas, area.Width, area.Height);
        if (surface == null)
            return;
        surface.Canvas.Clear(SKColors.Transparent);
        surface.Canvas.Translate(_phase.X - area.Left, _phase.Y - area.Top);
        source.Draw(surface.Canvas, new SKRect(0, 0, size.X, size.Y), tint);
        _image = surface.Snapshot();
    }
}
