using System;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>One opened font file. Its scale makes letters of different families look equally tall.</summary>
sealed class Font
{
    // Any size will do, as metrics grow evenly with it; a large one keeps their decimals.
    const float MeasuringSize = 1000;

    readonly SKFont _font;
    readonly KerningTable? _kerning;

    public Font(SKTypeface typeface, float scale, bool isTracked, bool isKerned)
    {
        Scale = scale;
        IsTracked = isTracked;
        _kerning = isKerned ? new KerningTable(typeface) : null;
        _font = new SKFont(typeface)
        {
            // One outline at every scale: text keeps its widths when a popup grows or the window is resized.
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
            Subpixel = true,
            LinearMetrics = true,
            // A text that glides with its button must not hop from pixel to pixel.
            BaselineSnap = false,
        };
    }

    public float Scale { get; }

    /// <summary>Whether letters may be set apart; joined scripts may not.</summary>
    public bool IsTracked { get; }

    /// <summary>The letter's number in this font, or 0.</summary>
    public ushort Find(int character) => _font.GetGlyph(character);

    /// <summary>How far the letter moves the pen, as a share of the text size.</summary>
    public float Advance(ushort letter)
    {
        _font.Size = MeasuringSize;
        Span<float> width = stackalloc float[1];
        _font.GetGlyphWidths([letter], width, []);
        return width[0] / MeasuringSize * Scale;
    }

    /// <summary>How high above the line the middle of the letter's ink lies, as a share of the text size.</summary>
    public float Middle(ushort letter)
    {
        _font.Size = MeasuringSize;
        Span<SKRect> bounds = stackalloc SKRect[1];
        _font.GetGlyphWidths([letter], [], bounds);
        return -bounds[0].MidY / MeasuringSize * Scale;
    }

    /// <summary>How far a letter stands from its usual place after another, as a share of the text size.</summary>
    public float Kerning(ushort before, ushort after) => _kerning?.Between(before, after) ?? 0;

    public SKFont At(float size, bool isSlanted)
    {
        _font.Size = size * Scale;
        _font.SkewX = isSlanted ? -0.2f : 0;
        return _font;
    }
}
