/*
 * Builds the helpers' visuals as static templates, each pairing a name with a callback that adds
 * parts through the Ui and stores them in the view's members. The views depend on those
 * assignments, since their code uses the members without building them. Hint and Magnet share
 * AddPaid, while Fireworks puts three results of Rocket into one stand. Rocket in turn gets its
 * trail and blast from Sparks.
 */
using System;
using System.Linq;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Curves;
using Tervin.Trellan.Look;
using Velk.Boosters.Offer;
using Velk.Boosters.WordBank;

namespace Velk.Boosters;

/// <summary>How the helpers look: their buttons in the lower row, and what they show on the board.</summary>
static class BoosterTemplates
{
    const float Size = 54;
    const float CornerSize = 48;
    const float MagnetSize = 132;

    /// <summary>Each rocket has the hue of the dot that it leaves.</summary>
    static readonly (Color From, Color To)[][] RocketInks =
    [
        Inks("BEA2CB", "9070A5", "705388", "523B66"),
        Inks("B9DDE6", "5FA6C4", "3F84A6", "2B5F7C"),
        [],
    ];

    public static readonly Template<HintView> Hint = new("Hint", static (view, ui) => view.AddPaid(ui, Icons.Hint));

    public static readonly Template<MagnetView> Magnet = new("Magnet", static (view, ui) => view.AddPaid(ui, Icons.Magnet));

    /// <summary>
    /// Flip has neither a count nor a price, so it gets its button directly and does not go through
    /// AddPaid.
    /// </summary>
    public static readonly Template<FlipView> Flip = new("Flip", static (view, ui) => view.Button = ui.RoundButton(Icons.Flip, Size));

    public static readonly Template<MagnetOverlayView> MagnetOverlay = new("MagnetOverlay", static (view, ui) =>
    {
        view.Transform.Fill();
        view.FlyingLettersParent = ui.Inside("Letters").Parent.Transform;
        var magnet = ui.Inside("Magnet");
        view.Magnet = magnet.Parent.Add<Group>();
        magnet.Parent.Transform.SizeDelta = new Vector2(MagnetSize);
        // The board below may be turned, or just turning.
        magnet.Parent.Add<Upright>();
        var shine = magnet.Form(Palette.Card, MagnetSize, MagnetSize, MagnetSize / 2);
        view.Shine = shine.Add<Group>();
        magnet.Icon(Icons.MagnetDown, MagnetSize);
    });

    public static readonly Template<FlyingLetterView> FlyingLetter = new("FlyingLetter", static (view, ui) =>
    {
        view.Letter = ui.Add<Label>();
        view.Letter.IsHittable = false;
        view.Add<Upright>();
    });

    public static readonly Template<FireworksView> Fireworks = new("Fireworks", static (view, ui) =>
    {
        var stand = ui.Inside("Stand");
        view.Stand = stand.Parent.Add<Group>();
        stand.Paper(CornerSize, CornerSize, CornerSize / 2, depth: 3);
        // The middle rocket is added after both outer ones, yet the array runs left, middle,
        // right, so a rocket's place in it equals the index that chose its colours and lean.
        var (left, right) = (stand.Rocket(0), stand.Rocket(2));
        view.Rockets = [left, stand.Rocket(1), right];
        view.Count = stand.Badge().At(0, -23);
    });

    public static readonly Template<InGameRewardedView> Offer = new("VideoOffer", static (view, ui) =>
    {
        var stand = ui.Inside("Stand");
        view.Stand = stand.Parent.Add<Group>();
        view.Button = stand.RoundButton(Icons.CoinsPile, CornerSize);
        stand.VideoMark().At(17, 15);
        view.Seconds = stand.PriceTag(Icons.Clock).At(0, -23);
    });

    public static readonly Template<WordBankButtonView> WordBank = new("WordBank", static (view, ui) =>
    {
        view.Button = ui.RoundButton(Icons.WordBank, CornerSize, 27);
        view.Progress = ui.Corner(view.Button, Corner.Middle).Ring(41, Hue.Saffron, 0);
    });

    /// <summary>
    /// Pairs each of the four fixed colours with the ink at the same place, such as FB9F78 with
    /// BEA2CB for the first rocket. Zip stops at the shorter list, so a missing ink would leave its
    /// colour without a partner.
    /// </summary>
    static (Color From, Color To)[] Inks(params string[] inks) =>
        [.. new[] { "FB9F78", "E9653D", "CB4B2C", "9C3723" }.Zip(inks, (from, to) => (Color.Hex(from), Color.Hex(to)))];

    /// <summary>
    /// Count and price both hang below the same button, which works because BoosterButtonView.Show
    /// activates at most one of them. BoosterButtonView.DrawPaid takes the same steps with a size
    /// of 54 too, so a change of look concerns both.
    /// </summary>
    static void AddPaid(this BoosterButtonView view, Ui ui, string icon)
    {
        view.Button = ui.RoundButton(icon, Size);
        view.Count = ui.Below(view.Button).Badge();
        view.Price = ui.Below(view.Button).PriceTag(Icons.Coin);
    }

    /// <summary>The three lean apart in their stand; the one in the middle looks out furthest.</summary>
    static FireworkRocket Rocket(this Ui ui, int index)
    {
        const float size = 40.3f, lean = 25, foot = -22;

        // In radians for Sin and Cos: -25, 0 and 25 degrees for indexes 0, 1 and 2.
        var turn = (index - 1) * lean * MathF.PI / 180;
        var reach = index == 1 ? 27 : 24.5f;
        // Each rocket stands on a circle around the foot at (0, -22): index 1 lands at (0, 5),
        // index 2 at about (10.4, 0.2), and index 0 mirrors that on the left.
        var rocket = ui.Add<FireworkRocket>("Rocket").At(reach * MathF.Sin(turn), foot + reach * MathF.Cos(turn));
        // The sign is the reverse of turn because positive angles run anticlockwise: the left
        // rocket gets 25 degrees, the right one -25, and both point outwards.
        rocket.Transform.Angles = new Vector3(0, 0, (1 - index) * lean);
        rocket.Path = rocket.Add<CurvePathBehaviour>();
        // The opposite sign for the left rocket bends its path to the other side.
        rocket.Path.ControlPoints = [new Vector2(0.5f, index == 0 ? -0.2f : 0.2f)];
        // What follows is built inside the rocket, so trail, blast and picture move and turn with
        // it.
        ui = ui.In(rocket);
        rocket.Trail = ui.Sparks("Trail", new() { Rate = 26, Life = new(0.35f, 0.6f), Speed = new(0, 14), Size = new(4, 8), EndSize = 0.3f }).At(0, -size / 2);
        rocket.Blast = ui.Sparks("Blast", new() { Life = new(0.4f, 0.7f), Speed = new(60, 170), Drag = 0.98f, Size = new(4, 9), EndSize = 0.2f });
        rocket.Image = ui.Icon(Icons.Rocket, size);
        // The middle rocket's list is empty, so it passes no colour pairs. An icon that does not
        // load leaves the source null.
        rocket.Image.Source = Icons.Load(Icons.Rocket)?.Recolour(RocketInks[index]);
        return rocket;
    }

    static Particles Sparks(this Ui ui, string name, ParticleStyle style)
    {
        var sparks = ui.Add<Particles>(name);
        sparks.Transform.SizeDelta = new Vector2(4);
        // The caller's rate, life, speed and sizes are kept, but colours and gravity are replaced
        // here, so setting them in the passed style has no effect.
        sparks.Style = style with { Colors = [Hue.Persimmon.Face, Hue.Saffron.Face, Palette.Card], Gravity = new(0, -40) };
        return sparks;
    }
}
