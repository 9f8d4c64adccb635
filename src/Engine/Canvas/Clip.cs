using System;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>Hides whatever its object and those below show outside the object's rectangle.</summary>
public sealed class Clip : Component
{
    float _radius;

    /// <summary>How round the corners are.</summary>
    public float Radius
    {
        get => _radius;
        set
        {
            _radius = value;
            Screen.Redraw();
        }
    }

    protected override void OnEnabled() => Screen.Redraw();

    protected override void OnDisabled() => Screen.Redraw();

    internal bool Contains(Vector2 world)
    {
        var point = Transform.ToLocal(world);
        var rect = Transform.Rect;
        return rect.Contains(point) && Corners.Contains(rect, MathF.Min(_radius, MathF.Min(rect.Width, rect.Height) / 2), point);
    }
}
