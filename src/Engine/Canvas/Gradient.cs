namespace Tervin.Engine;

/// <summary>Two colours that run into each other. At 0 degrees they run to the right, at 90 upwards.</summary>
/// <param name="IsSquare">Measures the angle as if the shape were as high as wide, so that 45 degrees join its corners.</param>
public sealed record Gradient(Color From, Color To, float Angle = 90, bool IsSquare = false);
