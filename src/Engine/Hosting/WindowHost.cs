using System;
using System.IO;
using System.Runtime.InteropServices;
using System.Threading;
using SDL;
using static SDL.SDL3;

namespace Tervin.Engine;

/// <summary>Runs the program in a native window until it is closed.</summary>
public sealed unsafe class WindowHost
{
    const SDL_InitFlags Systems = SDL_InitFlags.SDL_INIT_VIDEO;

    /// <summary>Seconds. Reading events takes no time worth speaking of.</summary>
    const double ShortestHold = 0.1;

    /// <summary>Milliseconds.</summary>
    const int BetweenRings = 50;

    readonly SDL_Window* _window;
    readonly DrawingSurface _surface;
    readonly WindowPlace _place;
    readonly Pacer _pacer;
    Action? _shown;
    bool _isSeen = true;
    bool _isOutOfSight;
    volatile bool _isAskedToEnd;

    WindowHost(string title)
    {
        GlSurface.Prepare();
        _place = WindowPlace.Recall();
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        _window = SDL_CreateWindow(title, _place.Width, _place.Height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (_window == null)
            _window = SDL_CreateWindow(title, _place.Width, _place.Height, flags);
        if (_window == null)
            throw new InvalidOperationException($"No window can be opened: {SDL_GetError()}");

        ProgramIcon.GiveTo(_window);
        SDL_SetWindowMinimumSize(_window, WindowPlace.SmallestWidth, WindowPlace.SmallestHeight);
        _place.Show(_window);
        _surface = DrawingSurface.Open(_window);
        FrameMeter.RefreshRate = RefreshRate();
        _pacer = new Pacer(Pacer.Moment());
        Computer.Services = new DesktopServices(_window);
    }

    /// <summary>Runs the program to its end; the result is the process's exit code.</summary>
    /// <param name="definition">What the program is made of.</param>
    /// <param name="options">What the player chose when starting it.</param>
    /// <param name="shown">Hears of each picture that has reached the window.</param>
    public static int Run(AppDefinition definition, AppOptions options, Action? shown = null)
    {
        // A game that is only left open must not keep the screen lit, and unlocked.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        // Desktops find the window's menu entry, and with it the icon, by this name.
        SDL_SetAppMetadata(definition.Name, definition.Version, definition.Name.ToLowerInvariant());
        if (!SDL_Init(Systems))
        {
            ConsoleLog.Error($"There is no screen to play on: {SDL_GetError()}");
            return 1;
        }

        LostDesktop.Begin();
        Computer.Services = new DesktopServices(null);
        try
        {
            var isStarted = App.Start(definition, options);
            for (var end = Pacer.Moment() + App.LongestClosing; !isStarted; isStarted = App.GoOn())
            {
                // The one that runs comes to the front and does what this one was started for. One that is just closing doesn't answer.
                if (Doorbell.Ring(DataFolder.Path, options.Request))
                    return 0;
                if (Pacer.Moment() > end)
                {
                    ConsoleLog.Error($"{definition.Name} is running already with the data in {DataFolder.Path}.");
                    definition.WhenRunningAlready?.Invoke();
                    return 1;
                }
                Thread.Sleep(BetweenRings);
            }
            if (!Directory.Exists(Resources.Folder))
            {
                TellMissingContent();
                return 1;
            }
            if (definition.Refusal is { } tell)
            {
                tell();
                return 2;
            }
            var host = new WindowHost(definition.Name);
            host.Loop(shown);
            host.Close();
            return 0;
        }
        catch (InvalidOperationException exception)
        {
            ConsoleLog.Exception(exception);
            return 1;
        }
        finally
        {
            App.End();
            // Not SDL_Quit: it would wait for a sound server that hangs.
            SDL_QuitSubSystem(Systems);
            LostDesktop.End();
        }
    }

    // In English, as the translations lie in the very folder that is missing.
    static void TellMissingContent()
    {
        ConsoleLog.Error($"There is no content folder {Resources.Folder}, so nothing can be shown. In a checkout, dotnet build makes one.");
        Computer.Ask(App.Name, $"The folder with the pictures and texts of {App.Name} is missing.\nInstalling it again will bring it back.\n\n{Resources.Folder}", "OK");
    }

    void Loop(Action? shown)
    {
        // Logging out or shutting down asks like this: it must not cost the player anything.
        using var logout = PosixSignalRegistration.Create(PosixSignal.SIGTERM, AskToEnd);
        using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, AskToEnd);
        using var bell = new Doorbell(DataFolder.Path);
        // Whoever starts the program while it closes waits for its end.
        App.Closing += bell.Dispose;
        _shown = shown;
        FitPixels();
        Draw();
        if (_place.FillsLate)
        {
            _place.Fill(_window);
            FitPixels();
            Draw();
        }
        using var dragging = new LiveResize(DrawDragged);
        Mixer.Open();
        App.LoadFirstScene();

        var held = 0.0;
        Func<double> readEvents = ReadEvents;
        while (!App.IsOver)
        {
            var seconds = _pacer.Wait();
            var heldBefore = held;
            held = Mixer.Read(readEvents);
            while (bell.TryTake(out var request, out var token))
                App.Ask(request, token);
            if (_isAskedToEnd)
                App.Quit();
            App.Frame(seconds, heldBefore);
            ToggleFullScreen();
            _place.Settle(_window);
            if (IsOutOfSight() != _isOutOfSight)
                NoteWhetherSeen();
            ListenToTyping();

            var draws = Screen.IsStale && _isSeen && !Studio.IsOpen;
            var workEnd = draws ? Draw() : Pacer.Moment();
            _pacer.Done(workEnd, Pacer.Moment(), draws);
        }
    }

    double Draw()
    {
        Screen.IsStale = false;
        Renderer.Draw(_surface.Begin(Screen.Pixels.X, Screen.Pixels.Y));
        var workEnd = Pacer.Moment();
        _surface.Show();
        _shown?.Invoke();
        return workEnd;
    }

    void DrawDragged()
    {
        FitPixels();
        App.Refit();
        if (Screen.IsStale && _isSeen && !Studio.IsOpen)
            Draw();
    }

    /// <summary>Returns how many seconds the system has kept the program in here: Windows does until a dragged window is let go.</summary>
    double ReadEvents()
    {
        var start = Pacer.Moment();
        var density = SDL_GetWindowPixelDensity(_window);
        SDL_Event e;
        while (SDL_PollEvent(&e))
        {
            _place.Hear(e.Type);
            switch (e.Type)
            {
                case SDL_EventType.SDL_EVENT_QUIT:
                    App.Quit();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                case SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
                case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                    NoteWhetherSeen();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                    App.SetFocus(false);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                    App.SetFocus(true);
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                    FitPixels();
                    FreedMemory.ReturnSoon();
                    break;
                case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                case SDL_EventType.SDL_EVENT_DISPLAY_CURRENT_MODE_CHANGED:
                    FrameMeter.RefreshRate = RefreshRate();
                    break;
                case SDL_EventType.SDL_EVENT_NOTIFICATION_ACTION_INVOKED:
                    LinuxNotice.OnClicked(e.notification);
                    break;
                default:
                    SdlInput.Post(e, density, Screen.Pixels.Y);
                    break;
            }
        }
        var seconds = Pacer.Moment() - start;
        return seconds > ShortestHold ? seconds : 0;
    }

    void AskToEnd(PosixSignalContext signal)
    {
        signal.Cancel = true;
        _isAskedToEnd = true;
    }

    // Wayland doesn't tell that a window was minimised, only that nobody sees it: then it may also be covered, or on another workspace.
    void NoteWhetherSeen()
    {
        _isOutOfSight = IsOutOfSight();
        _isSeen = !_isOutOfSight && (SDL_GetWindowFlags(_window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) == 0;
        App.SetPaused(!_isSeen);
        Screen.Redraw();
    }

    // The last screen may be unplugged, or switched to another computer.
    bool IsOutOfSight() => SDL_GetPrimaryDisplay() == 0 || WaylandSight.IsLost(_window);

    void FitPixels()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        Screen.Pull(width, height);
    }

    // Only while a text field waits: it may bring up a keyboard on the screen.
    void ListenToTyping()
    {
        if (Selection.IsTyping == SDL_TextInputActive(_window))
            return;
        if (Selection.IsTyping)
            SDL_StartTextInput(_window);
        else
            SDL_StopTextInput(_window);
    }

    void ToggleFullScreen()
    {
        if (!Input.Has(InputKind.KeyDown, Key.F11) && !Input.IsPressedWithAlt(Key.Enter))
            return;
        var isFull = (SDL_GetWindowFlags(_window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        _place.Note(_window);
        SDL_SetWindowFullscreen(_window, !isFull);
    }

    float RefreshRate()
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window));
        return mode != null && mode->refresh_rate >= 24 ? mode->refresh_rate : 60;
    }

    void Close()
    {
        _place.Remember(_window);
        _surface.Dispose();
        SDL_DestroyWindow(_window);
        WaylandSight.Forget();
    }
}
