using System;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>Draws with the graphics processor.</summary>
sealed unsafe class GlSurface : DrawingSurface
{
    const int Stencil = 8;
    const uint Rgba8 = 0x8058;
    const uint Vendor = 0x1F00;
    const uint Renderer = 0x1F01;

    static readonly string[] Imitations = ["llvmpipe", "softpipe", "SwiftShader", "GDI Generic", "Software"];

    readonly SDL_Window* _window;
    readonly SDL_GLContextState* _state;
    readonly GRContext _context;
    GRBackendRenderTarget? _target;
    SKSurface? _surface;

    GlSurface(SDL_Window* window, SDL_GLContextState* state, GRContext context)
    {
        _window = window;
        _state = state;
        _context = context;
    }

    /// <summary>What the latest window is drawn with; nameless while there is none.</summary>
    public static GraphicsProcessor Processor { get; private set; } = new("", "");

    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, Stencil);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
    }

    public static GlSurface? TryOpen(SDL_Window* window)
    {
        var state = SDL_GL_CreateContext(window);
        if (state == null)
            return null;
        using var gl = IsEmulated() ? null : GRGlInterface.Create(FindFunction);
        var context = gl == null ? null : GRContext.CreateGl(gl);
        if (context == null)
        {
            SDL_GL_DestroyContext(state);
            return null;
        }
        SDL_GL_SetSwapInterval(1);
        Processor = new GraphicsProcessor(Name(Vendor), Name(Renderer));
        return new GlSurface(window, state, context);
    }

    public override SKCanvas Begin(int width, int height)
    {
        if (_surface == null || _target!.Width != width || _target.Height != height)
        {
            _surface?.Dispose();
            _target?.Dispose();
            _target = new GRBackendRenderTarget(width, height, 0, Stencil, new GRGlFramebufferInfo(0, Rgba8));
            _surface = SKSurface.Create(_context, _target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
                ?? throw new InvalidOperationException("The graphics driver gives no surface to draw on.");
        }
        return _surface.Canvas;
    }

    public override void Show()
    {
        _context.Flush();
        // SDL would wait for the answer of a desktop that is gone.
        if (!LostDesktop.IsGone)
            SDL_GL_SwapWindow(_window);
    }

    public override void Dispose()
    {
        _surface?.Dispose();
        _target?.Dispose();
        // Images that live longer must not reach for a context that is gone.
        _context.AbandonContext(releaseResources: true);
        _context.Dispose();
        SDL_GL_DestroyContext(_state);
    }

    // A graphics processor that is only imitated is many times slower than drawing into memory.
    static bool IsEmulated() => Array.Exists(Imitations, Name(Renderer).Contains);

    static string Name(uint part)
    {
        var read = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        return read == null ? "" : Marshal.PtrToStringUTF8((IntPtr)read(part)) ?? "";
    }

    // Asked for the functions of another windowing layer, some drivers answer with ones that end the process.
    static IntPtr FindFunction(string name) => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name);
}
