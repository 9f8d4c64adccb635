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
    const int Nowhere = -100_000;

    int? _x;
    int? _y;
    bool _isFull;

    public int Width { get; private set; }

    public int Height { get; private set; }

    public static WindowPlace Recall()
    {
        var place = new WindowPlace();
        var display = SDL_GetPrimaryDisplay();
        var kept = Preferences.GetText(Key).Split(' ');
        if (kept.Length == 5 && Array.TrueForAll(kept, static part => int.TryParse(part, out _)))
        {
            var numbers = Array.ConvertAll(kept, int.Parse);
            (place._x, place._y, place.Width, place.Height, place._isFull) = (numbers[0], numbers[1], numbers[2], numbers[3], numbers[4] == 1);
            var window = new SDL_Rect { x = numbers[0], y = numbers[1], w = numbers[2], h = numbers[3] };
            display = SDL_GetDisplayForRect(&window);
        }
        else
        {
            // Where pixels are counted one by one on a dense screen, the window would come out tiny.
            var scale = Math.Max(1, SDL_GetDisplayContentScale(display));
            place.Height = (int)(FirstHeight * scale);
            place.Width = (int)(place.Height * Screen.Reference.X / Screen.Reference.Y);
        }

        var bounds = Desktop(display);
        // The screen it stood on may be gone. At the upper edge its title bar would be out of reach: so Wayland says where it tells no place.
        if (place._x + 50 > bounds.x + bounds.w || place._y + 50 > bounds.y + bounds.h || place._x + place.Width < bounds.x + 50 || place._y <= bounds.y)
            place._x = place._y = null;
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

    /// <summary>Takes in where the window stands, unless it fills the screen: then it has no place of its own.</summary>
    public void Note(SDL_Window* window)
    {
        const SDL_WindowFlags filling = SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;
        if ((SDL_GetWindowFlags(window) & filling) != 0)
            return;
        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        (_x, _y, Width, Height) = (x, y, width, height);
    }

    public void Remember(SDL_Window* window)
    {
        Note(window);
        var isFull = (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        Preferences.Set(Key, $"{_x ?? Nowhere} {_y ?? Nowhere} {Width} {Height} {(isFull ? 1 : 0)}");
    }

    static SDL_Rect Desktop(SDL_DisplayID display)
    {
        SDL_Rect bounds;
        return SDL_GetDisplayUsableBounds(display, &bounds) ? bounds : new SDL_Rect { w = 1280, h = 800 };
    }
}
