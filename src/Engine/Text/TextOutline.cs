using System.Numerics;

namespace Tervin.Engine;

/// <summary>A twin behind the letters, grown by half the width on every side; y points up.</summary>
public sealed record TextOutline(Color Color, float Width, Vector2 Offset = default);
