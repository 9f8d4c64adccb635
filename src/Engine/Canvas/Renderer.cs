/*
 * Draw visits the canvases in order and walks down each tree of objects, drawing an object's own
 * graphics before its children. On the way it gathers opacity, narrows the visible area at clips,
 * and redirects drawing into layers and backdrops. The current target, its save count, the last
 * matrix and whether the background is still missing are static, so only one drawing can run at a
 * time. Whatever switches the target or restores it must also clear _lastTransform.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>Draws the active canvases, lowest first, each with its objects from back to front.</summary>
static class Renderer
{
    static readonly SKRoundRect ClipShape = new();
    static SKCanvas _target = null!;
    /// <summary>
    /// The save count that belongs to the open clips of _target; a failed graphic is rolled back to
    /// it.
    /// </summary>
    static int _saves;
    /// <summary>
    /// True until the background is filled in or an opaque backdrop takes its place.
    /// </summary>
    static bool _isBlank;
    static bool _isTransparent;
    static Matrix3x2 _view;
    /// <summary>
    /// The transform whose matrix _target has now, or null when that matrix is no longer known.
    /// </summary>
    static Transform? _lastTransform;

    public static Color DefaultBackground { get; } = Color.Hex("F8D5A8");

    /// <summary>The active cameras; the first one's colour lies behind everything.</summary>
    public static List<Camera> Cameras { get; } = [];

    static Color Background => _isTransparent ? Color.Clear : Cameras.Count > 0 ? Cameras[0].Background : DefaultBackground;

    /// <summary>
    /// Stops at the first canvas on belowLayer or higher, so it relies on the canvases coming in
    /// rising order of layer.
    /// </summary>
    public static void Draw(SKCanvas target, int belowLayer = int.MaxValue, bool isTransparent = false)
    {
        (_target, _saves) = (target, target.SaveCount);
        (_isBlank, _isTransparent) = (true, isTransparent);
        FrameMeter.Drawings = 0;
        var canvases = Canvas.InOrder;
        for (var i = 0; i < canvases.Count && canvases[i].Layer < belowLayer; i++)
        {
            _view = ToPixels(canvases[i].Eye);
            _lastTransform = null;
            var screen = new Rect(0, 0, Screen.Pixels.X, Screen.Pixels.Y);
            Draw(canvases[i].Object, AlphaAbove(canvases[i].Object), screen, isTop: true);
        }
        // If nothing was drawn, the background has not been filled yet.
        FillBlank();
        target.ResetMatrix();
    }

    /// <param name="visible">What can be seen at all, in pixels from the upper left.</param>
    static void Draw(SceneObject sceneObject, float alpha, Rect visible, bool isTop)
    {
        if (!sceneObject.ActiveInHierarchy)
            return;

        Clip? clip = null;
        Backdrop? backdrop = null;
        var isOne = true;
        var graphics = 0;
        // Opacities of several groups on one object multiply, 0.5 and 0.5 giving 0.25, while
        // FadesAsOne is taken from the last.
        var fade = 1f;
        var components = sceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.Enabled)
                continue;
            if (component is Graphic)
                graphics++;
            else if (component is Group group)
                (fade, isOne) = (fade * group.Alpha, group.FadesAsOne);
            else if (component is Clip found)
                clip = found;
            else if (component is Backdrop kept)
                backdrop = kept;
            else if (component is Canvas { IsApart: true } && !isTop)
                return;
        }
        alpha *= fade;
        if (alpha <= 0)
            return;

        // The upright bounds serve only to skip what lies outside; the exact, perhaps turned or
        // rounded, edge is cut by Apply. The save must come first, so that Restore can lift the
        // clip again.
        if (clip != null)
        {
            var inside = BoundsOf(sceneObject.Transform, 0);
            if (!inside.Overlaps(visible))
                return;
            visible = Intersection(visible, inside);
            _target.Save();
            _saves++;
            Apply(clip);
        }

        // A layer starts only where a fade begins: at a group that fades, or at the top, where the
        // opacity may come from parents. A child that merely inherits its opacity gets none.
        var isLayer = isOne && alpha < 1 && (isTop || fade < 1) && BeginLayer(sceneObject, alpha, visible);
        // The layer has been given the opacity; passing it on as well would show content of 0.5 at
        // 0.25.
        if (isLayer)
            alpha = 1;
        if (backdrop != null)
            Draw(backdrop, alpha, visible);
        else
            DrawContent(sceneObject, alpha, visible, graphics > 0);
        if (isLayer)
            EndLayer();
        if (clip != null)
            Restore();
    }

    static void Restore()
    {
        // This also brings back the matrix from before the save, so the remembered transform no
        // longer holds.
        _target.Restore();
        _saves--;
        _lastTransform = null;
    }

    // What lies on top of each other fades as one piece: otherwise the lower parts would shine through.
    static bool BeginLayer(SceneObject sceneObject, float alpha, in Rect visible)
    {
        var bounds = default(Rect);
        // A single graphic has no other to shine through it, so the cost of a layer is spared.
        if (CountGraphics(sceneObject, ref bounds) < 2)
            return false;
        // FillBlank clears whatever _target is at that moment, so it must run before the layer
        // takes its place.
        FillBlank();
        _target = Layers.Begin(_target, Intersection(bounds, visible), alpha);
        _saves = _target.SaveCount;
        _lastTransform = null;
        return true;
    }

    static void EndLayer()
    {
        _target = Layers.End(_target);
        _saves = _target.SaveCount;
        _lastTransform = null;
    }

    /// <summary>
    /// Goes through the whole subtree, without regard to clips or opacity, and widens bounds to
    /// hold each graphic it counts.
    /// </summary>
    static int CountGraphics(SceneObject sceneObject, ref Rect bounds)
    {
        if (!sceneObject.ActiveInHierarchy)
            return 0;
        var count = 0;
        var components = sceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Graphic { Enabled: true } graphic)
                continue;
            // Endless bounds would not add up.
            var own = BoundsOf(graphic.Transform, MathF.Min(graphic.Overhang, 100_000));
            // Bounds start out empty at zero; a union with that would stretch them to the corner
            // of the screen.
            bounds = bounds.Width > 0 ? bounds.Union(own) : own;
            count++;
        }
        var children = sceneObject.Children;
        for (var i = 0; i < children.Count; i++)
            count += CountGraphics(children[i], ref bounds);
        return count;
    }

    static void DrawContent(SceneObject sceneObject, float alpha, Rect visible, bool hasGraphics)
    {
        var components = sceneObject.Components;
        for (var i = 0; hasGraphics && i < components.Count; i++)
        {
            if (components[i] is Graphic { Enabled: true } graphic)
                Draw(graphic, alpha, visible);
        }

        var children = sceneObject.Children;
        for (var i = 0; i < children.Count; i++)
            Draw(children[i], alpha, visible, isTop: false);
    }

    static void Draw(Backdrop backdrop, float alpha, Rect visible)
    {
        var (target, saves) = (_target, _saves);
        // An opaque backdrop that comes first receives the background colour itself, which makes
        // FillBlank below do nothing. Otherwise the target is filled first and the backdrop starts
        // from a clear ground.
        var behind = _isBlank && alpha >= 1 ? Background : Color.Clear;
        _isBlank &= behind.A < 1;
        FillBlank();
        // Without an image from Begin the content is not drawn again, and only Show runs.
        if (backdrop.Begin(target, _view, alpha, behind) is { } image)
        {
            (_target, _saves) = (image, image.SaveCount);
            _lastTransform = null;
            DrawContent(backdrop.Object, alpha, visible, hasGraphics: true);
            (_target, _saves) = (target, saves);
        }
        _lastTransform = null;
        backdrop.Show(target);
    }

    static void Draw(Graphic graphic, float alpha, in Rect visible)
    {
        var transform = graphic.Transform;
        var overhang = graphic.Overhang;
        // Endless overhang means the graphic may reach anywhere, so it is never skipped.
        if (overhang < float.PositiveInfinity && !BoundsOf(transform, overhang).Overlaps(visible))
            return;
        Use(transform);
        FrameMeter.Drawings++;
        try
        {
            graphic.Draw(new Brush(_target, BoxOf(transform), alpha, Screen.Scale));
        }
        catch (Exception exception)
        {
            // It would fail again in every picture.
            ConsoleLog.Exception(exception);
            ConsoleLog.Error($"\"{graphic.Object.Name}\" cannot be drawn and is hidden.");
            // Closes the saves that the graphic left open but keeps the clips around it. If the
            // count was 1 and one clip is open, _saves is 2 and the canvas returns to 2.
            _target.RestoreToCount(_saves);
            _lastTransform = null;
            graphic.Enabled = false;
        }
    }

    static void Apply(Clip clip)
    {
        // Use comes before the clipping because it may fill the background, and a clear reaches no
        // further than the current clip.
        Use(clip.Transform);
        var box = BoxOf(clip.Transform);
        if (clip.Radius > 0)
        {
            ClipShape.SetRect(box, clip.Radius, clip.Radius);
            _target.ClipRoundRect(ClipShape, antialias: true);
        }
        else
        {
            _target.ClipRect(box);
        }
    }

    // As late as possible: a backdrop covers everything anyway.
    static void FillBlank()
    {
        if (!_isBlank)
            return;
        _isBlank = false;
        _target.Clear(Background.ToSkia());
    }

    /// <summary>
    /// Sets the matrix for an object's own units, and skips that when the previous call was for the
    /// same transform, as with several graphics on one object.
    /// </summary>
    static void Use(Transform transform)
    {
        if (_lastTransform == transform)
            return;
        FillBlank();
        _lastTransform = transform;
        var m = transform.ToWorldMatrix * _view;
        // Graphics draw with y pointing down.
        _target.SetMatrix(new SKMatrix(m.M11, -m.M21, m.M31, m.M12, -m.M22, m.M32, 0, 0, 1));
    }

    /// <summary>
    /// Flips y, so a rectangle from -20 up to 30 becomes a box with its top at -30 and its bottom
    /// at 20.
    /// </summary>
    static SKRect BoxOf(Transform transform)
    {
        var rect = transform.Rect;
        return new SKRect(rect.Left, -rect.Top, rect.Right, -rect.Bottom);
    }

    /// <summary>The upright rectangle of pixels around an object.</summary>
    static Rect BoundsOf(Transform transform, float overhang)
    {
        var m = transform.ToWorldMatrix * _view;
        var rect = transform.Rect;
        var middle = Vector2.Transform(rect.Center, m);
        var half = rect.Size / 2 + new Vector2(overhang);
        // Each half side is carried through the matrix and its absolute parts are added. At a
        // scale of 1, a box of 40 by 20 turned by 90 degrees reaches 10 sideways and 20 up and
        // down.
        var reach = Vector2.Abs(new Vector2(m.M11, m.M12) * half.X) + Vector2.Abs(new Vector2(m.M21, m.M22) * half.Y);
        return new Rect(middle - reach, reach * 2);
    }

    static Rect Intersection(in Rect a, in Rect b)
    {
        // Where the two do not meet, the size comes out negative; the clip branch tests Overlaps
        // beforehand.
        var corner = Vector2.Max(new Vector2(a.Left, a.Bottom), new Vector2(b.Left, b.Bottom));
        return new Rect(corner, Vector2.Min(new Vector2(a.Right, a.Top), new Vector2(b.Right, b.Top)) - corner);
    }

    // A nested canvas is drawn apart from its parents but fades with them.
    static float AlphaAbove(SceneObject sceneObject)
    {
        // Starts at the parent, since the object's own groups are counted when it is drawn.
        // Parents of 0.5 and 0.8 give 0.4.
        var alpha = 1f;
        for (var above = sceneObject.Parent; above != null; above = above.Parent)
        {
            if (above.Get<Group>() is { Enabled: true } group)
                alpha *= group.Alpha;
        }
        return alpha;
    }

    // The world has y up and its zero in the middle; pixels have y down from the upper left.
    static Matrix3x2 ToPixels(Camera? eye)
    {
        var scale = Screen.Scale;
        // With 750 by 1334 pixels and a scale of 2, the world point (10, 20) lands on (395, 627).
        // A camera adds its inverse in front; without one, or if its matrix has no inverse, this
        // plain view is used.
        var view = new Matrix3x2(scale, 0, 0, -scale, Screen.Pixels.X / 2f, Screen.Pixels.Y / 2f);
        return eye.Exists() && Matrix3x2.Invert(eye.Transform.ToWorldMatrix, out var inverse) ? inverse * view : view;
    }
}
