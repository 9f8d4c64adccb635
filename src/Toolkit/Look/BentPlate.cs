using System;
using System.Globalization;
using System.Numerics;
using System.Text;
using Tervin.Engine;
using Tervin.Trellan.Curves;

namespace Tervin.Trellan.Look;

/// <summary>The dark plate with a title, bent like the board over a gate.</summary>
public sealed class BentPlate : Component
{
    const float Width = 216;
    const float Height = 46;
    const float Padding = 14;

    /// <summary>Of the circle on which the plate lies.</summary>
    const float Bend = 430;

    static readonly Piece Whole = Piece.Of(inset: 0);
    static readonly Piece Keyline = Piece.Of(inset: 4.5f);

    public Label Label { get; private set; } = null!;

    internal static BentPlate Add(Ui ui)
    {
        var plate = ui.Add<BentPlate>();
        plate.Transform.SizeDelta = Vector2.Zero;
        ui = ui.In(plate);
        ui.Form(Palette.InkEdge, Whole.Outline).At(0, Whole.Middle - 4).Shadow = Measures.ShadowOf(2);
        ui.Form(Palette.Ink, Whole.Outline).At(0, Whole.Middle);
        ui.Form(Color.Clear, Keyline.Outline).At(0, Keyline.Middle).Stroke = new Stroke(Palette.Saffron, 1.5f);

        const float room = Width - 2 * Padding;
        var rise = Drop(room / 2);
        plate.Label = ui.Text("", Lettering.PlateTitle).At(0, -rise / 2);
        plate.Label.Transform.SizeDelta = new Vector2(room, rise);
        plate.Label.Add<CurvedText>();
        plate.Label.Changed += plate.Fit;
        return plate;
    }

    // Long titles are drawn smaller. Each size is measured anew, with a rounding error of its own.
    void Fit()
    {
        var full = Lettering.PlateTitle.Size;
        var needed = Label.PreferredSize.X * full / Label.Size;
        var size = full * MathF.Min(1, (Width - 2 * Padding) / MathF.Max(needed, 1));
        if (MathF.Abs(Label.Size - size) > 0.01f)
            Label.Size = size;
    }

    /// <summary>How much lower the plate is so far from its middle.</summary>
    static float Drop(float distance) => Bend * (1 - MathF.Cos(distance / Bend));

    /// <summary>A round-cornered strip on the circle, and where its box stands from the plate's middle.</summary>
    readonly record struct Piece(Outline Outline, float Middle)
    {
        const int CornerSteps = 6;
        const int EdgeSteps = 16;

        public static Piece Of(float inset)
        {
            var (half, high, radius) = (Width / 2 - inset, Height / 2 - inset, Measures.PlateRadius - inset);
            var box = new Vector2(2 * (Bend + high) * MathF.Sin(half / Bend), 2 * high + (Bend - high) * (1 - MathF.Cos(half / Bend)));
            var path = new StringBuilder();
            Corner(1, 1, 0);
            Edge(high);
            Corner(-1, 1, 90);
            Corner(-1, -1, 180);
            Edge(-high);
            Corner(1, -1, 270);
            return new Piece(new Outline(path.Append('Z').ToString(), box.X, box.Y), high - box.Y / 2);

            void Corner(int right, int down, float start)
            {
                for (var i = 0; i <= CornerSteps; i++)
                {
                    var (sin, cos) = MathF.SinCos((start + 90f * i / CornerSteps) * MathF.PI / 180);
                    Point(right * (half - radius) + radius * cos, down * (high - radius) + radius * sin);
                }
            }

            // Along the lower edge to the left, along the upper one to the right.
            void Edge(float y)
            {
                for (var i = 1; i < EdgeSteps; i++)
                    Point(MathF.Sign(y) * (half - radius) * (1 - 2f * i / EdgeSteps), y);
            }

            void Point(float along, float down)
            {
                var (sin, cos) = MathF.SinCos(along / Bend);
                path.Append(CultureInfo.InvariantCulture,
                    $"{(path.Length == 0 ? 'M' : 'L')}{box.X / 2 + (Bend - down) * sin} {Bend + high - (Bend - down) * cos}");
            }
        }
    }
}
