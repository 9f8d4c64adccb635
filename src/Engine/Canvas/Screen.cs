using System;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>The picture area of the window and how its pixels relate to the world's units.</summary>
public static class Screen
{
    /// <summary>After so many seconds without a change of size, the window rests.</summary>
    const double PullPause = 0.15;

    static double _pulled = double.NegativeInfinity;
    static bool _readsFromRight;

    /// <summary>The screen that every layout is drawn for; it always fits whole into the window.</summary>
    public static readonly Vector2 Reference = new(375, 667);

    /// <summary>The picture area in pixels.</summary>
    public static Vector2Int Pixels { get; private set; } = new(375, 667);

    /// <summary>Pixels per world unit.</summary>
    public static float Scale { get; private set; } = 1;

    /// <summary>The visible part of the world, in its units.</summary>
    public static Vector2 Size => new Vector2(Pixels.X, Pixels.Y) / Scale;

    /// <summary>The part that nothing of the device covers, in pixels from the lower left.</summary>
    public static Rect SafeArea { get; internal set; } = new(0, 0, 375, 667);

    /// <summary>Whether the language on screen begins at the right. Layouts that turn do so at once: see <see cref="Transform.Turns"/>.</summary>
    public static bool ReadsFromRight
    {
        get => _readsFromRight;
        set
        {
            if (_readsFromRight == value)
                return;
            _readsFromRight = value;
            Scenes.MeasureAgain();
        }
    }

    public static event Action? Resized;

    /// <summary>Whether the next frame must draw a new picture.</summary>
    internal static bool IsStale { get; set; } = true;

    /// <summary>Counts whatever changed the picture, for those who must follow such changes.</summary>
    internal static long Changes { get; private set; }

    /// <summary>Asks for a new picture at the end of this frame.</summary>
    public static void Redraw()
    {
        IsStale = true;
        Changes++;
    }

    /// <summary>From pixels, counted from the lower left, to the world.</summary>
    public static Vector2 ToWorld(Vector2 pixel) => (pixel - new Vector2(Pixels.X, Pixels.Y) / 2) / Scale;

    public static Vector2 ToPixels(Vector2 world) => world * Scale + new Vector2(Pixels.X, Pixels.Y) / 2;

    /// <summary>Whether the player is pulling at the window's edge: smoothness then counts more than sharpness.</summary>
    internal static bool IsBeingResized { get; private set; }

    internal static void Resize(int width, int height)
    {
        if (width < 1 || height < 1 || Pixels == new Vector2Int(width, height))
            return;
        Pixels = new Vector2Int(width, height);
        Scale = MathF.Min(width / Reference.X, height / Reference.Y);
        SafeArea = new Rect(0, 0, width, height);
        Redraw();
        Guard.Tell(Resized);
    }

    /// <summary>Takes in the size of a window whose edge the player may be pulling.</summary>
    internal static void Pull(int width, int height)
    {
        if (Studio.Keep(new Vector2Int(width, height)) || Pixels == new Vector2Int(width, height))
            return;
        IsBeingResized = Clock.RealTime - _pulled < PullPause;
        _pulled = Clock.RealTime;
        Resize(width, height);
    }

    /// <summary>Notices that the window rests again, for one more picture in full sharpness.</summary>
    internal static void Settle()
    {
        if (!IsBeingResized || Clock.RealTime - _pulled < PullPause)
            return;
        IsBeingResized = false;
        Redraw();
    }

    internal static void Reset()
    {
        Studio.Reset();
        Resized = null;
        _readsFromRight = false;
        IsBeingResized = false;
        _pulled = double.NegativeInfinity;
        Pixels = default;
        Resize((int)Reference.X, (int)Reference.Y);
    }
}
