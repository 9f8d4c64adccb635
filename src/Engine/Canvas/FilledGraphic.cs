/*
 * Draws all, none or a share of a graphic by clipping the canvas around the subclass's DrawWhole.
 * Subclasses paint the full shape and need not know about filling, as Draw is sealed and picks the
 * case. Straight directions clip to a rectangle, the two round ones to a wedge kept between draws.
 * Setters end in Redraw, whose version count also tells a Backdrop that its image is stale.
 */
using System;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>A graphic that can be shown in part, such as a progress bar or the ring of a timer.</summary>
public abstract class FilledGraphic : Graphic
{
    // The farthest that a shadow or line is expected to reach beyond the rectangle.
    const float Margin = 64;

    float _fillAmount = 1;
    FillDirection _fillDirection;
    SKPath? _sector;
    (SKRect, float, FillDirection) _sectorOf;

    /// <summary>The share that is shown, from 0 to 1.</summary>
    public float FillAmount
    {
        get => _fillAmount;
        set
        {
            // Clamped before the comparison, so setting 1.2 on a full graphic changes nothing and
            // causes no redraw.
            value = Math.Clamp(value, 0, 1);
            if (_fillAmount == value)
                return;
            _fillAmount = value;
            Redraw();
        }
    }

    /// <summary>Where the shown part grows to; the two round ways start at the top.</summary>
    public FillDirection FillDirection
    {
        get => _fillDirection;
        set
        {
            _fillDirection = value;
            Redraw();
        }
    }

    protected internal sealed override void Draw(in Brush brush)
    {
        if (_fillAmount >= 1)
        {
            DrawWhole(brush);
            return;
        }
        if (_fillAmount <= 0)
            return;
        // Save and Restore keep the clip from cutting whatever is drawn next on the same canvas.
        brush.Canvas.Save();
        ClipTo(brush.Canvas, brush.Box);
        DrawWhole(brush);
        brush.Canvas.Restore();
    }

    protected abstract void DrawWhole(in Brush brush);

    protected override void OnDestroyed() => _sector?.Dispose();

    void ClipTo(SKCanvas canvas, SKRect box)
    {
        // Only the growing edge is moved below; the other three stay 64 units out, so shadows
        // there survive. A box from 0 to 200 filled to the right by 0.25 is clipped from -64 to
        // 50.
        var all = SKRect.Inflate(box, Margin, Margin);
        switch (_fillDirection)
        {
            case FillDirection.Right:
                canvas.ClipRect(all with { Right = box.Left + box.Width * _fillAmount }, SKClipOperation.Intersect, antialias: true);
                break;
            case FillDirection.Left:
                canvas.ClipRect(all with { Left = box.Right - box.Width * _fillAmount }, SKClipOperation.Intersect, antialias: true);
                break;
            // With y pointing down, growing upwards means lowering Top from the box's bottom edge.
            case FillDirection.Up:
                canvas.ClipRect(all with { Top = box.Bottom - box.Height * _fillAmount }, SKClipOperation.Intersect, antialias: true);
                break;
            case FillDirection.Down:
                canvas.ClipRect(all with { Bottom = box.Top + box.Height * _fillAmount }, SKClipOperation.Intersect, antialias: true);
                break;
            default:
                canvas.ClipPath(Sector(box), SKClipOperation.Intersect, antialias: true);
                break;
        }
    }

    /// <summary>
    /// The path stays owned by this graphic and is disposed when the box, amount or direction
    /// changes, so callers must not dispose it.
    /// </summary>
    SKPath Sector(SKRect box)
    {
        if (_sector != null && _sectorOf == (box, _fillAmount, _fillDirection))
            return _sector;
        _sectorOf = (box, _fillAmount, _fillDirection);
        _sector?.Dispose();
        var reach = box.Width + box.Height + Margin;
        var circle = new SKRect(box.MidX - reach, box.MidY - reach, box.MidX + reach, box.MidY + reach);
        using var path = new SKPathBuilder();
        path.MoveTo(box.MidX, box.MidY);
        // Starts at the top, -90 degrees; with y down a positive sweep runs clockwise, so 0.25
        // gives 90 degrees, ending at the right. Without a forced move, a line joins the middle to
        // the arc.
        path.ArcTo(circle, -90, 360 * _fillAmount * (_fillDirection == FillDirection.Clockwise ? 1 : -1), forceMoveTo: false);
        path.Close();
        return _sector = path.Detach();
    }
}
