using System;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>
/// Hears when the window needs a picture while the player drags its edge. Windows keeps the program inside the reading of
/// events until the mouse is let go; other systems don't ask.
/// </summary>
sealed unsafe class LiveResize : IDisposable
{
    readonly GCHandle _draw;

    public LiveResize(Action draw)
    {
        _draw = GCHandle.Alloc(draw);
        SDL_AddEventWatch(&OnEvent, GCHandle.ToIntPtr(_draw));
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&OnEvent, GCHandle.ToIntPtr(_draw));
        _draw.Free();
    }

    // Events may come from any thread, but such pictures are only asked for by the one that has the window.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool OnEvent(IntPtr draw, SDL_Event* e)
    {
        if (e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == 1)
            Guard.Run((Action)GCHandle.FromIntPtr(draw).Target!);
        return true;
    }
}
