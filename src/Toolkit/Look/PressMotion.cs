using System;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Shows a button's state: pressed, its face goes down onto the edge; disabled, it lies flat and pale.</summary>
sealed class PressMotion : ControlTransition
{
    /// <summary>What is still seen of the edge of a pressed button.</summary>
    const float PressedDepth = 1.5f;

    /// <summary>How far a button rises while the keyboard speaks to it.</summary>
    const float Rise = 3;

    readonly Block _block;
    readonly Hue _hue;
    readonly Caption? _caption;
    readonly bool _hasKeyline;
    readonly Shadow? _shadow;
    readonly Action<float> _apply;
    readonly Action<bool>? _dim;
    Pose _from;
    Pose _to;
    Tween? _tween;

    /// <param name="block">What is pressed.</param>
    /// <param name="hue">Its colours.</param>
    /// <param name="caption">What stands on it.</param>
    /// <param name="hasKeyline">Whether a thin line runs along inside its edge.</param>
    /// <param name="dim">Does whatever else shows that it is disabled, or no longer.</param>
    public PressMotion(Block block, Hue hue, Caption? caption = null, bool hasKeyline = false, Action<bool>? dim = null)
    {
        _block = block;
        _hue = hue;
        _caption = caption;
        _hasKeyline = hasKeyline;
        _shadow = block.Edge.Shadow;
        _apply = Apply;
        _dim = dim;
        Ink(isDisabled: false);
    }

    protected override void Show(Selectable control, ControlState state, bool instant)
    {
        _tween?.Kill();
        _from = new Pose(-_block.Face.Transform.AnchoredPosition.Y, _block.Face.Color);
        _to = PoseOf(state);
        Ink(state == ControlState.Disabled);
        if (instant || !control.IsActive)
        {
            Apply(1);
            return;
        }
        var isPressed = state == ControlState.Pressed;
        _tween = Tweens.Number(0, 1, isPressed ? Moves.Press : Moves.Release, _apply)
            .With(isPressed ? Eases.OutQuad : Eases.OutBack)
            .InRealTime()
            .TiedTo(control.Object);
    }

    void Ink(bool isDisabled)
    {
        var ink = isDisabled ? _hue.DisabledLabel : _hue.Label;
        _block.Edge.Shadow = isDisabled ? null : _shadow;
        _block.Edge.Color = isDisabled ? _hue.DisabledEdge : _hue.Edge;
        _caption?.SetInk(ink, _block.Edge.Color);
        _dim?.Invoke(isDisabled);
        if (_hasKeyline)
            _block.Face.Stroke = new Stroke(_hue == Hue.Paper ? Palette.Sand : ink.WithAlpha(0.42f), 1.5f, 5);
    }

    void Apply(float share)
    {
        _block.Face.Transform.AnchoredPosition = new Vector2(0, -float.Lerp(_from.Drop, _to.Drop, share));
        _block.Face.Color = Color.Lerp(_from.Face, _to.Face, Math.Clamp(share, 0, 1));
    }

    Pose PoseOf(ControlState state) => state switch
    {
        ControlState.Pressed => new Pose(_block.Depth - PressedDepth, _hue.Pressed),
        ControlState.Disabled => new Pose(0, _hue.DisabledFace),
        ControlState.Selected when Selection.IsByKey => new Pose(-Rise, _hue.Face),
        _ => new Pose(0, _hue.Face),
    };

    readonly record struct Pose(float Drop, Color Face);
}
