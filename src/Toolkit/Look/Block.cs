using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>A thing with weight: a face that lies on its lower edge and casts a soft shadow. Its rectangle is the face.</summary>
public sealed class Block : Component
{
    Group? _fading;

    public Shape Edge { get; private set; } = null!;

    public Shape Face { get; private set; } = null!;

    /// <summary>How far the edge looks out below the face.</summary>
    public float Depth { get; private set; }

    /// <summary>Half seen, as what cannot be used yet, or whole again.</summary>
    internal void Fade(bool isFaded)
    {
        if (!isFaded && _fading == null)
            return;
        _fading ??= Add<Group>();
        _fading.Alpha = isFaded ? 0.5f : 1;
    }

    internal static Block Add(Ui ui, string name, Vector2 size, float radius, Color face, Color edge, float depth, float blur = 3)
    {
        var block = ui.Add<Block>(name);
        block.Transform.SizeDelta = size;
        block.Depth = depth;
        block.Edge = block.Layer("Edge", radius, edge);
        block.Edge.Transform.AnchoredPosition = new Vector2(0, -depth);
        block.Edge.Shadow = Measures.ShadowOf(2, blur);
        block.Face = block.Layer("Face", radius, face);
        return block;
    }

    Shape Layer(string name, float radius, Color color)
    {
        var shape = new Ui(Object).Add<Shape>(name);
        shape.Transform.Fill();
        shape.Radius = radius;
        shape.Color = color;
        return shape;
    }
}
