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

    /// <summary>The graphics processor where the computer has one, plain memory where not.</summary>
    public static DrawingSurface Open(SDL_Window* window)
    {
        // What went wrong before is no reason for this.
        SDL_ClearError();
        if (GlSurface.TryOpen(window) is { } surface)
            return surface;
        var error = SDL_GetError();
        ConsoleLog.Warning($"There is no graphics processor to use, so the processor draws; motion may be less smooth. {error}".TrimEnd());
        // Otherwise the memory would reach the window by way of the very processor that is missing.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        return new MemorySurface(window);
    }
}
