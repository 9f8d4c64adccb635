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

    /// <summary>Wayland tells nothing of the desktop's panel and the window's title bar; this is what both together take.</summary>
    const int UntoldHeight = 69;

    /// <summary>Seconds without a change after which the player has let go of the window.</summary>
    const double Rest = 0.5;

    /// <summary>How the window filled the screen, in the last number of what is kept. Older versions know only the first.</summary>
    const int Full = 1;
    const int Maximized = 2;

    const SDL_WindowFlags Filling = SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED;

    readonly bool _isPlacedByDesktop = SDL_GetCurrentVideoDriver() == "wayland";
    readonly bool _isOnGnome = (Environment.GetEnvironmentVariable("XDG_CURRENT_DESKTOP") ?? "").Contains("GNOME", StringComparison.Ordinal);
    int? _x;
    int? _y;
    bool _isFull;
    bool _isMaximized;
    bool _isElsewhere;
    bool _hasLostScreen;
    bool _fillsAnew;
    bool _hasStood;
    double _restsAt = double.PositiveInfinity;

    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>
    /// Whether the window has to be seen before it fills the screen: Plasma gives it a place with its first picture, and one that
    /// never had any returns with its title bar outside.
    /// </summary>
    public bool FillsLate => _isPlacedByDesktop && _isMaximized;

    public static WindowPlace Recall()
    {
        var place = new WindowPlace();
        var kept = Preferences.GetText(Key).Split(' ');
        if (kept.Length != 5 || !Array.TrueForAll(kept, static part => int.TryParse(part, out _)))
        {
            // Where pixels are counted one by one on a dense screen, the window would come out tiny.
            var scale = Math.Max(1, SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()));
            place.Height = (int)(FirstHeight * scale);
            place.Width = (int)(place.Height * Screen.Reference.X / Screen.Reference.Y);
            return place;
        }

        var numbers = Array.ConvertAll(kept, int.Parse);
        var window = new SDL_Rect { x = numbers[0], y = numbers[1], w = numbers[2], h = numbers[3] };
        (place.Width, place.Height) = (window.w, window.h);
        (place._isFull, place._isMaximized) = ((numbers[4] & Full) != 0, (numbers[4] & Maximized) != 0);
        var bounds = Desktop(SDL_GetDisplayForRect(&window));
        SDL_Rect seen;
        SDL_GetRectIntersection(&window, &bounds, &seen);
        // The screen it stood on may be gone or smaller. At the upper edge its title bar would be out of reach: so Wayland says where it tells no place.
        if (seen.w > window.w / 2 && seen.h > window.h / 2 && window.y > bounds.y)
            (place._x, place._y) = (window.x, window.y);
        return place;
    }

    /// <summary>Shows a new window, which is hidden until then.</summary>
    public void Show(SDL_Window* window)
    {
        if (_x is { } x && _y is { } y)
            SDL_SetWindowPosition(window, x, y);
        Fit(window, isPlaced: _x != null);
        SDL_ShowWindow(window);
        SDL_SyncWindow(window);
        // Only now X11 tells how wide the borders are.
        Fit(window, isPlaced: _x != null);
        if (!FillsLate)
            Fill(window);
    }

    /// <summary>Lets the window fill the screen as it did.</summary>
    public void Fill(SDL_Window* window)
    {
        if (_isMaximized)
            SDL_MaximizeWindow(window);
        if (_isFull)
            SDL_SetWindowFullscreen(window, true);
        // The next picture must not be drawn for a size that the window is just losing.
        SDL_SyncWindow(window);
    }

    public void Hear(SDL_EventType type)
    {
        if (type is SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED)
            _isElsewhere = true;
        if (type == SDL_EventType.SDL_EVENT_DISPLAY_REMOVED)
            _hasLostScreen = true;
        if (type is >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST)
            _restsAt = Pacer.Moment() + (_isElsewhere && !_hasStood ? 0 : Rest);
    }

    /// <summary>Once the player has let go of the window: fits it to another screen, and keeps its place for whatever ends the program.</summary>
    public void Settle(SDL_Window* window)
    {
        if (Pacer.Moment() < _restsAt || IsHeld())
            return;
        _restsAt = double.PositiveInfinity;
        // Wayland tells only of a shown window on which screen it is. Made smaller, it may stand with its title bar outside: shown anew, it gets a new place.
        if (_isElsewhere && Fit(window, isPlaced: true) && !_hasStood && _isPlacedByDesktop)
        {
            SDL_HideWindow(window);
            SDL_ShowWindow(window);
        }
        // GNOME leaves its panel above a window whose own screen was unplugged, until that has stood there small and fills the screen anew.
        var isCovered = _isElsewhere && _hasLostScreen && _isPlacedByDesktop && _isOnGnome && IsFull(window);
        if (isCovered || _fillsAnew)
            SDL_SetWindowFullscreen(window, _fillsAnew);
        _fillsAnew = isCovered;
        (_hasStood, _isElsewhere, _hasLostScreen) = (true, false, false);
        Remember(window);
    }

    /// <summary>Takes in where the window stands, unless it fills the screen: then it has no place of its own.</summary>
    public void Note(SDL_Window* window)
    {
        var flags = SDL_GetWindowFlags(window);
        if ((flags & (SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) == 0)
            _isMaximized = (flags & SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) != 0;
        if ((flags & Filling) != 0)
            return;
        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        (_x, _y, Width, Height) = (x, y, width, height);
    }

    public void Remember(SDL_Window* window)
    {
        Note(window);
        Preferences.Set(Key, $"{_x ?? Nowhere} {_y ?? Nowhere} {Width} {Height} {(IsFull(window) ? Full : 0) | (_isMaximized ? Maximized : 0)}");
    }

    /// <summary>Brings the window with its borders onto the usable part of its screen. What the player chose stays if it has room there.</summary>
    bool Fit(SDL_Window* window, bool isPlaced)
    {
        if ((SDL_GetWindowFlags(window) & Filling) != 0)
            return false;
        var bounds = Desktop(SDL_GetDisplayForWindow(window));
        int x, y, width, height, top, left, bottom, right;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
        if (_isPlacedByDesktop)
            top = UntoldHeight;

        // Desktops that put windows beside each other may let lower borders lie outside, and on Wayland make a window as tall as its screen.
        var isArranged = _isPlacedByDesktop && (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_HIDDEN) == 0;
        var hasRoom = width <= bounds.w && height + (isArranged ? 0 : top) <= bounds.h;
        // Whoever remembered the place may have known nothing of the title bar.
        var isReachable = _hasStood || y - top >= bounds.y;
        if (hasRoom && (isPlaced && isReachable || isArranged))
            return false;
        var fits = Math.Min(1, Math.Min((bounds.w - left - right) / (double)width, (bounds.h - top - bottom) / (double)height));
        var (oldWidth, oldHeight) = (width, height);
        (width, height) = ((int)(width * fits), (int)(height * fits));
        (x, y) = (x + (oldWidth - width) / 2, y + (oldHeight - height) / 2);
        SDL_SetWindowSize(window, width, height);
        SDL_SetWindowPosition(window,
            Math.Max(bounds.x + left, Math.Min(x, bounds.x + bounds.w - right - width)),
            Math.Max(bounds.y + top, Math.Min(y, bounds.y + bounds.h - bottom - height)));
        return true;
    }

    static bool IsFull(SDL_Window* window) => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;

    // Wayland tells a window nothing of the mouse that drags it; GNOME takes the keys away from it meanwhile.
    bool IsHeld() => _isPlacedByDesktop ? _hasStood && !App.HasFocus : SDL_GetGlobalMouseState(null, null) != 0;

    static SDL_Rect Desktop(SDL_DisplayID display)
    {
        SDL_Rect bounds;
        return SDL_GetDisplayUsableBounds(display, &bounds) ? bounds : new SDL_Rect { w = 1280, h = 800 };
    }
}
