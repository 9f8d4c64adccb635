namespace Tervin.Engine;

/// <summary>A character's shape in a font; the advance is a share of the text size.</summary>
sealed record Glyph(Font? Font, ushort Id, float Advance, bool IsVisible = false)
{
    float? _middle;

    /// <summary>Set for letters that may reach further up or down than plain capitals.</summary>
    public bool IsTall { get; init; }

    /// <summary>How high the middle of the letter's own ink lies, or that of all plain capitals.</summary>
    public float Middle => _middle ??= IsTall && Font != null ? Font.Middle(Id) : Letter.Middle;
}
