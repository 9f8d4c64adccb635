using SkiaSharp;

namespace Tervin.Engine;

/// <summary>Surfaces beside the screen, in the same kind of memory as the canvas that will show them.</summary>
static class Offscreen
{
    public static SKSurface? Like(SKCanvas canvas, int width, int height)
    {
        var info = new SKImageInfo(width, height);
        return canvas.Context is { } context ? SKSurface.Create(context, budgeted: true, info) : SKSurface.Create(info);
    }
}
