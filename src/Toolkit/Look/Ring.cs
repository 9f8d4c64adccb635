using System;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Progress around a round button.</summary>
public sealed class Ring : Component
{
    const float Thickness = 3.6f;

    Shape _line = null!;
    Shape _start = null!;
    Shape _end = null!;

    /// <summary>The share that is filled, clockwise from the top.</summary>
    public float Value
    {
        get => _line.FillAmount;
        set
        {
            _line.FillAmount = value;
            _start.Object.Active = _end.Object.Active = value > 0;
            var (sin, cos) = MathF.SinCos(_line.FillAmount * MathF.Tau);
            _end.Transform.AnchoredPosition = new Vector2(sin, cos) * Transform.SizeDelta.X / 2;
        }
    }

    internal static Ring Add(Ui ui, float size, Hue hue, float value)
    {
        var ring = ui.Add<Ring>();
        ring.Transform.SizeDelta = new Vector2(size);
        ui = new Ui(ring.Object);
        ui.Form(Color.Clear, size, size, size / 2).Stroke = new Stroke(Palette.Sand, Thickness);
        ring._line = ui.Form(Color.Clear, size, size, size / 2);
        ring._line.Stroke = new Stroke(hue.Face, Thickness);
        ring._line.FillDirection = FillDirection.Clockwise;
        // The line ends round, as if drawn by hand.
        ring._start = ui.Form(hue.Face, Thickness, Thickness, Thickness / 2).At(0, size / 2);
        ring._end = ui.Form(hue.Face, Thickness, Thickness, Thickness / 2);
        ring.Value = value;
        return ring;
    }
}
