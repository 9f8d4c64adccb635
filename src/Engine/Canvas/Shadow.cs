using System.Numerics;

namespace Tervin.Engine;

/// <summary>A soft copy of a shape beneath it; y points up.</summary>
/// <param name="Inset">How much narrower than the shape it is on the left and right.</param>
public sealed record Shadow(Color Color, Vector2 Offset, float Blur, float Inset = 0);
