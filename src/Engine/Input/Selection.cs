using System;
using System.Collections.Generic;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>The one object that the keyboard speaks to.</summary>
public static class Selection
{
    public static SceneObject? Current { get; private set; }

    /// <summary>Whether the player moves the selection by keys, and so must see where it is.</summary>
    public static bool IsByKey { get; private set; }

    /// <summary>Set while a text field is being edited: letters, Enter and the arrows then belong to the text.</summary>
    internal static bool IsTyping { get; set; }

    public static void Select(SceneObject? next) => Select(next, isByKey: false);

    public static void Clear() => Select(null);

    internal static void Route(List<InputEvent> events)
    {
        if (Current != null && (!Current.Exists() || !Current.ActiveInHierarchy))
            Clear();
        for (var i = 0; i < events.Count; i++)
        {
            // With Alt, keys speak to the window.
            if (events[i].Kind != InputKind.KeyDown || events[i].Alt)
                continue;
            if (events[i].Key == Key.Tab)
                Step(events[i].Shift ? -1 : 1);
            else if (!IsTyping && Current != null)
                React(events[i]);
        }
    }

    internal static void Reset()
    {
        Current = null;
        IsTyping = IsByKey = false;
    }

    static void Select(SceneObject? next, bool isByKey)
    {
        IsByKey = isByKey;
        if (Current == next)
            return;
        var before = Current;
        Current = next;
        Send<ISelect>(before, static s => s.OnDeselect());
        // A handler may have chosen something else meanwhile.
        if (Current == next)
            Send<ISelect>(next, static s => s.OnSelect());
    }

    static void React(in InputEvent input)
    {
        switch (input.Key)
        {
            // Only what the player sees as chosen: a control that was clicked once is no more in their mind, and may lie behind a popup.
            case Key.Enter or Key.Space when !input.IsRepeat && IsByKey && Current!.Get<Selectable>() is { IsReachable: true }:
                Send<ISubmit>(Current, static s => s.OnSubmit());
                break;
            case Key.Left:
                Go(-Vector2.UnitX);
                break;
            case Key.Right:
                Go(Vector2.UnitX);
                break;
            case Key.Up:
                Go(Vector2.UnitY);
                break;
            case Key.Down:
                Go(-Vector2.UnitY);
                break;
        }
    }

    // First to what the screen is about, from there in reading order: line by line from above, each from left to right.
    static void Step(int direction)
    {
        var reachable = new List<Selectable>();
        foreach (var control in Selectable.Active)
        {
            if (!control.IsPastime && control.IsReachable)
                reachable.Add(control);
        }
        if (reachable.Count == 0)
            return;
        reachable.Sort(static (a, b) => ReadingOrder(a.Middle, b.Middle));
        var index = reachable.FindIndex(static c => c.Object == Current);
        var main = reachable.FindIndex(static c => c.IsMain);
        var next = index >= 0 ? (index + direction + reachable.Count) % reachable.Count
            : main >= 0 ? main
            : direction > 0 ? 0 : reachable.Count - 1;
        Select(reachable[next].Object, isByKey: true);
    }

    static void Go(Vector2 direction)
    {
        var from = Current!.Get<Selectable>()?.Middle ?? Current.Transform.ToWorldMatrix.Translation;
        Selectable? best = null;
        var shortest = float.MaxValue;
        foreach (var control in Selectable.Active)
        {
            var way = control.Middle - from;
            var ahead = Vector2.Dot(way, direction);
            if (control.Object == Current || control.IsPastime || ahead < 1)
                continue;
            // What lies aside counts as farther away than what lies ahead.
            var distance = ahead + 2 * MathF.Abs(way.X * direction.Y - way.Y * direction.X);
            if (distance >= shortest || !control.IsReachable)
                continue;
            shortest = distance;
            best = control;
        }
        if (best != null)
            Select(best.Object, isByKey: true);
    }

    static int ReadingOrder(Vector2 a, Vector2 b)
    {
        const float line = 8;
        var byLine = MathF.Round(b.Y / line).CompareTo(MathF.Round(a.Y / line));
        return byLine != 0 ? byLine : a.X.CompareTo(b.X);
    }

    static void Send<T>(SceneObject? target, Action<T> notice) where T : class
    {
        if (!target.Exists())
            return;
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is T handler && components[i].IsActive)
                Guard.Run(() => notice(handler));
        }
    }
}
