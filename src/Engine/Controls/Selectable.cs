using System;
using System.Collections.Generic;
using System.Numerics;

namespace Tervin.Engine;

/// <summary>The base of every control: knows whether it is hovered, pressed, selected or disabled, and shows it.</summary>
public class Selectable : Component, IPointerHover, IPointerPress, ISelect
{
    internal static readonly List<Selectable> Active = [];

    bool _interactable = true;
    bool _isWaiting;
    bool _isHovered;
    bool _isPressed;
    bool _isSelected;
    ControlState _shown;

    /// <summary>The control's own switch; see <see cref="IsInteractable"/> for whether it reacts.</summary>
    public bool Interactable
    {
        get => _interactable;
        set
        {
            if (_interactable == value)
                return;
            _interactable = value;
            Refresh();
        }
    }

    /// <summary>Whether it cannot answer just now: it looks disabled, but keys keep their place on it.</summary>
    public bool IsWaiting
    {
        get => _isWaiting;
        set
        {
            _isWaiting = value;
            Refresh();
        }
    }

    /// <summary>Whether this is what its screen is about: keys come here first.</summary>
    public bool IsMain { get; set; }

    /// <summary>Whether keys pass it by: it does nothing that anybody needs.</summary>
    public bool IsPastime { get; set; }

    /// <summary>Whether it is meant to be pressed quickly: a click right after it also reaches what has come in its place.</summary>
    public virtual bool IsPressedQuickly => false;

    /// <summary>How states are shown; none for a control that shows them itself.</summary>
    public ControlTransition? Transition { get; set; }

    /// <summary>The state that follows from what the player does now.</summary>
    public ControlState State
    {
        get
        {
            if (_isWaiting || !IsInteractable())
                return ControlState.Disabled;
            if (_isPressed && _isHovered)
                return ControlState.Pressed;
            if (_isSelected)
                return ControlState.Selected;
            return _isHovered ? ControlState.Highlighted : ControlState.Normal;
        }
    }

    /// <summary>The middle of the rectangle in the world.</summary>
    internal Vector2 Middle => Transform.ToWorld(Transform.Rect.Center);

    /// <summary>What can scroll the control out of sight and back.</summary>
    internal ScrollView? View => Object.GetInParents<ScrollView>();

    /// <summary>How high it stands on screen: at the edge of a list if that has scrolled it away.</summary>
    internal float Level
    {
        get
        {
            if (View?.Transform is not { } view)
                return Middle.Y;
            var (top, bottom) = (view.ToWorld(new Vector2(0, view.Rect.Top)).Y, view.ToWorld(new Vector2(0, view.Rect.Bottom)).Y);
            return MathF.Max(bottom, MathF.Min(top, Middle.Y));
        }
    }

    /// <summary>Whether the player could press the control now: nothing covers it.</summary>
    internal bool IsReachable => IsInteractable() && HitTest.Reaches(Object, Middle);

    /// <summary>Whether the player could press the control after scrolling to it.</summary>
    internal bool IsWithinReach => View is { Content: { } content } view && !view.Transform.Contains(Middle)
        ? IsInteractable() && view.IsReachable && HitTest.Reaches(Object, Middle, content.Object)
        : IsReachable;

    /// <summary>Whether the control reacts: its own switch and those of all groups around it are on.</summary>
    public virtual bool IsInteractable()
    {
        if (!_interactable)
            return false;
        for (var above = Object; above != null; above = above.Parent)
        {
            if (above.Get<Group>() is { Enabled: true, IsInteractable: false })
                return false;
        }
        return true;
    }

    public virtual void OnPointerEnter(PointerEvent pointer)
    {
        _isHovered = true;
        Refresh();
    }

    public virtual void OnPointerExit(PointerEvent pointer)
    {
        _isHovered = false;
        Refresh();
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Left)
            return;
        _isPressed = true;
        if (IsInteractable())
            Selection.Select(Object);
        Refresh();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        if (pointer.Button != PointerButton.Left)
            return;
        _isPressed = false;
        Refresh();
    }

    public virtual void OnSelect()
    {
        _isSelected = true;
        Refresh();
    }

    public virtual void OnDeselect()
    {
        _isSelected = false;
        Refresh();
    }

    /// <summary>Shows the state if it is another than the one shown.</summary>
    public void Refresh()
    {
        var state = State;
        if (state == _shown || !IsRunning)
            return;
        _shown = state;
        DoStateTransition(state, instant: false);
    }

    internal static void RefreshAll()
    {
        for (var i = 0; i < Active.Count; i++)
            Active[i].Refresh();
    }

    /// <summary>Runs whenever another state is to be seen.</summary>
    protected virtual void DoStateTransition(ControlState state, bool instant) => Transition?.Show(this, state, instant);

    protected override void OnEnabled()
    {
        Active.Add(this);
        ShowAtOnce();
    }

    protected override void OnDisabled()
    {
        Active.Remove(this);
        _isHovered = _isPressed = false;
        if (Selection.Current == Object)
            Selection.Leave();
        _isSelected = false;
        ShowAtOnce();
    }

    void ShowAtOnce()
    {
        _shown = State;
        DoStateTransition(_shown, instant: true);
    }
}
