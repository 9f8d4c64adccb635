using System;
using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>A button of the makers' tool. It may stay chosen, which its look shows.</summary>
public sealed class AdminButton : Selectable, IPointerClick, ISubmit
{
    bool _isChosen;
    double _pressedAt;

    public Action? Clicked { get; set; }

    /// <summary>Says what the button does; a template sets it.</summary>
    public Label Label { get; set; } = null!;

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    public bool IsChosen
    {
        get => _isChosen;
        set
        {
            if (_isChosen == value)
                return;
            _isChosen = value;
            DoStateTransition(State, instant: true);
        }
    }

    public override bool IsPressedQuickly => true;

    /// <summary>How long the latest press has lasted, in real seconds.</summary>
    public double PressTime => Clock.RealTime - _pressedAt;

    public override void OnPointerDown(PointerEvent pointer)
    {
        _pressedAt = Clock.RealTime;
        base.OnPointerDown(pointer);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Left && IsInteractable())
            Clicked?.Invoke();
    }

    public void OnSubmit()
    {
        _pressedAt = Clock.RealTime;
        if (IsInteractable())
            Clicked?.Invoke();
    }
}
