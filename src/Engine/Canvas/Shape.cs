/*
 * Draws a shape in three steps, each over the last: shadow, fill, then the line along the edge.
 * All take their geometry from the same box and corner radius, or from the outline if there is
 * one. The paints are shared by all shapes, so each step sets what it needs just before drawing.
 * The gradient's shader is kept per shape until the gradient or the box changes.
 */
using System;
using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>A plain form in its colour or a gradient, with an optional line along its edge and a soft shadow.</summary>
public sealed class Shape : FilledGraphic
{
    static readonly SKPaint Fill = new() { IsAntialias = true };
    static readonly SKPaint Line = new() { IsAntialias = true, IsStroke = true };
    static readonly SKPaint Soft = new() { IsAntialias = true };

    ShapeForm _form;
    float _radius;
    Outline? _outline;
    Gradient? _gradient;
    Stroke? _stroke;
    Shadow? _shadow;
    /// <summary>
    /// The horizontal scale at the last drawing of a shadow without outline; RestingScale compares
    /// against it.
    /// </summary>
    float _drawnScale;
    SKShader? _shader;
    (Gradient?, SKRect) _shaderOf;

    public ShapeForm Form
    {
        get => _form;
        set => Change(ref _form, value);
    }

    /// <summary>How round the corners of a rectangle are.</summary>
    public float Radius
    {
        get => _radius;
        set => Change(ref _radius, value);
    }

    /// <summary>A free form, stretched to the rectangle; it replaces <see cref="Form"/>.</summary>
    public Outline? Outline
    {
        get => _outline;
        set => Change(ref _outline, value);
    }

    /// <summary>Replaces the colour, whose opacity still counts.</summary>
    public Gradient? Gradient
    {
        get => _gradient;
        set => Change(ref _gradient, value);
    }

    public Stroke? Stroke
    {
        get => _stroke;
        set => Change(ref _stroke, value);
    }

    public Shadow? Shadow
    {
        get => _shadow;
        set => Change(ref _shadow, value);
    }

    protected internal override float Overhang
    {
        get
        {
            // The line is centred on its path, so half its width lies outside: a width of 4
            // reaches out by 2, and an inset of 2 brings that to 0.
            var line = _stroke == null ? 0 : _stroke.Width / 2 - _stroke.Inset;
            // The full length of the offset is used because Upright may turn it in any direction.
            // An offset of (3, 4) with a blur of 2 gives 5 + 6 = 11.
            var shadow = _shadow == null ? 0 : _shadow.Offset.Length() + 3 * _shadow.Blur;
            return MathF.Max(MathF.Max(line, shadow), 0);
        }
    }

    /// <summary>
    /// Only the form itself counts, not a line or shadow beyond the rectangle. The outline's path
    /// has y down, so both the box and the point are flipped for it.
    /// </summary>
    protected internal override bool Covers(Vector2 point)
    {
        var box = Transform.Rect;
        if (!box.Contains(point))
            return false;
        if (_outline != null)
            return _outline.In(new SKRect(box.Left, -box.Top, box.Right, -box.Bottom)).Contains(point.X, -point.Y);
        var shortest = MathF.Min(box.Width, box.Height);
        return _form == ShapeForm.Circle
            ? Vector2.Distance(point, box.Center) <= shortest / 2
            : Corners.Contains(box, RadiusIn(shortest), point);
    }

    protected override void DrawWhole(in Brush brush)
    {
        var box = _form == ShapeForm.Circle ? Middle(brush.Box) : brush.Box;
        if (box.IsEmpty)
            return;
        var radius = RadiusIn(MathF.Min(box.Width, box.Height));
        if (_shadow != null)
            DrawShadow(brush, box, radius);

        // A colour without opacity leaves out the fill only; shadow and line are still drawn.
        if (Color.A > 0)
        {
            // With a gradient, the paint's colour contributes nothing but its opacity. The shader
            // must be set to null otherwise, or that of the last shape drawn would remain in the
            // shared paint.
            Fill.Color = (_gradient == null ? Color : Color.Black.WithAlpha(Color.A)).ToSkia(brush.Alpha);
            Fill.Shader = _gradient == null ? null : Shader(box);
            Draw(brush.Canvas, box, radius, Fill);
        }

        if (_stroke is not { Width: > 0 } stroke)
            return;
        Line.Color = stroke.Color.ToSkia(brush.Alpha);
        Line.StrokeWidth = stroke.Width;
        // Box and radius shrink by the same amount, which keeps the line parallel to the edge:
        // with an inset of 2, a width of 100 becomes 96 and a radius of 10 becomes 8.
        Draw(brush.Canvas, SKRect.Inflate(box, -stroke.Inset, -stroke.Inset), MathF.Max(0, radius - stroke.Inset), Line);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _shader?.Dispose();
    }

    void DrawShadow(in Brush brush, SKRect box, float radius)
    {
        var shadow = _shadow!;
        var offset = Upright(shadow.Offset);
        // The offset has y up and the box y down, hence the minus: an offset of (0, -4) moves the
        // shadow 4 down.
        var place = new SKRect(
            box.Left + offset.X + shadow.Inset, box.Top - offset.Y,
            box.Right + offset.X - shadow.Inset, box.Bottom - offset.Y);
        if (_outline == null)
        {
            // The rectangle that reaches from corner arc to corner arc.
            var inset = 0.3f * radius + 1;
            // Only a plain, fully opaque fill is sure to hide the shadow behind it. A corner arc
            // of radius 20 cuts in by about 5.9 along each side, so an inset of 7 stays within the
            // fill.
            var hidden = _gradient == null && Color.A * brush.Alpha >= 1 ? SKRect.Inflate(box, -inset, -inset) : SKRect.Empty;
            SoftShadow.Draw(brush with { PixelScale = RestingScale(brush) }, place, radius, shadow, hidden);
            return;
        }
        Soft.Color = shadow.Color.ToSkia(brush.Alpha);
        Soft.MaskFilter = SoftShadow.Blur(shadow.Blur);
        // The outline owns the fitted path and disposes of it when asked for another box, so it is
        // used at once and not kept.
        brush.Canvas.DrawPath(_outline.In(place), Soft);
    }

    /// <summary>
    /// The scale for which a shadow is worth a picture of its own: that of the screen while the shape grows or shrinks, and the
    /// shape's own as soon as it rests.
    /// </summary>
    float RestingScale(in Brush brush)
    {
        // Resting means not turned and at the same scale as last time, so the first drawing never
        // counts as resting. Each call overwrites the remembered scale, so call it once per
        // drawing.
        var place = brush.Canvas.TotalMatrix;
        var isResting = place is { SkewX: 0, SkewY: 0, ScaleX: > 0 } && place.ScaleX == _drawnScale;
        _drawnScale = place.ScaleX;
        return isResting ? place.ScaleX : brush.PixelScale;
    }

    // The light comes from above, however the shape is turned.
    Vector2 Upright(Vector2 offset)
    {
        var m = Transform.ToWorldMatrix;
        // Turns the offset back by the shape's own angle. For a shape turned by 90 degrees, (0,
        // -4) becomes (-4, 0), which the matrix then turns to point down again.
        return m.M12 == 0 ? offset : Vector2.Transform(offset, Matrix3x2.CreateRotation(-MathF.Atan2(m.M12, m.M11)));
    }

    void Draw(SKCanvas canvas, SKRect box, float radius, SKPaint paint)
    {
        if (_outline != null)
            canvas.DrawPath(_outline.In(box), paint);
        else if (radius > 0)
            canvas.DrawRoundRect(box, radius, radius, paint);
        else
            canvas.DrawRect(box, paint);
    }

    /// <summary>
    /// A rectangle of 100 by 40 with a radius of 30 gets 20; the other forms take half the shorter
    /// side whatever the radius.
    /// </summary>
    float RadiusIn(float shortest) => _form == ShapeForm.Rectangle ? MathF.Min(_radius, shortest / 2) : shortest / 2;

    /// <summary>
    /// The largest square in the middle of the box: 100 by 60 gives 60 by 60, with 20 left free on
    /// either side.
    /// </summary>
    static SKRect Middle(SKRect box)
    {
        var half = MathF.Min(box.Width, box.Height) / 2;
        return new SKRect(box.MidX - half, box.MidY - half, box.MidX + half, box.MidY + half);
    }

    SKShader Shader(SKRect box)
    {
        // Opacity is not part of the key because it lies in the paint, so a fading shape keeps its
        // shader.
        if (_shader != null && _shaderOf == (_gradient, box))
            return _shader;
        _shaderOf = (_gradient, box);
        _shader?.Dispose();
        var (sin, cos) = MathF.SinCos(_gradient!.Angle * MathF.PI / 180);
        // The angle runs counterclockwise from the right; at 90 degrees the first colour is at the
        // bottom and the last at the top.
        var way = new Vector2(cos, -sin);
        var size = new Vector2(box.Width, box.Height);
        if (_gradient.IsSquare)
            way = Vector2.Normalize(way * size);
        // The first and last colour lie on the outermost corners.
        var half = way * Vector2.Dot(Vector2.Abs(way), size) / 2;
        // In a box of 100 by 100 at 45 degrees, half is (50, -50), so the colours run from the
        // lower left corner to the upper right.
        return _shader = SKShader.CreateLinearGradient(
            new SKPoint(box.MidX - half.X, box.MidY - half.Y),
            new SKPoint(box.MidX + half.X, box.MidY + half.Y),
            [_gradient.From.ToSkia(), _gradient.To.ToSkia()],
            SKShaderTileMode.Clamp);
    }
}
