using System;
using System.Collections;
using Tervin.Engine;
using Tervin.Palvo.Tools;

namespace Tervin.Palvo.View;

/// <summary>The control behind everything that can be tapped. It only tells; sounds and buzzes belong to whoever listens.</summary>
public sealed class Button : Selectable, IPointerClick, ISubmit
{
    Func<bool>? _interactableFunc;
    double _pressTime = double.NegativeInfinity;

    public event Action? ButtonClickEvent;

    public event Action? PointerDownEvent;

    public event Action? PointerUpEvent;

    public event Action? PointerEnterEvent;

    public event Action? PointerExitEvent;

    public event Action? SelectEvent;

    public event Action? DeselectEvent;

    public event Action<ControlState>? ButtonStateChangedEvent;

    /// <summary>The look that the button went to last.</summary>
    public ControlState CurrentState { get; private set; }

    /// <summary>Whether the button reacts now; setting it turns its own switch.</summary>
    public bool interactable
    {
        get => IsInteractable();
        set => Interactable = value;
    }

    /// <summary>Whether two quick presses count as one, by hand or by key: for what costs something, or takes back what it has done.</summary>
    public bool TakesTwoAsOne { get; set; }

    bool CanAnswer => IsActive && IsInteractable() && !IsWaiting;

    /// <summary>Lets a condition decide as well whether the button reacts; none removes it.</summary>
    public void SetInteractableChecker(Func<bool>? interactableFunc) => _interactableFunc = interactableFunc;

    public override bool IsInteractable() => base.IsInteractable() && (_interactableFunc == null || _interactableFunc());

    /// <summary>Forgets everyone who listens, before a view that is used again gets new actions.</summary>
    public void ResetAllListeners()
    {
        ButtonClickEvent = PointerDownEvent = PointerUpEvent = PointerEnterEvent = PointerExitEvent = SelectEvent = DeselectEvent = null;
        ButtonStateChangedEvent = null;
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        PointerDownEvent.SafeInvoke();
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        PointerUpEvent.SafeInvoke();
    }

    public override void OnPointerEnter(PointerEvent pointer)
    {
        base.OnPointerEnter(pointer);
        PointerEnterEvent.SafeInvoke();
    }

    public override void OnPointerExit(PointerEvent pointer)
    {
        base.OnPointerExit(pointer);
        PointerExitEvent.SafeInvoke();
    }

    public override void OnSelect()
    {
        base.OnSelect();
        SelectEvent.SafeInvoke();
    }

    public override void OnDeselect()
    {
        base.OnDeselect();
        DeselectEvent.SafeInvoke();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Left)
            Press();
    }

    public void OnSubmit()
    {
        Press();
        if (!CanAnswer)
            return;
        DoStateTransition(ControlState.Pressed, instant: false);
        StartRoutine(EndSubmit());
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        CurrentState = State;
    }

    protected override void DoStateTransition(ControlState state, bool instant)
    {
        base.DoStateTransition(state, instant);
        if (state == CurrentState)
            return;
        CurrentState = state;
        ButtonStateChangedEvent.SafeInvoke(state);
    }

    void Press()
    {
        // A press that is refused doesn't begin the time in which a second one is none.
        if (!CanAnswer || TakesTwoAsOne && Clock.SeenTime - _pressTime < Input.SecondClick)
            return;
        _pressTime = Clock.SeenTime;
        ButtonClickEvent.SafeInvoke();
    }

    // A key has no release to wait for, so the pressed look stays as long as it takes to appear.
    IEnumerator EndSubmit()
    {
        yield return Wait.RealSeconds(Transition?.Seconds ?? 0);
        DoStateTransition(State, instant: false);
    }
}
