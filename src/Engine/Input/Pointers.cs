using System;
using System.Collections.Generic;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>Turns what the window reports about fingers and mouse into notices for the objects they meet.</summary>
static class Pointers
{
    /// <summary>How far, in units, a press may wander and still be a click where a drag is possible too.</summary>
    const float DragThreshold = 6;

    /// <summary>How far apart, in units, the two clicks of a double click may lie.</summary>
    internal const float SecondClickReach = 10;

    static readonly List<PointerEvent> Known = [];

    /// <summary>What the latest click has reached, as long as it is there.</summary>
    static SceneObject? _clicked;
    static Vector2 _clickPlace;
    static double _clickTime = double.NegativeInfinity;
    static long _seenChange = -1;

    public static void Route(List<InputEvent> events)
    {
        // What comes back from a pool means something else.
        if (!_clicked.Exists() || !_clicked.ActiveInHierarchy)
            _clicked = null;
        for (var i = 0; i < events.Count; i++)
        {
            var input = events[i];
            switch (input.Kind)
            {
                case InputKind.PointerMove when !IsOvertaken(events, i):
                    Move(input);
                    break;
                case InputKind.PointerDown:
                    Move(input);
                    Press(Get(input.Pointer, input.Button));
                    break;
                case InputKind.PointerUp:
                    Move(input);
                    Release(Get(input.Pointer, input.Button), mayClick: true);
                    break;
                case InputKind.PointerLeave:
                    Hover(Get(input.Pointer, PointerButton.Left), null);
                    break;
                case InputKind.PointerCancel:
                    CancelAll();
                    break;
                case InputKind.Scroll:
                    Scroll(input);
                    break;
            }
        }
        FollowChanges();
    }

    public static void Reset()
    {
        Known.Clear();
        _clicked = null;
        _clickTime = double.NegativeInfinity;
        _seenChange = -1;
    }

    // A fast mouse reports many steps a frame; only the last one before something else happens is worth a notice.
    static bool IsOvertaken(List<InputEvent> events, int index) =>
        index + 1 < events.Count && events[index + 1] is { Kind: InputKind.PointerMove } next && next.Pointer == events[index].Pointer;

    static PointerEvent Get(int pointer, PointerButton button)
    {
        for (var i = 0; i < Known.Count; i++)
        {
            if (Known[i].Pointer == pointer && Known[i].Button == button)
                return Known[i];
        }
        var added = new PointerEvent(pointer, button);
        Known.Add(added);
        return added;
    }

    static void Move(in InputEvent input)
    {
        var first = Get(input.Pointer, PointerButton.Left);
        Get(input.Pointer, input.Button);
        var hit = HitTest.At(input.Position, out var canvas);
        // By index: a handler may bring up a new pointer.
        for (var i = 0; i < Known.Count; i++)
        {
            if (Known[i].Pointer == input.Pointer)
                Place(Known[i], input.Position, hit, canvas);
        }
        Hover(first, hit);
        for (var i = 0; i < Known.Count; i++)
        {
            if (Known[i].Pointer == input.Pointer && Known[i].IsDown && Known[i].Delta != Vector2.Zero)
                Drag(Known[i]);
        }
    }

    static void Place(PointerEvent pointer, Vector2 position, SceneObject? hit, Canvas? canvas)
    {
        pointer.Delta = position - pointer.Position;
        pointer.Position = position;
        pointer.Target = hit;
        // A drag is measured by the canvas on which it began.
        if (!pointer.IsDown)
            pointer.Camera = canvas?.Eye;
    }

    static void Hover(PointerEvent pointer, SceneObject? next)
    {
        // Kept as a list, as an object may hang elsewhere, or be gone, by the time the pointer leaves it.
        var over = pointer.Hovered;
        while (over.Count > 0 && !IsWithin(next, over[0]))
        {
            var left = over[0];
            over.RemoveAt(0);
            Send<IPointerHover>(left, pointer, static (h, p) => h.OnPointerExit(p));
        }
        var place = 0;
        for (var met = next; met != null && !over.Contains(met); met = met.Parent)
        {
            over.Insert(place++, met);
            Send<IPointerHover>(met, pointer, static (h, p) => h.OnPointerEnter(p));
        }
    }

    static void Press(PointerEvent pointer)
    {
        if (pointer.IsDown)
            Release(pointer, mayClick: false);
        var hit = pointer.Target;
        pointer.IsDown = true;
        pointer.Delta = Vector2.Zero;
        pointer.PressPosition = pointer.Position;
        pointer.PressedObject = Nearest<IPointerPress>(hit);
        pointer.ClickedObject = Nearest<IPointerClick>(hit);
        pointer.DraggedObject = Nearest<IPointerDrag>(hit);
        if (Selection.Current != Nearest<ISelect>(hit))
            Selection.Clear();
        pointer.IsHeldBack = IsSecondClick(pointer) || IsTooEarly(hit);
        if (pointer.IsHeldBack)
            pointer.PressedObject = pointer.ClickedObject = null;
        else
            TellPress(pointer);
    }

    // Both clicks of a double click mean what the first one has reached, and nothing that came in its place.
    static bool IsSecondClick(PointerEvent pointer) =>
        Clock.SeenTime - _clickTime < Input.SecondClick
        && Vector2.Distance(pointer.Position, _clickPlace) < SecondClickReach * Screen.Scale
        && (pointer.ClickedObject == null || pointer.ClickedObject != _clicked);

    // Whoever presses where something has just come still means what was there before.
    internal static bool IsTooEarly(SceneObject? hit)
    {
        for (var above = hit; above != null; above = above.Parent)
        {
            if (above.Get<Group>() is { Enabled: true } group && group.ClicksFrom > Clock.SeenTime)
                return true;
        }
        return false;
    }

    static void TellPress(PointerEvent pointer)
    {
        Send<IPointerDrag>(pointer.DraggedObject, pointer, static (h, p) => h.OnMayDrag(p));
        Send<IPointerPress>(pointer.PressedObject, pointer, static (h, p) => h.OnPointerDown(p));
    }

    static void Drag(PointerEvent pointer)
    {
        if (pointer.DraggedObject == null)
            return;
        if (!pointer.IsDragging)
        {
            // Only where the press may still become a click does the drag wait for a clear movement.
            var mayClick = pointer.IsHeldBack || IsWithin(pointer.ClickedObject, pointer.DraggedObject);
            if (mayClick && Vector2.Distance(pointer.Position, pointer.PressPosition) < DragThreshold * Screen.Scale)
                return;
            if (pointer.IsHeldBack)
                PressLate(pointer);
            BeginDrag(pointer);
        }
        Send<IPointerDrag>(pointer.DraggedObject, pointer, static (h, p) => h.OnDrag(p));
    }

    // A swipe right after a click takes hold where the finger came down.
    static void PressLate(PointerEvent pointer)
    {
        var position = pointer.Position;
        pointer.Position = pointer.PressPosition;
        pointer.PressedObject = pointer.DraggedObject;
        TellPress(pointer);
        pointer.Position = position;
        pointer.IsHeldBack = false;
    }

    static void BeginDrag(PointerEvent pointer)
    {
        pointer.IsDragging = true;
        pointer.ClickedObject = null;
        if (pointer.PressedObject != pointer.DraggedObject)
        {
            Send<IPointerPress>(pointer.PressedObject, pointer, static (h, p) => h.OnPointerUp(p));
            pointer.PressedObject = null;
        }
        Send<IPointerDrag>(pointer.DraggedObject, pointer, static (h, p) => h.OnBeginDrag(p));
    }

    static void Release(PointerEvent pointer, bool mayClick)
    {
        if (!pointer.IsDown)
            return;
        pointer.IsDown = false;
        var clicked = mayClick && !pointer.IsDragging && pointer.ClickedObject == Nearest<IPointerClick>(pointer.Target) ? pointer.ClickedObject : null;
        var dragged = pointer.IsDragging ? pointer.DraggedObject : null;
        if (clicked != null && clicked.Get<Selectable>() is not { IsPressedQuickly: true })
            (_clicked, _clickPlace, _clickTime) = (clicked, pointer.Position, Clock.SeenTime);
        if (clicked != null)
            Input.NoteAct();
        Send<IPointerPress>(pointer.PressedObject, pointer, static (h, p) => h.OnPointerUp(p));
        Send<IPointerClick>(clicked, pointer, static (h, p) => h.OnPointerClick(p));
        Send<IPointerDrag>(dragged, pointer, static (h, p) => h.OnEndDrag(p));
        pointer.IsDragging = false;
        pointer.PressedObject = pointer.ClickedObject = pointer.DraggedObject = null;
    }

    static void CancelAll()
    {
        for (var i = 0; i < Known.Count; i++)
        {
            Release(Known[i], mayClick: false);
            Hover(Known[i], null);
        }
    }

    static void Scroll(in InputEvent input)
    {
        var pointer = Get(input.Pointer, PointerButton.Left);
        var hit = HitTest.At(input.Position, out var canvas);
        Place(pointer, input.Position, hit, canvas);
        pointer.Scroll = input.Scroll;
        Send<IPointerScroll>(Nearest<IPointerScroll>(hit), pointer, static (h, p) => h.OnScroll(p));
        pointer.Scroll = Vector2.Zero;
    }

    // Things also move under a pointer that rests.
    static void FollowChanges()
    {
        if (_seenChange == Screen.Changes)
            return;
        _seenChange = Screen.Changes;
        for (var i = 0; i < Known.Count; i++)
        {
            if (Known[i].Hovered.Count > 0)
                Hover(Known[i], HitTest.At(Known[i].Position, out _));
        }
    }

    /// <summary>Whether a drag would reach something at an object, and a click would not.</summary>
    internal static bool IsOnlySwiped(SceneObject? hit) => Nearest<IPointerDrag>(hit) != null && Nearest<IPointerClick>(hit) == null;

    internal static bool IsWithin(SceneObject? inner, SceneObject outer)
    {
        for (var above = inner; above != null; above = above.Parent)
        {
            if (above == outer)
                return true;
        }
        return false;
    }

    static SceneObject? Nearest<T>(SceneObject? start) where T : class
    {
        for (var above = start; above != null; above = above.Parent)
        {
            var components = above.Components;
            for (var i = 0; i < components.Count; i++)
            {
                if (components[i] is T && components[i].IsActive)
                    return above;
            }
        }
        return null;
    }

    static void Send<T>(SceneObject? target, PointerEvent pointer, Action<T, PointerEvent> notice) where T : class
    {
        if (!target.Exists())
            return;
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not T handler || !components[i].IsActive)
                continue;
            try
            {
                notice(handler, pointer);
            }
            catch (Exception exception)
            {
                ConsoleLog.Exception(exception);
            }
        }
    }
}
