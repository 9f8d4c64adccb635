/*
 * Swaps the picture's source at once on every change of state, whatever the duration or the
 * instant flag say.
 */
namespace Tervin.Engine;

/// <summary>Shows another picture in each state.</summary>
public sealed class PictureTransition(Picture target) : ControlTransition
{
    /// <summary>
    /// Read once at construction, since Show overwrites the target's source and could not find the
    /// way back otherwise.
    /// </summary>
    readonly IPictureSource? _normal = target.Source;

    public IPictureSource? Highlighted { get; init; }

    public IPictureSource? Pressed { get; init; }

    public IPictureSource? Selected { get; init; }

    public IPictureSource? Disabled { get; init; }

    protected internal override void Show(Selectable control, ControlState state, bool instant)
    {
        var picture = state switch
        {
            ControlState.Highlighted => Highlighted,
            ControlState.Pressed => Pressed,
            ControlState.Selected => Selected,
            ControlState.Disabled => Disabled,
            _ => null,
        };
        target.Source = picture ?? _normal;
    }
}
