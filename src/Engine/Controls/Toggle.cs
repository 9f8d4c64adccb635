using System;

namespace Tervin.Engine;

/// <summary>A switch.</summary>
public class Toggle : Selectable, IPointerClick, ISubmit
{
    bool _isOn;
    double _turned = double.NegativeInfinity;

    /// <summary>Heard when the switch turns; assign none to drop all listeners.</summary>
    public Action<bool>? Changed { get; set; }

    /// <summary>Something that is visible only while the switch is on.</summary>
    public SceneObject? Mark { get; set; }

    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            SetWithoutNotify(value);
            Changed?.Invoke(value);
        }
    }

    public void SetWithoutNotify(bool isOn)
    {
        _isOn = isOn;
        ShowMark();
        // A transition may show the position as well.
        DoStateTransition(State, instant: !IsRunning);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Left)
            OnSubmit();
    }

    public void OnSubmit()
    {
        // A double click turns it once, like two quick strokes of a key.
        if (!IsInteractable() || Clock.SeenTime - _turned < Input.SecondClick)
            return;
        _turned = Clock.SeenTime;
        IsOn = !IsOn;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowMark();
    }

    void ShowMark()
    {
        if (Mark.Exists())
            Mark.Active = _isOn;
    }
}
