/*
 * Sets up three particle emitters on a sheet of paper. Rain and trail stream without end, while
 * the coins come only in bursts, from a repeating sequence or from the button. Each emitter gets
 * its style before it starts, and the endless movements are tied to the objects they drive.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Gallery.Specimens;

/// <summary>Paper that rains, sparks that follow, coins that burst out of a chest.</summary>
sealed class ParticleKinds : Specimen
{
    static readonly Color[] Papers = [Hue.Persimmon.Face, Hue.Lagoon.Face, Hue.Saffron.Face, Hue.Fern.Face, Hue.Cranberry.Face];

    public override double Seconds => 2.3;

    public override void Build(Ui ui)
    {
        ui.Form(Palette.Paper, 0, 0).Transform.Fill();

        var rain = ui.Add<Particles>("Rain");
        // A flat strip 340 wide at the middle of the top edge, from which the paper falls.
        rain.Transform.Pin(new Vector2(0.5f, 1), Vector2.Zero, new Vector2(340, 10));
        rain.Style = new ParticleStyle
        {
            Sprite = ParticleSprite.Confetti,
            Rate = 60,
            Life = new(2, 3),
            Speed = new(20, 60),
            Angle = new(250, 290),
            Size = new(7, 12),
            Spin = new(-300, 300),
            Gravity = new(0, -90),
            Drag = 0.3f,
            Colors = Papers,
        };
        rain.Stream();

        var trail = ui.Add<Particles>("Trail");
        trail.Transform.SizeDelta = new Vector2(6);
        trail.Style = new ParticleStyle
        {
            Sprite = ParticleSprite.Spark,
            Rate = 90,
            Life = new(0.4f, 0.9f),
            Speed = new(5, 40),
            Size = new(8, 18),
            EndSize = 0,
            Gravity = default,
            Colors = [Palette.Saffron, Hue.Saffron.Light],
        };
        trail.Stream();
        // Set before the movement, which starts from here: 1.6 seconds to 130, then as long back,
        // again and again.
        trail.Transform.AnchoredPosition = new Vector2(-130, 40);
        trail.Transform.MoveXTo(130, 1.6).With(Eases.InOutSine).Repeat(-1, LoopKind.Yoyo).TiedTo(trail.Object);

        var coins = ui.Add<Particles>("Coins");
        coins.Transform.Pin(new Vector2(0.5f), new Vector2(0, -190), new Vector2(40, 4));
        // No rate is given, because Burst says how many coins come.
        coins.Style = new ParticleStyle
        {
            Sprite = Icons.Load(Icons.Coin) is { } coin ? ParticleSprite.Of(coin) : ParticleSprite.Dot,
            Life = new(1, 1.4f),
            Speed = new(200, 380),
            Angle = new(65, 115),
            Size = new(16, 24),
            Gravity = new(0, -520),
            Turn = 0,
            FadeFrom = 0.8f,
        };
        // Added after the coins, so that they rise from behind the chest.
        ui.Icon(Icons.CoinsChest, 90).At(0, -210);
        // The wait of 1.8 seconds is longer than the longest life of 1.4, so one burst is gone
        // before the next.
        Tweens.Sequence().Call(() => coins.Burst(24)).Wait(1.8).Repeat(-1).TiedTo(coins.Object);
        // A press adds 24 coins at once and leaves the rhythm of the sequence as it is.
        ui.PrimaryButton("Once more").At(Corner.Bottom, 0, 50).ButtonClickEvent += () => coins.Burst(24);
    }
}
