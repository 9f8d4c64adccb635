/*
 * Runs an endless show over a lake scene: each round removes the glows left from the last one,
 * sets off a firework and sends one glow along each of the Ways, each in the next highlight
 * colour.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Velk.Board.Highlights;
using Velk.LevelEnd;

namespace Velk.Gallery.Specimens;

/// <summary>The words of a level become lanterns, under fireworks.</summary>
sealed class Celebration : Specimen
{
    static readonly (Vector2 From, Vector2 To)[] Ways =
    [
        (new(100, 170), new(104, 113)), (new(-145, -20), new(-145, 30)), (new(130, 20), new(62, -10)), (new(60, 90), new(104, 30)), (new(-20, -40), new(20, -90)), (new(60, -180), new(-20, -178)),
    ];

    public override double Seconds => 1;

    public override void Build(Ui ui)
    {
        ui.Place(Sceneries.Lake).Rise = 1;
        var sky = CelebrationTemplates.Sky.Instantiate(ui.Parent);
        // Play comes first and the wait after it, so the show begins at once and a new round
        // follows every six seconds.
        Tweens.Sequence().Call(() => Play(sky)).Wait(6).Repeat(-1).TiedTo(sky.Object);
    }

    static void Play(EndGameParticleView sky)
    {
        // Without this, glows still there from the last round would add up under the six new ones.
        foreach (var last in sky.Object.AllInChildren<EndGameGlow>())
            last.Object.Destroy();
        CelebrationTemplates.Firework.Instantiate(sky.FireworksHolder.Object).Play();
        var colors = new HighlightColorRotator();
        foreach (var (from, to) in Ways)
        {
            var glow = CelebrationTemplates.Glow.Instantiate(sky.GlowsHolder.Object);
            glow.Configure(colors.GetNext().Color);
            glow.TravelTo(from, to, 1.2f);
        }
    }
}
