using System;
using System.IO;
using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>Runs the program without a window: the caller turns the clock, moves the finger and asks for pictures.</summary>
public sealed class HeadlessHost : IDisposable
{
    const double FrameTime = 1.0 / 60;

    int _width;
    int _height;
    readonly string? _ownFolder;
    DateTime _now;
    double _uptime;

    /// <summary>Starts the program; without a data folder in the options it gets one of its own that goes when it ends.</summary>
    public HeadlessHost(AppDefinition definition, AppOptions options, int width = 375, int height = 667, DateTime? now = null, RecordedServices? services = null)
    {
        _width = width;
        _height = height;
        _now = now ?? new DateTime(2026, 6, 15, 12, 0, 0, DateTimeKind.Utc);
        if (options.DataFolder == null)
            options = options with { DataFolder = _ownFolder = Directory.CreateTempSubdirectory("velk").FullName };
        Services = services ?? new RecordedServices();
        Computer.Services = Services;
        Screen.Resize(width, height);
        if (!App.Start(definition, options, () => _now, () => _uptime))
        {
            App.End();
            throw new InvalidOperationException($"Another program uses the data in {DataFolder.Path}.");
        }
        App.LoadFirstScene();
    }

    public bool IsOver => App.IsOver;

    /// <summary>What the program asked of the computer, and how it is answered.</summary>
    public RecordedServices Services { get; }

    /// <summary>The part of the picture, in pixels, that nothing of a device covers.</summary>
    public Rect SafeArea
    {
        get => Screen.SafeArea;
        set => Screen.SafeArea = value;
    }

    /// <summary>Makes the picture another size, as when a window is pulled.</summary>
    public void Resize(int width, int height)
    {
        (_width, _height) = (width, height);
        Screen.Resize(width, height);
    }

    /// <summary>Runs frames of a sixtieth of a second.</summary>
    public void Frames(int count = 1)
    {
        for (var i = 0; i < count && !App.IsOver; i++)
            Frame(FrameTime);
    }

    /// <summary>Runs one frame of any length, as when the program has stalled.</summary>
    /// <param name="held">How much of it the player has held the window still.</param>
    public void Frame(double seconds, double held = 0)
    {
        Skip(TimeSpan.FromSeconds(seconds));
        App.Frame(seconds, held);
    }

    /// <summary>Runs as many frames as fit into the time.</summary>
    public void Run(double seconds) => Frames((int)Math.Ceiling(seconds / FrameTime));

    /// <summary>Lets time pass without running frames, as if the computer had slept.</summary>
    public void Skip(TimeSpan time)
    {
        _now += time;
        _uptime += time.TotalSeconds;
    }

    /// <summary>Sets the wall clock, as a player can.</summary>
    public void SetClock(DateTime now) => _now = now;

    public void Press(Vector2 world) => Point(InputKind.PointerDown, world);

    public void Move(Vector2 world) => Point(InputKind.PointerMove, world);

    public void Release(Vector2 world) => Point(InputKind.PointerUp, world);

    /// <summary>Strikes a key.</summary>
    public void Press(Key key, bool shift = false, bool control = false)
    {
        Input.Post(new InputEvent(InputKind.KeyDown) { Key = key, Shift = shift, Control = control });
        Input.Post(new InputEvent(InputKind.KeyUp) { Key = key });
        Frames();
    }

    /// <summary>Presses and releases, each with its own frame.</summary>
    public void Tap(Vector2 world)
    {
        Press(world);
        Frames();
        Release(world);
        Frames();
    }

    /// <summary>Taps the middle of a piece.</summary>
    public void Tap(Component piece) => Tap(piece.Transform.ToWorld(piece.Transform.Rect.Center));

    public void Pause(bool paused) => App.SetPaused(paused);

    public void Focus(bool focused) => App.SetFocus(focused);

    /// <summary>Closes the program as the window's close button does.</summary>
    public void Close()
    {
        App.Quit();
        while (!App.IsOver)
            Frame(FrameTime);
    }

    /// <summary>Draws this moment as the window would, onto a canvas of the host's size.</summary>
    public void Draw(SKCanvas canvas)
    {
        Screen.IsStale = false;
        Renderer.Draw(canvas);
    }

    /// <summary>The picture of this moment, at so many pixels per unit.</summary>
    public SKBitmap Picture(float scale = 1)
    {
        Screen.Resize((int)MathF.Round(_width * scale), (int)MathF.Round(_height * scale));
        var bitmap = new SKBitmap(Screen.Pixels.X, Screen.Pixels.Y);
        using var canvas = new SKCanvas(bitmap);
        Renderer.Draw(canvas);
        Screen.Resize(_width, _height);
        return bitmap;
    }

    public void Dispose()
    {
        App.End();
        if (_ownFolder != null && Directory.Exists(_ownFolder))
            Directory.Delete(_ownFolder, recursive: true);
    }

    static void Point(InputKind kind, Vector2 world) => Input.Post(new InputEvent(kind) { Position = Screen.ToPixels(world) });
}
