/*
 * Builds an arrow from two pictures of equal size, an edge and a face, and shifts the edge against
 * each turn to keep it below.
 */
using System;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>An arrow that points at something. However it is turned, its lower edge stays below.</summary>
public sealed class Pointer : Component
{
    const float Size = 44;
    const float Depth = 2.75f;

    Transform _edge = null!;

    /// <summary>Degrees, anticlockwise; it points up at 0.</summary>
    public float Turn
    {
        get => Transform.Angles.Z;
        set
        {
            Transform.Angles = new Vector3(0, 0, value);
            var (sin, cos) = MathF.SinCos(value * MathF.PI / 180);
            // The edge turns with its parent, so the downward shift is first turned back by the
            // same angle: at 90 degrees it is (-2.75, 0) here, which the turn carries straight
            // down.
            _edge.AnchoredPosition = new Vector2(-sin, -cos) * Depth;
        }
    }

    internal static Pointer Add(Ui ui)
    {
        var pointer = ui.Add<Pointer>();
        pointer.Transform.SizeDelta = new Vector2(Size);
        pointer.Transform.Turns = false;
        pointer._edge = pointer.Layer("edge");
        pointer.Layer("face");
        // Must follow the edge's creation, as the setter moves it; even at 0 this gives the shift
        // of 2.75 down.
        pointer.Turn = 0;
        return pointer;
    }

    Transform Layer(string name)
    {
        var layer = new Ui(Object).Add<Picture>(name);
        layer.Transform.Fill();
        layer.Source = Icons.Load(Icons.Pointer)?.Layer(name);
        layer.IsHittable = false;
        return layer.Transform;
    }
}
