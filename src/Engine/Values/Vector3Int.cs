using System.Numerics;

namespace Tervin.Engine;

/// <summary>A point or size in whole units with a depth.</summary>
public readonly record struct Vector3Int(int X, int Y, int Z)
{
    public static implicit operator Vector3(Vector3Int value) => new(value.X, value.Y, value.Z);

    public override string ToString() => $"({X}, {Y}, {Z})";
}
