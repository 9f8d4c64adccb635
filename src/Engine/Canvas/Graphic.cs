using System.Collections.Generic;
using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>What a graphic needs to draw itself: y points down, the object's pivot is at zero.</summary>
public readonly record struct Brush(SKCanvas Canvas, SKRect Box, float Alpha, float PixelScale);

/// <summary>Something visible on a canvas.</summary>
public abstract class Graphic : Component
{
    Color _color = Color.White;

    /// <summary>The tint, or the colour where there is nothing to tint.</summary>
    public Color Color
    {
        get => _color;
        set => Change(ref _color, value);
    }

    /// <summary>Whether the pointer can meet this graphic.</summary>
    public bool IsHittable { get; set; } = true;

    /// <summary>Counts the changes of how the graphic looks; its place is not among them.</summary>
    internal int Version { get; private set; }

    /// <summary>
    /// How far the picture may reach beyond the rectangle, so that what is out of sight need not be drawn.
    /// Infinite when nobody can tell; such a graphic is always drawn.
    /// </summary>
    protected internal virtual float Overhang => float.PositiveInfinity;

    protected internal abstract void Draw(in Brush brush);

    /// <summary>Whether the pointer meets the graphic at a point, given in the object's own units.</summary>
    protected internal virtual bool Covers(Vector2 point) => Transform.Rect.Contains(point);

    /// <summary>Tells that the graphic looks different now.</summary>
    protected void Redraw()
    {
        Version++;
        Screen.Redraw();
    }

    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Redraw();
    }

    protected override void OnEnabled() => Screen.Redraw();

    protected override void OnDisabled() => Screen.Redraw();
}
