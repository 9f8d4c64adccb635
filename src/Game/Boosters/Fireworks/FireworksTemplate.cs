/*
 * Builds the stand in code: a group to move and fade, a paper base, three rockets and the badge
 * with the count. The Stand template fills the properties of FireworksView, which later animates
 * them. Rocket places each rocket by its index, which is also the index of its row in RocketInks
 * and of the shot that launches it.
 */
using System;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Curves;
using Tervin.Trellan.Look;

namespace Velk.Boosters;

/// <summary>Three rockets in their stand.</summary>
static class FireworksTemplate
{
    /// <summary>Each rocket has the hue of the dot that it leaves.</summary>
    static readonly (Color From, Color To)[][] RocketInks =
    [
        Inks("BEA2CB", "9070A5", "705388", "523B66"),
        Inks("B9DDE6", "5FA6C4", "3F84A6", "2B5F7C"),
        [],
    ];

    public static readonly Template<FireworksView> Stand = new("Fireworks", static (view, ui) =>
    {
        var stand = ui.Inside("Stand");
        view.Stand = stand.Parent.Add<Group>();
        view.Base = stand.Paper(BoosterButtonView.CornerSize, BoosterButtonView.CornerSize, BoosterButtonView.CornerSize / 2, depth: 3).Add<Group>();
        // Both outer rockets are added before the middle one, while the array below keeps the
        // order 0, 1, 2 that shots are numbered by.
        var (left, right) = (stand.Rocket(0), stand.Rocket(2));
        view.Rockets = [left, stand.Rocket(1), right];
        view.Count = stand.Badge().At(0, -23);
        view.CountGroup = view.Count.Add<Group>();
    });

    /// <summary>
    /// Pairs inks by position: for the first rocket FB9F78 goes with BEA2CB. Zip stops at the
    /// shorter list, so a fifth ink would be dropped silently.
    /// </summary>
    static (Color From, Color To)[] Inks(params string[] inks) =>
        [.. new[] { "FB9F78", "E9653D", "CB4B2C", "9C3723" }.Zip(inks, (from, to) => (Color.Hex(from), Color.Hex(to)))];

    /// <summary>The three lean apart in their stand; the one in the middle looks out furthest.</summary>
    static FireworkRocket Rocket(this Ui ui, int index)
    {
        const float size = 40.3f, lean = 25, foot = -22;

        // Indices 0, 1 and 2 turn by -25, 0 and 25 degrees, here in radians. Index 2 lands at
        // about (10.4, 0.2), the middle one at (0, 5).
        var turn = (index - 1) * lean * MathF.PI / 180;
        var reach = index == 1 ? 27 : 24.5f;
        var rocket = ui.Add<FireworkRocket>("Rocket").At(reach * MathF.Sin(turn), foot + reach * MathF.Cos(turn));
        // The sign is opposite to that of turn: index 0 gets 25 and index 2 gets -25, so each
        // rocket points the way it is shifted.
        rocket.Transform.Angles = new Vector3(0, 0, (1 - index) * lean);
        rocket.Path = rocket.Add<CurvePathBehaviour>();
        rocket.Path.ControlPoints = [new Vector2(0.5f, index == 0 ? -0.2f : 0.2f)];
        ui = ui.In(rocket);
        rocket.Trail = ui.Sparks("Trail", new() { Rate = 26, Life = new(0.35f, 0.6f), Speed = new(0, 14), Size = new(4, 8), EndSize = 0.3f }).At(0, -size / 2);
        rocket.Blast = ui.Sparks("Blast", new() { Life = new(0.4f, 0.7f), Speed = new(60, 170), Drag = 0.98f, Size = new(4, 9), EndSize = 0.2f });
        rocket.Image = ui.Icon(Icons.Rocket, size);
        // Row 2 is empty, so the third rocket passes no colour pairs. A new index needs its own
        // row.
        rocket.Image.Source = Icons.Load(Icons.Rocket)?.Recolour(RocketInks[index]);
        return rocket;
    }

    static Particles Sparks(this Ui ui, string name, ParticleStyle style)
    {
        var sparks = ui.Add<Particles>(name);
        sparks.Transform.SizeDelta = new Vector2(4);
        // Colours and gravity are set here for both trail and blast, so values a caller gives for
        // them are overwritten.
        sparks.Style = style with { Colors = [Hue.Persimmon.Face, Hue.Saffron.Face, Palette.Card], Gravity = new(0, -40) };
        return sparks;
    }
}
