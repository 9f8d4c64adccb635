using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>Draws the active canvases, lowest first, each with its objects from back to front.</summary>
static class Renderer
{
    public static Color Background { get; set; } = Color.Hex("F8D5A8");

    public static void Draw(SKCanvas target)
    {
        target.Clear(Background.ToSkia());
        foreach (var canvas in Canvas.InOrder)
            Draw(target, canvas.Object, AlphaAbove(canvas.Object), isTop: true);
        target.ResetMatrix();
    }

    static void Draw(SKCanvas target, SceneObject sceneObject, float alpha, bool isTop)
    {
        if (!sceneObject.ActiveInHierarchy || !isTop && sceneObject.Get<Canvas>() is { Enabled: true })
            return;
        if (sceneObject.Get<Group>() is { Enabled: true } group)
            alpha *= group.Alpha;
        if (alpha <= 0)
            return;

        var components = sceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Graphic { Enabled: true } graphic)
                continue;
            target.SetMatrix(ToPixels(sceneObject.Transform.ToWorldMatrix));
            var rect = sceneObject.Transform.Rect;
            graphic.Draw(new Brush(target, new SKRect(rect.Left, -rect.Top, rect.Right, -rect.Bottom), alpha, Screen.Scale));
        }

        var children = sceneObject.Children;
        for (var i = 0; i < children.Count; i++)
            Draw(target, children[i], alpha, isTop: false);
    }

    // A nested canvas is drawn apart from its parents but fades with them.
    static float AlphaAbove(SceneObject sceneObject)
    {
        var alpha = 1f;
        for (var above = sceneObject.Parent; above != null; above = above.Parent)
        {
            if (above.Get<Group>() is { Enabled: true } group)
                alpha *= group.Alpha;
        }
        return alpha;
    }

    // The world has y up and its zero in the middle; pixels have y down from the upper left.
    static SKMatrix ToPixels(Matrix3x2 m)
    {
        var scale = Screen.Scale;
        return new SKMatrix(
            m.M11 * scale, -m.M21 * scale, m.M31 * scale + Screen.Pixels.X / 2f,
            -m.M12 * scale, m.M22 * scale, -m.M32 * scale + Screen.Pixels.Y / 2f,
            0, 0, 1);
    }
}
