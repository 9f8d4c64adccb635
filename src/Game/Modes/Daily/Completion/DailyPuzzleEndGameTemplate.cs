/*
 * Builds the round leaf of the day and hands its changeable parts to the view: ring, labels,
 * particles, flash layer and the ShowAmount action. The labels start empty, because the view
 * controller writes the date and the suns once the view is built.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Modes.Daily;

/// <summary>How the end of a daily puzzle looks.</summary>
public static class DailyPuzzleEndGameTemplate
{
    const float Radius = 84;
    /// <summary>
    /// Doubled, it sizes the ring, and it also serves as the offset of the gift and its particles,
    /// so the gift stays on the ring when this changes.
    /// </summary>
    const float RingRadius = 72.5f;
    const float DayRadius = 62;

    static readonly ParticleStyle Snippets = new()
    {
        Sprite = ParticleSprite.Confetti,
        Angle = new(8, 172),
        Speed = new(90, 230),
        Size = new(5, 8),
        Spin = new(-300, 300),
        Drag = 0.6f,
        Colors = [Palette.Saffron, Hue.Persimmon.Face, Hue.Lagoon.Light, Palette.Paper, Hue.Fern.Light],
    };

    public static readonly Template<DailyPuzzleEndGameView> Leaf = new("DailyPuzzleEndGame", static (view, ui) =>
    {
        var leaf = ui.In(ui.Sheet(2 * Radius, 2 * Radius, Radius).At(0, -88).Face);
        view.Fill = leaf.Ring(2 * RingRadius, Hue.Saffron, thickness: 11, track: Palette.Track);
        AddDay(leaf);
        view.MonthText = leaf.Text("", Lettering.Label with { Size = 17 }).At(0, 27);
        view.DayText = leaf.Text("", Lettering.LevelNumber with { Size = 50 }).At(0, -5);
        view.CenterTarget = view.DayText.Transform;

        view.CompletedParticle = leaf.Add<Particles>().At(0, RingRadius);
        view.CompletedParticle.Style = Snippets;
        leaf.Form(Palette.Paper, 50, 50, 25).At(0, RingRadius);
        leaf.Form(Hue.Paper.Pressed, 43, 43, 21.5f).At(0, RingRadius);
        leaf.Icon(Icons.GiftBox, 34).At(0, RingRadius + 2);

        AddAmount(view, leaf);
        view.FlashLayer = leaf.Inside("Flashes").Parent.Transform;
    });

    // A sun that rises over the water.
    static void AddDay(Ui leaf)
    {
        var sky = leaf.Form(Vista.Dune.Sky, 2 * DayRadius, 2 * DayRadius, DayRadius);
        // The clip has the radius of the sky, 62, and cuts what reaches past it: the waters are
        // 140 wide against a sky of 124, and the glow around the sun hangs 40 off the centre.
        sky.Add<Clip>().Radius = DayRadius;
        leaf = leaf.In(sky);
        leaf.Form(Color.Hex("FBE8BF"), 124, 124, 62).At(0, -40);
        leaf.Form(Color.Hex("FEF4DA"), 84, 84, 42).At(0, -40);
        leaf.Form(Vista.Lake.Land, new Outline("M0 5Q35 -5 70 5T140 5V40H0Z", 140, 40)).At(0, -53);
        leaf.Form(Color.Hex("5DA9A5"), new Outline("M0 4Q35 -4 70 4T140 4V40H0Z", 140, 40)).At(0, -64);
    }

    /// <summary>
    /// The action keeps hold of slip, sun and text, so the controller passes only a string and the
    /// layout stays here.
    /// </summary>
    static void AddAmount(DailyPuzzleEndGameView view, Ui leaf)
    {
        var slip = leaf.Sheet(92, 38, 19).At(0, -77);
        leaf = leaf.In(slip.Face);
        var sun = leaf.Icon(Icons.Sun, 34);
        var text = leaf.Text("", Lettering.LevelNumber with { Size = 22 });
        view.ShowAmount = amount =>
        {
            // The text comes first, since the width read next depends on it.
            text.SetTextRtl(amount);
            var width = text.PreferredSize.X;
            // A text 30 wide makes a slip of 87: the text is centred at 57, runs from 42 to 72 and
            // leaves 15 free at its right.
            slip.Transform.SizeDelta = new Vector2(57 + width, 38);
            sun.At(Corner.Left, 22, 0);
            text.At(Corner.Left, 42 + width / 2, 0);
        };
    }
}
