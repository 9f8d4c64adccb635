using System;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>Draws into memory that the window copies; for computers without OpenGL.</summary>
sealed unsafe class MemorySurface(SDL_Window* window) : DrawingSurface
{
    SKSurface? _surface;
    (IntPtr Pixels, int Width, int Height) _memory;

    public override SKCanvas Begin(int width, int height)
    {
        var pixels = SDL_GetWindowSurface(window);
        // A new size brings new memory, though often at the address of the old description.
        var memory = (pixels->pixels, pixels->w, pixels->h);
        if (_surface == null || memory != _memory)
        {
            _surface?.Dispose();
            _memory = memory;
            _surface = SKSurface.Create(new SKImageInfo(pixels->w, pixels->h, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels->pixels, pixels->pitch);
        }
        return _surface.Canvas;
    }

    public override void Show()
    {
        _surface!.Flush();
        SDL_UpdateWindowSurface(window);
    }

    public override void Dispose() => _surface?.Dispose();
}
