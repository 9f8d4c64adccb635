using System.Collections.Generic;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>What the player did since the frame before, and which keys are down.</summary>
public static class Input
{
    /// <summary>Seconds in which a second click or key stroke still means the same as the first.</summary>
    public const float SecondClick = 0.4f;

    static readonly List<InputEvent> Waiting = [];
    static readonly List<InputEvent> Now = [];
    static readonly HashSet<Key> Down = [];
    static double _lastUsed;
    static double _escaped = double.NegativeInfinity;
    static long _actedIn = long.MinValue / 2;

    /// <summary>The events of this frame, in the order they came.</summary>
    public static IReadOnlyList<InputEvent> Events => Now;

    /// <summary>Seconds since the player last did anything here, also those that the computer slept.</summary>
    public static double IdleTime => Clock.Uptime - _lastUsed;

    /// <summary>Whether the player has just clicked something or struck a key: what is opened now is the answer to it.</summary>
    public static bool HasJustActed => Clock.Frame - _actedIn <= 1;

    /// <summary>Whether something above the game keeps touches and keys for itself.</summary>
    public static bool IsTaken => Owner != null;

    /// <summary>Whoever holds the game, and so hears the keys of this frame in its place.</summary>
    internal static Hold? Owner { get; private set; }

    public static bool IsHeld(Key key) => Owner == null && Down.Contains(key);

    public static bool IsPressed(Key key) => Owner == null && Has(InputKind.KeyDown, key);

    /// <summary>Whether a press at a place of the picture would meet what has only just come, and so mean something else.</summary>
    public static bool IsTooEarly(Vector2 position) => Pointers.IsTooEarly(HitTest.At(position, out _));

    internal static bool IsPressedWithAlt(Key key) => Has(InputKind.KeyDown, key, needsAlt: true);

    /// <summary>Takes in an event for the next frame; hosts and tests call it.</summary>
    public static void Post(in InputEvent input) => Waiting.Add(input);

    internal static void BeginFrame()
    {
        Now.Clear();
        Now.AddRange(Waiting);
        Waiting.Clear();
        if (Now.Count > 0)
            NoteUse();
        Owner = Hold.Top;
        for (var i = 0; i < Now.Count; i++)
        {
            if (Now[i].Kind == InputKind.KeyDown)
            {
                Now[i] = Now[i] with { IsRepeat = !Down.Add(Now[i].Key) || Now[i].Key == Key.Escape && IsSecondEscape() };
                if (!Now[i].IsRepeat)
                    NoteAct();
            }
            else if (Now[i].Kind == InputKind.KeyUp)
                Down.Remove(Now[i].Key);
        }
        Pointers.Route(Now);
        Selection.Route(Now);
    }

    /// <summary>The player is here: opening the window or coming back to it counts, too.</summary>
    internal static void NoteUse() => _lastUsed = Clock.Uptime;

    /// <summary>Lifts every key and finger, as when the window loses the focus.</summary>
    internal static void ReleaseAll()
    {
        foreach (var key in Down)
            Waiting.Add(new InputEvent(InputKind.KeyUp) { Key = key });
        Waiting.Add(new InputEvent(InputKind.PointerCancel));
    }

    internal static void NoteAct() => _actedIn = Clock.Frame;

    internal static void Reset()
    {
        Waiting.Clear();
        Now.Clear();
        Down.Clear();
        Owner = null;
        _escaped = double.NegativeInfinity;
        _actedIn = long.MinValue / 2;
        Pointers.Reset();
        Selection.Reset();
    }

    // Two quick strokes close one thing, and nothing that lies below it.
    static bool IsSecondEscape()
    {
        if (Clock.SeenTime - _escaped < SecondClick)
            return true;
        _escaped = Clock.SeenTime;
        return false;
    }

    internal static bool Has(InputKind kind, Key key, bool needsAlt = false)
    {
        for (var i = 0; i < Now.Count; i++)
        {
            if (Now[i].Kind == kind && Now[i].Key == key && !Now[i].IsRepeat && (Now[i].Alt || !needsAlt))
                return true;
        }
        return false;
    }
}
