namespace Tervin.Engine;

/// <summary>One character on its way from the text to its place.</summary>
struct Letter
{
    /// <summary>The line height and the middle of the capitals, as shares of the text size.</summary>
    public const float LineHeight = 1.364f, Middle = 0.35f;

    public int Source;
    public int Character;
    public Glyph Glyph;

    /// <summary>How far the letter stands from its usual place after the one before, as a share of the text size.</summary>
    public float Kerning;

    /// <summary>The letter's size as a share of the text's.</summary>
    public float Factor;

    public bool IsSlanted;

    /// <summary>A colour of its own, from a tag.</summary>
    public Color? Color;

    public float Left;
    public float Width;
    public float Baseline;

    public readonly bool IsSpace => !Glyph.IsVisible;
}
