/*
 * Colours a graphic by its control's state, at once or through a routine that runs on the control
 * and blends in real time.
 */
using System.Collections;

namespace Tervin.Engine;

/// <summary>Gives a graphic another colour in each state.</summary>
public sealed class ColorTransition(Graphic target) : ControlTransition
{
    Routine? _fade;

    public Color Normal { get; init; } = Color.White;

    public Color? Highlighted { get; init; }

    public Color? Pressed { get; init; }

    public Color? Selected { get; init; }

    public Color? Disabled { get; init; }

    protected internal override void Show(Selectable control, ControlState state, bool instant)
    {
        // A fade still under way would keep writing its own colour over the new one.
        _fade?.Stop();
        var color = ColorOf(state) ?? Normal;
        if (instant || Seconds <= 0 || !control.IsActive)
            target.Color = color;
        else
            _fade = control.StartRoutine(Fade(target.Color, color));
    }

    Color? ColorOf(ControlState state) => state switch
    {
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => Normal,
    };

    IEnumerator Fade(Color from, Color to)
    {
        for (var time = 0f; time < Seconds; time += Clock.RealDelta)
        {
            target.Color = Color.Lerp(from, to, time / Seconds);
            yield return null;
        }
        // The loop stops short of the full blend: with 0.08 seconds and frames of 0.03, its last
        // step is 0.06 / 0.08, or 75%.
        target.Color = to;
    }
}
