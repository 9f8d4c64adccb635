using SkiaSharp;

namespace Tervin.Quassel.Tools;

/// <summary>Copies pictures whose pixels cannot be read as they are.</summary>
public static class TextureDecompressor
{
    /// <summary>The same picture with four plain bytes for each pixel.</summary>
    public static SKImage DecompressTexture(SKImage texture)
    {
        using var pixels = new SKBitmap(new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(pixels))
            canvas.DrawImage(texture, 0, 0, SKSamplingOptions.Default);
        return SKImage.FromBitmap(pixels);
    }
}
