/*
 * Turns engine colours into SkiaSharp's 8-bit colours, scaling the alpha by a factor first.
 */
using SkiaSharp;

namespace Tervin.Engine;

static class SkiaColors
{
    public static SKColor ToSkia(this Color color, float alpha = 1) =>
        new SKColorF(color.R, color.G, color.B, color.A * alpha).ToSKColor();

    static SKColor ToSKColor(this SKColorF color) => (SKColor)color;
}
