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
