using System;
using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>
/// Keeps an image of all pictures and shapes on its object and below, and shows that until one of them changes.
/// For sceneries: a lot to draw, and hardly ever in motion.
/// </summary>
public sealed class Backdrop : Component
{
    /// <summary>Movements below this part of a pixel wait until they add up to something visible.</summary>
    const float Step = 1 / 8f;

    static readonly SKPaint Over = new();
    static readonly SKPaint Faded = new();
    static readonly SKPaint Instead = new() { BlendMode = SKBlendMode.Src };

    SKSurface? _surface;
    SKImage? _image;
    Color _behind;
    Vector2Int _size;
    int _shown;

    protected override void OnEnabled() => Screen.Redraw();

    protected override void OnDisabled()
    {
        Forget();
        Screen.Redraw();
    }

    /// <summary>The image's canvas if it must be drawn anew.</summary>
    /// <param name="target">Where the image will be shown.</param>
    /// <param name="view">From the world to pixels.</param>
    /// <param name="alpha">How much of everything is seen.</param>
    /// <param name="behind">The colour of an empty screen, or none when something lies there already.</param>
    internal SKCanvas? Begin(SKCanvas target, Matrix3x2 view, float alpha, Color behind)
    {
        if (_surface == null || _size != Screen.Pixels)
        {
            Forget();
            _size = Screen.Pixels;
            _surface = Offscreen.Like(target, _size.X, _size.Y);
        }
        var look = new HashCode();
        look.Add(alpha);
        look.Add(behind);
        look.Add(Screen.IsBeingResized);
        _behind = behind;
        var canBeKept = AddLook(ref look, Object, view);
        var now = look.ToHashCode();
        if (_surface == null || (canBeKept && now == _shown && _image != null))
            return null;
        _shown = now;
        // Let go of first: an image still in use would have to be copied.
        _image?.Dispose();
        _image = null;
        var canvas = _surface.Canvas;
        canvas.ResetMatrix();
        canvas.Clear(behind.ToSkia());
        return canvas;
    }

    internal void Show(SKCanvas target)
    {
        target.ResetMatrix();
        _image ??= _surface?.Snapshot();
        if (_image != null)
            target.DrawImage(_image, 0, 0, SKSamplingOptions.Default, _behind.A >= 1 ? Instead : Over);
    }

    /// <summary>Shows the same image in another place of the picture; false while there is none.</summary>
    internal bool DrawAgain(SKCanvas target, float alpha)
    {
        if (_image == null)
            return false;
        var place = target.TotalMatrix;
        target.ResetMatrix();
        Faded.Color = SKColors.White.WithAlpha((byte)MathF.Round(alpha * 255));
        target.DrawImage(_image, 0, 0, SKSamplingOptions.Default, Faded);
        target.SetMatrix(place);
        return true;
    }

    void Forget()
    {
        _image?.Dispose();
        _surface?.Dispose();
        _image = null;
        _surface = null;
    }

    static bool AddLook(ref HashCode look, SceneObject sceneObject, Matrix3x2 view)
    {
        if (!sceneObject.ActiveInHierarchy)
            return true;
        var components = sceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (!components[i].Enabled)
                continue;
            if (components[i] is Group group)
                look.Add(group.Alpha);
            if (components[i] is not Graphic graphic)
                continue;
            // Others, such as particles, may change without saying so.
            if (graphic is not FilledGraphic filled)
                return false;
            look.Add(RuntimeHelpers.GetHashCode(filled));
            look.Add(filled.Version);
            AddPlace(ref look, filled.Transform, view);
        }
        var children = sceneObject.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (!AddLook(ref look, children[i], view))
                return false;
        }
        return true;
    }

    static void AddPlace(ref HashCode look, Transform transform, Matrix3x2 view)
    {
        var place = transform.ToWorldMatrix * view;
        look.Add(place.M11);
        look.Add(place.M12);
        look.Add(place.M21);
        look.Add(place.M22);
        look.Add(MathF.Round(place.M31 / Step));
        look.Add(MathF.Round(place.M32 / Step));
        look.Add(transform.Size);
    }
}
