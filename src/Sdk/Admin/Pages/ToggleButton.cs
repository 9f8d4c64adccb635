using Tervin.Engine;

namespace Tervin.Quassel.Tools;

/// <summary>A switch for something that takes its time: between off and on it shows that it waits.</summary>
public sealed class ToggleButton : Component
{
    static readonly Color EnabledColor = new(0.569f, 0.569f, 0.569f);
    static readonly Color PendingColor = new(0.603f, 0.502f, 0.49f);
    static readonly Color DisabledColor = new(0.636f, 0.44f, 0.426f);

    ButtonState _tempState = ButtonState.Enabled;

    public ButtonState CurrentState { get; private set; } = ButtonState.Enabled;

    /// <summary>Begins to wait, or goes back to what was there before.</summary>
    public void ChangeStateOfButtonUI()
    {
        if (CurrentState == ButtonState.Pending)
        {
            Show(_tempState);
            return;
        }
        _tempState = CurrentState;
        Show(ButtonState.Pending);
    }

    /// <summary>Shows the opposite of what was there before the wait.</summary>
    public void ChangeState() => Show(_tempState == ButtonState.Enabled ? ButtonState.Disabled : ButtonState.Enabled);

    void Show(ButtonState state)
    {
        CurrentState = state;
        if (Get<Graphic>() is { } face)
            face.Color = state switch { ButtonState.Enabled => EnabledColor, ButtonState.Pending => PendingColor, _ => DisabledColor };
    }
}
