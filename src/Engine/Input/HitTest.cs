using System.Numerics;

namespace Tervin.Engine;

/// <summary>Finds what lies under a point of the picture: the reverse of the drawing order.</summary>
static class HitTest
{
    public static SceneObject? At(Vector2 pixel, out Canvas? canvas)
    {
        var canvases = Canvas.InOrder;
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            canvas = canvases[i];
            if (!canvas.IsHittable || !LetsIn(canvas.Object.Parent) || !Hold.LetsIn(canvas.Object))
                continue;
            var world = canvas.Eye.Exists() ? canvas.Eye.ToWorld(pixel) : Screen.ToWorld(pixel);
            if (Find(canvas.Object, world, isTop: true) is { } hit)
                return hit;
        }
        canvas = null;
        return null;
    }

    /// <summary>Whether a press at a point of the world reaches an object.</summary>
    /// <param name="target">The object, or what lies around whatever is pressed.</param>
    /// <param name="world">The point.</param>
    /// <param name="within">Asks as if only this object and those below it were there.</param>
    public static bool Reaches(SceneObject target, Vector2 world, SceneObject? within = null) =>
        Pointers.IsWithin(within == null ? At(Screen.ToPixels(world), out _) : Find(within, world, isTop: true), target);

    static SceneObject? Find(SceneObject sceneObject, Vector2 world, bool isTop)
    {
        // What has shrunk to nothing would cover every point.
        if (!sceneObject.ActiveInHierarchy || sceneObject.Transform.ToWorldMatrix.GetDeterminant() == 0)
            return null;
        var components = sceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled)
                continue;
            if (components[i] is Group { BlocksInput: false })
                return null;
            if (components[i] is Canvas canvas && !isTop && (canvas.IsApart || !canvas.IsHittable))
                return null;
            if (components[i] is Clip clip && !clip.Contains(world))
                return null;
        }

        var children = sceneObject.Children;
        for (var i = children.Count - 1; i >= 0; i--)
        {
            if (Find(children[i], world, isTop: false) is { } hit)
                return hit;
        }

        for (var i = components.Count - 1; i >= 0; i--)
        {
            if (components[i] is Graphic { Enabled: true, IsHittable: true } graphic && graphic.Covers(graphic.Transform.ToLocal(world)))
                return sceneObject;
        }
        return null;
    }

    static bool LetsIn(SceneObject? above)
    {
        for (; above != null; above = above.Parent)
        {
            if (above.Get<Group>() is { Enabled: true, BlocksInput: false })
                return false;
        }
        return true;
    }
}
