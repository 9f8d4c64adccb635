using System.Numerics;

namespace Tervin.Engine;

/// <summary>How far a character is moved, turned (in degrees, around the middle of its baseline) and faded.</summary>
public readonly record struct CharacterPose(Vector2 Offset, float Angle, float Alpha)
{
    public static readonly CharacterPose None = new(default, 0, 1);
}
