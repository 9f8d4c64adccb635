using System;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>Where a window's pictures are drawn and how they reach the screen.</summary>
abstract unsafe class DrawingSurface : IDisposable
{
    /// <summary>The canvas for the next picture, at the window's present size in pixels.</summary>
    public abstract SKCanvas Begin(int width, int height);

    public abstract void Show();

    public abstract void Dispose();

    /// <summary>OpenGL where the computer has it, plain memory where not.</summary>
    public static DrawingSurface Open(SDL_Window* window)
    {
        if (GlSurface.TryOpen(window) is { } surface)
            return surface;
        ConsoleLog.Warning($"OpenGL cannot be used ({SDL_GetError()}), so the processor draws; motion may be less smooth.");
        return new MemorySurface(window);
    }
}
