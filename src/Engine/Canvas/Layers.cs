using System.Collections.Generic;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>
/// The sheets on which things are put together that fade as one. The processor's sheets are kept: getting fresh memory for each
/// of them in every picture can take longer than the drawing.
/// </summary>
static class Layers
{
    static readonly SKPaint Fading = new();
    static readonly List<Sheet> Sheets = [];

    /// <summary>How many of the sheets are being drawn on, one above the other.</summary>
    static int _open;

    /// <summary>Begins a sheet above a canvas; what is drawn on the result shows only when it ends.</summary>
    public static SKCanvas Begin(SKCanvas target, in Rect bounds, float alpha)
    {
        var area = SKRectI.Ceiling(new SKRect(bounds.Left, bounds.Bottom, bounds.Right, bounds.Top), true);
        target.ResetMatrix();
        if (target.Context != null)
        {
            Fading.Color = FadedTo(alpha);
            target.SaveLayer(area, Fading);
            return target;
        }
        if (_open == Sheets.Count)
            Sheets.Add(new Sheet());
        return Sheets[_open++].Begin(target, area, alpha);
    }

    /// <summary>Shows the uppermost sheet on the canvas below it, and returns that.</summary>
    public static SKCanvas End(SKCanvas sheet)
    {
        if (sheet.Context == null)
            return Sheets[--_open].End();
        sheet.Restore();
        return sheet;
    }

    static SKColor FadedTo(float alpha) => SKColors.White.WithAlpha((byte)System.MathF.Round(alpha * 255));

    sealed class Sheet
    {
        SKSurface? _surface;
        SKCanvas _canvas = null!;
        Vector2Int _size;
        SKCanvas _target = null!;
        SKRectI _area;
        float _alpha;

        public SKCanvas Begin(SKCanvas target, SKRectI area, float alpha)
        {
            (_target, _area, _alpha) = (target, area, alpha);
            if (_surface == null || _size != Screen.Pixels)
            {
                _surface?.Dispose();
                _size = Screen.Pixels;
                _surface = SKSurface.Create(new SKImageInfo(_size.X, _size.Y));
                _canvas = _surface.Canvas;
                // The system gives the memory when something is written there: better now than in the midst of a movement.
                _canvas.Clear(SKColors.White);
            }
            _canvas.Save();
            _canvas.ClipRect(area);
            _canvas.Clear(SKColors.Transparent);
            return _canvas;
        }

        public SKCanvas End()
        {
            _canvas.Restore();
            using var image = _surface!.Snapshot();
            _target.Save();
            _target.ClipRect(_area);
            Fading.Color = FadedTo(_alpha);
            _target.DrawImage(image, 0, 0, SKSamplingOptions.Default, Fading);
            _target.Restore();
            return _target;
        }
    }
}
