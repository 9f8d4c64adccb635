namespace Tervin.Engine;

/// <summary>A line along the edge of a shape; its middle runs the inset's distance inside.</summary>
public sealed record Stroke(Color Color, float Width, float Inset = 0);
