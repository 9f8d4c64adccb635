/*
 * Lays out a grid of cells, one for each easing function, with its curve drawn as a path and a
 * ball that moves by it. Build collects the functions and places the cells; Show fills one, with
 * Line computing the curve.
 */
using System.Globalization;
using System.Linq;
using System.Numerics;
using System.Reflection;
using System.Text;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>Every way to start and land, as a line and in motion.</summary>
sealed class AllEases : Specimen
{
    const int Columns = 4;
    const float Width = 150;
    const float Height = 96;

    public override Vector2 Size => new(640, 660);

    /// <summary>
    /// The ball waits 0.3 seconds and travels for 1.2, so the picture catches it at half its time,
    /// where the functions differ visibly.
    /// </summary>
    public override double Seconds => 0.9;

    public override void Build(Ui ui)
    {
        ui.Form(Palette.Paper, 0, 0).Transform.Fill();
        // A new public static field of Eases appears here by itself. Each must hold an Ease, or
        // the cast throws.
        var eases = typeof(Eases).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Select(static field => (field.Name, Ease: (Ease)field.GetValue(null)!))
            .Append(("Popup landing", Moves.PopupLanding))
            .ToList();
        for (var i = 0; i < eases.Count; i++)
        {
            var cell = ui.Inside(eases[i].Item1);
            // Columns lie evenly around the middle and rows go down from 268: index 5 is column 1
            // of row 1, at x = -0.5 * 156 = -78 and y = 268 - 106 = 162.
            cell.Parent.Transform.AnchoredPosition = new Vector2((i % Columns - 1.5f) * (Width + 6), 268 - i / Columns * (Height + 10));
            Show(cell, eases[i].Item1, eases[i].Item2);
        }
    }

    static void Show(Ui ui, string name, Ease ease)
    {
        ui.Well(Width, Height, 14);
        ui.Text(name, Lettering.Note).At(0, 38);
        var line = ui.Form(Color.Clear, new Outline(Line(ease), 100, 40));
        line.Stroke = new Stroke(Hue.Lagoon.Face, 2);
        line.At(-16, -8);
        var ball = ui.Form(Hue.Persimmon.Face, 12, 12, 6).At(54, -28);
        // Climbs from -28 to 12, the same 40 units that the line is high, then goes back and forth
        // for as long as the ball exists.
        ball.Transform.MoveYTo(12, 1.2).With(ease).After(0.3).Repeat(-1, LoopKind.Yoyo).TiedTo(ball.Object);
    }

    /// <summary>
    /// Samples the function at 101 points as path text in which y grows downwards: 0 lies at y = 40
    /// and 1 at y = 0, so a function that overshoots goes above the box. The invariant culture
    /// keeps a decimal comma out of the path.
    /// </summary>
    static string Line(Ease ease)
    {
        var path = new StringBuilder();
        for (var x = 0; x <= 100; x++)
            path.Append(CultureInfo.InvariantCulture, $"{(x == 0 ? 'M' : 'L')}{x} {40 - 40 * ease(x / 100f)}");
        return path.ToString();
    }
}
