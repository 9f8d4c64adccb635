using System.Numerics;

namespace Tervin.Engine;

/// <summary>Two colours that run into each other. At 0 degrees they run to the right, at 90 upwards.</summary>
/// <param name="IsSquare">Measures the angle as if the shape were as high as wide, so that 45 degrees join its corners.</param>
public sealed record Gradient(Color From, Color To, float Angle = 90, bool IsSquare = false);

/// <summary>A line along the edge of a shape; its middle runs the inset's distance inside.</summary>
public sealed record Stroke(Color Color, float Width, float Inset = 0);

/// <summary>A soft copy of a shape beneath it; y points up.</summary>
/// <param name="Inset">How much narrower than the shape it is on the left and right.</param>
public sealed record Shadow(Color Color, Vector2 Offset, float Blur, float Inset = 0);
