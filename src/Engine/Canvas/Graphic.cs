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
        set
        {
            if (_color == value)
                return;
            _color = value;
            Screen.Redraw();
        }
    }

    /// <summary>Whether the pointer can meet this graphic.</summary>
    public bool IsHittable { get; set; } = true;

    protected internal abstract void Draw(in Brush brush);

    protected override void OnEnabled() => Screen.Redraw();

    protected override void OnDisabled() => Screen.Redraw();
}
