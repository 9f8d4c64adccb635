namespace Tervin.Engine;

/// <summary>Shows a control's state. A look derives its own to animate whatever it likes.</summary>
public abstract class ControlTransition
{
    /// <summary>How long a change of state takes to show, in real seconds.</summary>
    public float Seconds { get; init; } = 0.08f;

    protected internal abstract void Show(Selectable control, ControlState state, bool instant);
}
