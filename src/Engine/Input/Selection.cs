using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>The one object that the keyboard speaks to.</summary>
public static class Selection
{
    /// <summary>How much of a long text or list a key scrolls.</summary>
    const float Page = 0.9f;
    const float Lines = 0.3f;

    static readonly Comparer<Selectable> FromBegin = Comparer<Selectable>.Create(static (a, b) =>
        Screen.ReadsFromRight ? b.Middle.X.CompareTo(a.Middle.X) : a.Middle.X.CompareTo(b.Middle.X));

    /// <summary>What keys had chosen when something came over it, or took it away. The latest stands at the end.</summary>
    static readonly List<SceneObject> Left = [];
    static long _seenChange = -1;

    public static SceneObject? Current { get; private set; }

    /// <summary>Whether the player moves the selection by keys, and so must see where it is.</summary>
    public static bool IsByKey { get; private set; }

    /// <summary>What scrolls the selection out of sight and back.</summary>
    static ScrollView? View => Current?.Get<Selectable>()?.View;

    /// <summary>Set while a text field is being edited: letters, Enter and the arrows then belong to the text.</summary>
    internal static bool IsTyping { get; set; }

    public static void Select(SceneObject? next) => Select(next, isByKey: false);

    public static void Clear() => Select(null);

    /// <summary>Lets go of what is chosen until it can be reached again, if keys have led there.</summary>
    internal static void Leave()
    {
        if (IsByKey && Current != null)
            Left.Add(Current);
        Clear();
    }

    internal static void Route(List<InputEvent> events)
    {
        if (Current != null && (!Current.Exists() || !Current.ActiveInHierarchy))
            Leave();
        ComeBack();
        for (var i = 0; i < events.Count; i++)
        {
            // Whoever takes the mouse has done with the keys.
            if (events[i].Kind == InputKind.PointerDown)
                Left.Clear();
            // With Alt, keys speak to the window.
            if (events[i].Kind != InputKind.KeyDown || events[i].Alt)
                continue;
            if (events[i].Key == Key.Tab)
                Step(events[i].Shift ? -1 : 1);
            else if (!IsTyping)
                React(events[i]);
        }
    }

    internal static void Reset()
    {
        Current = null;
        IsTyping = IsByKey = false;
        Left.Clear();
        _seenChange = -1;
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

    // To what has opened the popup that has gone.
    static void ComeBack()
    {
        if (Current != null || Left.Count == 0 || _seenChange == Screen.Changes)
            return;
        _seenChange = Screen.Changes;
        Left.RemoveAll(static left => !left.Exists());
        var latest = Left.FindLastIndex(static left => left.ActiveInHierarchy && left.Get<Selectable>() is { IsReachable: true });
        if (latest < 0)
            return;
        var next = Left[latest];
        Left.RemoveRange(latest, Left.Count - latest);
        Select(next, isByKey: true);
    }

    static void MoveTo(Selectable next)
    {
        // Something lies over what was chosen.
        if (IsByKey && Current?.Get<Selectable>() is { IsWithinReach: false })
            Left.Add(Current);
        Select(next.Object, isByKey: true);
        next.View?.Reveal(next.Transform);
    }

    static void React(in InputEvent input)
    {
        // Whoever is fast presses what is still on its way into sight.
        View?.Arrive();
        switch (input.Key)
        {
            // Only what the player sees as chosen: a control that was clicked once is no more in their mind, and may lie behind a popup.
            case Key.Enter or Key.Space when !input.IsRepeat && IsByKey && Current?.Get<Selectable>() is { IsReachable: true }:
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
            case Key.PageUp:
                Scroll(-Page);
                break;
            case Key.PageDown:
                Scroll(Page);
                break;
        }
    }

    // First to what the screen is about, from there in reading order.
    static void Step(int direction)
    {
        View?.Arrive();
        var reachable = ReachableAsRead();
        if (reachable.Count == 0)
            return;
        var index = reachable.FindIndex(static c => c.Object == Current);
        if (index < 0)
        {
            MoveTo(reachable.Find(static c => c.IsMain) ?? reachable[direction > 0 ? 0 : ^1]);
            return;
        }
        var next = reachable[(index + direction + reachable.Count) % reachable.Count];
        var isRound = index + direction < 0 || index + direction == reachable.Count;
        if (next.View is { } list && (list != View || isRound))
            next = Enter(list, direction) ?? next;
        MoveTo(next);
    }

    // From its beginning, or from its end on the way back: nothing is left out that was scrolled away. Whole pages there may be locked.
    static Selectable? Enter(ScrollView list, int direction)
    {
        var (limit, page) = (list.Limit, Page * list.Transform.Size);
        for (var place = Vector2.Zero; ; place = Vector2.Min(place + page, limit))
        {
            list.Position = direction > 0 ? place : limit - place;
            var within = ReachableAsRead().FindAll(control => control.View == list);
            if (within.Count > 0 || place == limit)
                return direction > 0 ? within.FirstOrDefault() : within.LastOrDefault();
        }
    }

    // Each list as a whole, whatever else stands at its height.
    static List<Selectable> ReachableAsRead()
    {
        var view = View;
        var reachable = Selectable.Active.FindAll(control => !control.IsPastime && IsReachable(control, view));
        SortAsRead(reachable);
        return [.. reachable.GroupBy(static control => (Component?)control.View ?? control).SelectMany(static group => group)];
    }

    static void Go(Vector2 direction)
    {
        Selectable? best = null;
        if (Current != null)
            best = Nearest(Current.Get<Selectable>()?.Middle ?? Current.Transform.ToWorldMatrix.Translation, direction);
        if (best != null)
            MoveTo(best);
        else if (direction.Y != 0)
            Scroll(-direction.Y * Lines);
    }

    static Selectable? Nearest(Vector2 from, Vector2 direction)
    {
        // Only who goes up or down a list wants what it hides.
        var view = direction.X == 0 ? View : null;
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
            if (distance >= shortest || !IsReachable(control, view))
                continue;
            shortest = distance;
            best = control;
        }
        return best;
    }

    // In the list where the player is, also what has been scrolled away.
    static bool IsReachable(Selectable control, ScrollView? view) =>
        view != null && control.View == view ? control.IsWithinReach : control.IsReachable;

    // What is chosen may stand in a list, or beside the text that is read.
    static void Scroll(float views)
    {
        var view = View is { } around && around.Limit != Vector2.Zero ? around
            : ScrollView.Active.FindLast(static view => view.Limit != Vector2.Zero && view.IsReachable);
        view?.Turn(views);
    }

    // Line by line from above, each from where one begins to read. What a list hides comes right before or after what it shows.
    static void SortAsRead(List<Selectable> controls)
    {
        const float line = 8;

        controls.Sort(static (a, b) => (b.Level, b.Middle.Y).CompareTo((a.Level, a.Middle.Y)));
        for (int first = 0, next; first < controls.Count; first = next)
        {
            next = first + 1;
            while (next < controls.Count && controls[first].Level - controls[next].Level < line
                && MathF.Abs(controls[first].Middle.Y - controls[next].Middle.Y) < line)
                next++;
            controls.Sort(first, next - first, FromBegin);
        }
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
