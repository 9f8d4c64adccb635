using System.Numerics;

namespace Tervin.Engine;

/// <summary>
/// A character in its place. Its corners are those of its cell, not of its ink: as wide as the pen moves and as high
/// as a line, so that a letter drawn alone in the middle of the same cell lies exactly over it.
/// </summary>
/// <param name="Source">Where it stands in the text, tags counted.</param>
public readonly record struct TextCharacter(int Source, float Left, float Right, float Baseline, float Size, bool IsVisible)
{
    public float Top => Center.Y + Size * Letter.LineHeight / 2;

    public float Bottom => Center.Y - Size * Letter.LineHeight / 2;

    public Vector2 Center => new((Left + Right) / 2, Baseline + Size * Letter.Middle);
}

/// <summary>A laid out line; the count includes the spaces at its end.</summary>
public sealed record TextLine(int First, int Count, float Width, float Size);

/// <summary>The characters between a pair of link tags.</summary>
public sealed record TextLink(string Id, int First, int Count);

/// <summary>How far a character is moved, turned (in degrees, around the middle of its baseline) and faded.</summary>
public readonly record struct CharacterPose(Vector2 Offset, float Angle, float Alpha)
{
    public static readonly CharacterPose None = new(default, 0, 1);
}
