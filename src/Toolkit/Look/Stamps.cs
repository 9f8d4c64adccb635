using System;
using System.Globalization;
using System.Text;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Rewards are postage stamps.</summary>
public static class Stamps
{
    const float Width = 84;
    const float Height = 102;
    const int Across = 7;
    const int Down = 8;

    static readonly Shadow Shadow = new(Color.Hex("5A3F1E4D"), new(0, -2), 3, 2);
    static readonly Outline Paper = Perforated();
    static readonly Outline Hill = new("M0 43q18-9 35 0t35-2V56q0 6-6 6H6q-6 0-6-6Z", 70, 62);

    /// <summary>A stamp with what the player gets and how much of it.</summary>
    /// <param name="ui">Where it lies.</param>
    /// <param name="icon">What the player gets.</param>
    /// <param name="amount">How much of it.</param>
    /// <param name="vista">The landscape behind the icon.</param>
    /// <param name="tilt">Degrees to the right; in a row the outer stamps lie askew by three.</param>
    public static Stamp Stamp(this Ui ui, string icon, string amount, Vista vista, float tilt = 0)
    {
        // A plain shadow is as good as a notched one at this softness, and is kept ready.
        var shade = ui.Form(Color.Clear, Width, Height, 4);
        shade.Object.Name = "Stamp";
        shade.Shadow = Shadow;
        shade.Transform.Angles = new(0, 0, -tilt);
        ui = new Ui(shade.Object);
        ui.Form(Palette.Card, Paper);
        var stamp = shade.Add<Stamp>();
        stamp.Sky = ui.Form(vista.Sky, 70, 62, Measures.StampRadius).At(0, 13);
        stamp.Land = ui.Form(vista.Land, Hill).At(0, 13);
        stamp.Icon = ui.Icon(icon, 50).At(0, 13);
        var foot = ui.Inside("Foot");
        foot.Parent.Transform.AnchoredPosition = new(0, -32);
        stamp.Amount = Caption.Add(shade, foot.Parent, amount, Lettering.Counter with { Size = 18 }, null, padding: 10);
        return stamp;
    }

    /// <summary>Rewards side by side in a well; the outer ones lie a little askew.</summary>
    public static StampRow StampRow(this Ui ui, float width, params ReadOnlySpan<(string Icon, string Amount, Vista Vista)> rewards) =>
        Look.StampRow.Add(ui, width, rewards);

    /// <summary>An edge of half-round notches.</summary>
    static Outline Perforated()
    {
        const float across = Width / Across, down = Height / Down, notch = 0.27f * across;

        var path = new StringBuilder("M0 0");
        Side(Across, across, 1, 0);
        Side(Down, down, 0, 1);
        Side(Across, across, -1, 0);
        Side(Down, down, 0, -1);
        return new Outline(path.Append('Z').ToString(), Width, Height);

        void Side(int count, float step, int x, int y)
        {
            var flat = step / 2 - notch;
            for (var i = 0; i < count; i++)
            {
                path.Append(CultureInfo.InvariantCulture,
                    $"l{x * flat} {y * flat}a{notch} {notch} 0 0 0 {x * 2 * notch} {y * 2 * notch}l{x * flat} {y * flat}");
            }
        }
    }
}
