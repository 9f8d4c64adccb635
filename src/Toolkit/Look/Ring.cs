/*
 * Draws progress as a partly filled stroke over a full track, with a dot at each end to round it
 * off. Value sets the fill and moves the end dot along the circle, while Color paints line and
 * dots but leaves the track alone.
 */
using System;
using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Progress around a round button.</summary>
public sealed class Ring : Component
{
    float _thickness;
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
            // An empty ring hides both dots, which would otherwise stay visible at the top.
            _start.Object.Active = _end.Object.Active = value > 0;
            // Sine gives x and cosine y, so the angle starts at the top and runs clockwise: a
            // quarter on a ring of 40 puts the dot at (20, 0).
            var (sin, cos) = MathF.SinCos(_line.FillAmount * MathF.Tau);
            _end.Transform.AnchoredPosition = new Vector2(sin, cos) * Transform.SizeDelta.X / 2;
        }
    }

    public Color Color
    {
        get => _start.Color;
        set
        {
            _line.Stroke = new Stroke(value, _thickness);
            _start.Color = _end.Color = value;
        }
    }

    internal static Ring Add(Ui ui, float size, Hue hue, float value, float thickness, Color track)
    {
        var ring = ui.Add<Ring>();
        // Thickness and size are set first, since the Color and Value setters read them.
        ring._thickness = thickness;
        ring.Transform.SizeDelta = new Vector2(size);
        ring.Transform.Turns = false;
        ui = new Ui(ring.Object);
        ui.Form(Color.Clear, size, size, size / 2).Stroke = new Stroke(track, thickness);
        ring._line = ui.Form(Color.Clear, size, size, size / 2);
        ring._line.FillDirection = FillDirection.Clockwise;
        // The line ends round, as if drawn by hand.
        ring._start = ui.Form(hue.Face, thickness, thickness, thickness / 2).At(0, size / 2);
        ring._end = ui.Form(hue.Face, thickness, thickness, thickness / 2);
        ring.Color = hue.Face;
        ring.Value = value;
        return ring;
    }
}
