using System;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The line through the letters of a word, from the middle of the first to the middle of the last.</summary>
public sealed class Capsule : Component
{
    readonly Shape[] _layers = new Shape[3];

    Shape Rim => _layers[0];

    Shape Edge => _layers[1];

    Shape Face => _layers[2];

    /// <summary>While the finger draws it, a white rim and a shadow lift it off the board.</summary>
    public bool IsDragged
    {
        get => Rim.Object.Active;
        set => Rim.Object.Active = value;
    }

    public Color Color
    {
        get => Face.Color;
        set
        {
            Face.Color = value;
            Edge.Color = value.Times(0.76f);
        }
    }

    public float Thickness { get; set; }

    /// <summary>Lays the capsule between two points of the board, measured from its middle.</summary>
    public void Span(Vector2 from, Vector2 to)
    {
        var way = to - from;
        var size = new Vector2(way.Length() + Thickness, Thickness);
        var turn = new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI);
        Transform.AnchoredPosition = (from + to) / 2;
        foreach (var layer in _layers)
        {
            layer.Transform.SizeDelta = layer == Rim ? size + new Vector2(4) : size;
            layer.Transform.Angles = turn;
        }
    }

    internal static Capsule Add(Ui ui, Color color, float thickness)
    {
        var capsule = ui.Add<Capsule>();
        capsule.Thickness = thickness;
        for (var i = 0; i < capsule._layers.Length; i++)
        {
            var layer = capsule._layers[i] = new Ui(capsule.Object).Add<Shape>();
            layer.Form = ShapeForm.Capsule;
            layer.IsHittable = false;
        }
        capsule.Edge.Add<LowerEdge>().Depth = 2;
        capsule.Rim.Shadow = Measures.ShadowOf(5);
        capsule.Rim.Object.Active = false;
        capsule.Color = color;
        capsule.Span(Vector2.Zero, Vector2.Zero);
        return capsule;
    }
}

/// <summary>Capsules and what goes with them.</summary>
public static class Capsules
{
    /// <summary>A capsule for a board with cells of this size.</summary>
    public static Capsule Capsule(this Ui ui, Color color, float cell) => Look.Capsule.Add(ui, color, 0.7f * cell);

    /// <summary>A paper thing in a capsule's colour that shows the word being drawn.</summary>
    public static WordPill WordPill(this Ui ui, Color color, string word = "") => Look.WordPill.Add(ui, color, word);

    /// <summary>A band with a word of praise.</summary>
    public static Ribbon Ribbon(this Ui ui, Color color, string text = "") => Look.Ribbon.Add(ui, color, text);

    public static MemberFrame MemberFrame(this Ui ui) => Look.MemberFrame.Add(ui);
}
