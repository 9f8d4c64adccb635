/*
 * Moves a switch between poses, each holding the knob's place and width, the check's opacity and
 * two colours. Show takes what is on the screen now as the start, asks PoseOf for the goal, and
 * lets Apply blend the two, either at once or through a tween. On or off is read from the toggle
 * whenever a goal is worked out.
 */
using System;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Shows a switch: the knob slides, and the track behind it takes the colour of its side.</summary>
sealed class SwitchMotion : ControlTransition
{
    const float Way = 15;
    const float KnobSize = 26;

    static readonly Hue Off = new(
        Color.Hex("CBB88F"), Color.Hex("AD9869"), Color.Hex("BBA67B"), Color.Hex("DDD0B2"), Color.Hex("CBBD9B"), Color.White);

    readonly Toggle _toggle;
    readonly Shape _edge;
    readonly Shape _track;
    readonly Picture _check;
    readonly Block _knob;
    readonly Action<float> _apply;
    Pose _from;
    Pose _to;
    Tween? _tween;

    public SwitchMotion(Toggle toggle, Shape edge)
    {
        var ui = new Ui(toggle.Object);
        _toggle = toggle;
        _edge = edge;
        _track = ui.Form(Off.Face, 0, 0, 14.7f);
        _track.Transform.Fill().OffsetMax = new(0, -2.5f);
        _check = ui.Icon(Icons.Check, 17).At(-13, -1);
        _check.Source = Icons.Load(Icons.Check, Color.White, Color.White);
        _knob = Block.Add(ui, "Knob", new(KnobSize), KnobSize / 2, Palette.Paper, Palette.PaperEdge, 3);
        _knob.Edge.Shadow = null;
        // One delegate is kept, so that Show need not make a new one for each tween.
        _apply = Apply;
        _to = PoseOf(ControlState.Normal);
        // At a share of 1 only the goal counts, so the still empty start pose does not matter.
        Apply(1);
    }

    protected override void Show(Selectable control, ControlState state, bool instant)
    {
        // A tween still running would go on calling Apply with the poses set below.
        _tween?.Kill();
        // Read from the pieces rather than from the old goal, so a change halfway through a slide
        // goes on without a jump.
        _from = new Pose(_knob.Transform.AnchoredPosition.X, _knob.Transform.SizeDelta.X, _check.Color.A, _track.Color, _edge.Color);
        _to = PoseOf(state);
        var isDisabled = state == ControlState.Disabled;
        // The knob's own colours are not part of a pose and change at once.
        _knob.Face.Color = isDisabled ? Hue.Paper.DisabledFace : Hue.Paper.Face;
        _knob.Edge.Color = isDisabled ? Hue.Paper.DisabledEdge : Hue.Paper.Edge;
        if (instant || !control.IsActive)
        {
            Apply(1);
            return;
        }
        _tween = Tweens.Number(0, 1, state == ControlState.Pressed ? Moves.Press : Moves.Release, _apply).InRealTime().TiedTo(control.Object);
    }

    Pose PoseOf(ControlState state)
    {
        var hue = _toggle.IsOn ? Hue.Fern : Off;
        var side = _toggle.IsOn ? 1 : -1;
        return state switch
        {
            // The knob leans towards the side it is about to go to.
            ControlState.Pressed => new Pose(side * (Way - 2), KnobSize + 4, _toggle.IsOn ? 1 : 0, hue.Pressed, hue.Edge),
            ControlState.Disabled => new Pose(side * Way, KnobSize, _toggle.IsOn ? 1 : 0, hue.DisabledFace, hue.DisabledEdge),
            _ => new Pose(side * Way, KnobSize, _toggle.IsOn ? 1 : 0, hue.Face, hue.Edge),
        };
    }

    void Apply(float share)
    {
        _knob.Transform.AnchoredPosition = new(float.Lerp(_from.Knob, _to.Knob, share), 0);
        _knob.Transform.SizeDelta = new(float.Lerp(_from.Width, _to.Width, share), KnobSize);
        _check.Color = Color.White.WithAlpha(float.Lerp(_from.Check, _to.Check, share));
        _track.Color = Color.Lerp(_from.Track, _to.Track, share);
        _edge.Color = Color.Lerp(_from.Edge, _to.Edge, share);
    }

    readonly record struct Pose(float Knob, float Width, float Check, Color Track, Color Edge);
}
