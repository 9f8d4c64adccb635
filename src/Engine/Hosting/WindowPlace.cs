using System;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>Where the window stood when the program last ended, or a good first place.</summary>
sealed unsafe class WindowPlace
{
    public const int SmallestWidth = 240;
    public const int SmallestHeight = 400;

    const string Key = "Engine.Window";
    const int FirstHeight = 860;

    int? _x;
    int? _y;
    bool _isFull;

    public int Width { get; private set; }

    public int Height { get; private set; }

    public static WindowPlace Recall()
    {
        var bounds = Desktop();
        var place = new WindowPlace();
        var kept = Preferences.GetText(Key).Split(' ');
        if (kept.Length == 5 && Array.TrueForAll(kept, static part => int.TryParse(part, out _)))
        {
            var numbers = Array.ConvertAll(kept, int.Parse);
            (place._x, place._y, place.Width, place.Height, place._isFull) = (numbers[0], numbers[1], numbers[2], numbers[3], numbers[4] == 1);
            // The screen it stood on may be gone.
            if (place._x + 50 > bounds.x + bounds.w || place._y + 50 > bounds.y + bounds.h || place._x + place.Width < bounds.x + 50 || place._y < bounds.y)
                place._x = place._y = null;
        }
        else
        {
            // Where pixels are counted one by one on a dense screen, the window would come out tiny.
            var scale = Math.Max(1, SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()));
            place.Height = (int)(FirstHeight * scale);
            place.Width = (int)(place.Height * Screen.Reference.X / Screen.Reference.Y);
        }

        var fits = Math.Min(1, Math.Min(bounds.w * 0.95 / place.Width, bounds.h * 0.95 / place.Height));
        place.Width = Math.Max(SmallestWidth, (int)(place.Width * fits));
        place.Height = Math.Max(SmallestHeight, (int)(place.Height * fits));
        return place;
    }

    public void Apply(SDL_Window* window)
    {
        if (_x is { } x && _y is { } y)
            SDL_SetWindowPosition(window, x, y);
        if (_isFull)
            SDL_SetWindowFullscreen(window, true);
    }

    public void Remember(SDL_Window* window)
    {
        var flags = SDL_GetWindowFlags(window);
        var isFull = (flags & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        int x, y, width = Width, height = Height;
        SDL_GetWindowPosition(window, &x, &y);
        // Full or maximised, the window has no size of its own worth keeping.
        if (!isFull && (flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) == 0)
            SDL_GetWindowSize(window, &width, &height);
        Preferences.Set(Key, $"{x} {y} {width} {height} {(isFull ? 1 : 0)}");
    }

    static SDL_Rect Desktop()
    {
        SDL_Rect bounds;
        return SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &bounds) ? bounds : new SDL_Rect { w = 1280, h = 800 };
    }
}
