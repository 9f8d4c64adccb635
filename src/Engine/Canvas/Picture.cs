using System;
using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>The strips along the edges of a picture that keep their size while the middle is stretched, in units.</summary>
public readonly record struct Border(float Left, float Top, float Right, float Bottom)
{
    public Border(float all) : this(all, all, all, all)
    {
    }
}

/// <summary>Shows a bitmap or a drawing, multiplied by its colour.</summary>
public sealed class Picture : FilledGraphic
{
    IPictureSource? _source;
    Border _border;
    bool _keepsAspect;
    bool _isGrowing;
    KeptImage? _image;

    public IPictureSource? Source
    {
        get => _source;
        set => Change(ref _source, value);
    }

    /// <summary>Set for frames and panels: corners stay as drawn, edges stretch one way, the middle both.</summary>
    public Border Border
    {
        get => _border;
        set => Change(ref _border, value);
    }

    /// <summary>Fits the picture whole into the rectangle in place of stretching it.</summary>
    public bool KeepsAspect
    {
        get => _keepsAspect;
        set => Change(ref _keepsAspect, value);
    }

    /// <summary>For rich drawings, such as sceneries: keeps them as an image, as sharp as the screen, in place of drawing them every time.</summary>
    public bool KeepsImage { get; set; }

    /// <summary>Set while the size changes from picture to picture: a kept image is then stretched for a while before a new one is made.</summary>
    public bool IsGrowing
    {
        get => _isGrowing;
        set => Change(ref _isGrowing, value);
    }

    protected internal override float Overhang => _source is VectorPicture drawing ? OverhangOf(drawing) : 0;

    protected override void DrawWhole(in Brush brush)
    {
        if (_source == null || brush.Box.IsEmpty)
            return;
        var tint = Color.WithAlpha(Color.A * brush.Alpha);
        if (_border != default)
        {
            if (_source is Bitmap bitmap)
                bitmap.DrawSliced(brush.Canvas, _border, brush.Box, tint);
            else
                DrawSliced(brush.Canvas, brush.Box, tint);
            return;
        }
        var box = _keepsAspect ? Fit(brush.Box, _source.Size) : brush.Box;
        if (PointsBack)
        {
            brush.Canvas.Save();
            brush.Canvas.Scale(-1, 1, box.MidX, 0);
            _source.Draw(brush.Canvas, box, tint);
            brush.Canvas.Restore();
            return;
        }
        if (KeepsImage && (_image ??= KeptImage.Of(_source)).Draw(brush.Canvas, _source, box, tint, _isGrowing))
            return;
        _source.Draw(brush.Canvas, box, tint);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        _image?.Leave();
        _image = null;
    }

    /// <summary>Whether an arrow along the line of reading points to the left now. One that was turned by hand points where its owner says.</summary>
    bool PointsBack => Screen.ReadsFromRight && _source is VectorPicture drawing && drawing.Data.ContainsKey("turns")
        && Transform.Angles.Z == 0 && Object.Parent is { Transform.IsTurnedInside: true };

    float OverhangOf(VectorPicture drawing)
    {
        var (size, all) = (drawing.Size, drawing.Bounds);
        var scale = Transform.Size / size;
        var x = MathF.Max(-all.Left, all.Right - size.X) * scale.X;
        var y = MathF.Max(-all.Top, all.Bottom - size.Y) * scale.Y;
        return MathF.Max(0, MathF.Max(x, y));
    }

    static SKRect Fit(SKRect box, Vector2 size)
    {
        var scale = MathF.Min(box.Width / size.X, box.Height / size.Y);
        var half = size * scale / 2;
        return new SKRect(box.MidX - half.X, box.MidY - half.Y, box.MidX + half.X, box.MidY + half.Y);
    }

    void DrawSliced(SKCanvas canvas, SKRect box, Color tint)
    {
        var size = _source!.Size;
        Span<float> fromX = [0, _border.Left, size.X - _border.Right, size.X];
        Span<float> fromY = [0, _border.Top, size.Y - _border.Bottom, size.Y];
        // A rectangle too small for both borders shrinks them alike.
        var shrinkX = MathF.Min(1, box.Width / MathF.Max(_border.Left + _border.Right, 0.001f));
        var shrinkY = MathF.Min(1, box.Height / MathF.Max(_border.Top + _border.Bottom, 0.001f));
        Span<float> toX = [box.Left, box.Left + _border.Left * shrinkX, box.Right - _border.Right * shrinkX, box.Right];
        Span<float> toY = [box.Top, box.Top + _border.Top * shrinkY, box.Bottom - _border.Bottom * shrinkY, box.Bottom];

        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                var part = new SKRect(toX[column], toY[row], toX[column + 1], toY[row + 1]);
                var scaleX = part.Width / (fromX[column + 1] - fromX[column]);
                var scaleY = part.Height / (fromY[row + 1] - fromY[row]);
                if (!float.IsNormal(scaleX) || !float.IsNormal(scaleY))
                    continue;
                // The whole drawing is placed so that this part of it lands in its cell.
                var left = part.Left - fromX[column] * scaleX;
                var top = part.Top - fromY[row] * scaleY;
                canvas.Save();
                canvas.ClipRect(part);
                _source.Draw(canvas, new SKRect(left, top, left + size.X * scaleX, top + size.Y * scaleY), tint);
                canvas.Restore();
            }
        }
    }
}
