namespace Tervin.Engine;

/// <summary>A character's shape in a font; the advance is a share of the text size.</summary>
sealed record Glyph(Font? Font, ushort Id, float Advance, bool IsVisible = false);
