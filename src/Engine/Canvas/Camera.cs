using System.Numerics;

namespace Tervin.Engine;

/// <summary>An eye in the world. Canvases that stand in the world are seen from where it is; its colour lies behind everything.</summary>
public sealed class Camera : Component
{
    Color _background = Renderer.DefaultBackground;

    public Color Background
    {
        get => _background;
        set
        {
            _background = value;
            Screen.Redraw();
        }
    }

    /// <summary>From pixels, counted from the lower left, to the world.</summary>
    public Vector2 ToWorld(Vector2 pixel) => Transform.ToWorld(Screen.ToWorld(pixel));

    public Vector2 ToPixels(Vector2 world) => Screen.ToPixels(Transform.ToLocal(world));

    protected override void OnEnabled() => Renderer.Cameras.Add(this);

    protected override void OnDisabled()
    {
        Renderer.Cameras.Remove(this);
        Screen.Redraw();
    }
}
