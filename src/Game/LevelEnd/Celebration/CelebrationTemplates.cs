/*
 * Builds the lantern, the firework, the flash and the sky that holds the first two. Each template
 * fills the properties that its component works with later, so a part left out here would be null
 * there. Colours that depend on a word come later, from EndGameGlow.Configure and
 * HighlightFlash.Play. A firework is four blossoms of three rings each, which EndGameFirework sets
 * off by their delays.
 */
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.LevelEnd;

/// <summary>How lanterns and fireworks look.</summary>
public static class CelebrationTemplates
{
    /// <summary>
    /// Half a lantern's width. As the corner radius of a square with sides of 26 it makes a circle.
    /// </summary>
    const float Radius = 13;

    static readonly Color Flame = Palette.Card;

    public static readonly Template<EndGameGlow> Glow = new("Glow", static (glow, ui) =>
    {
        glow.Transform.SizeDelta = new Vector2(2 * Radius);
        glow.Trail = ui.Add<Particles>("Trail");
        glow.Trail.Transform.SizeDelta = new Vector2(2);
        // Configure copies this style and replaces only its colours, so the rest holds for all
        // lanterns.
        glow.Trail.Style = new ParticleStyle
        {
            Most = 16,
            Rate = 16,
            Life = new(0.5f, 0.7f),
            Speed = new(0, 4),
            Size = new(9, 11),
            EndSize = 0.35f,
            Gravity = new(0, -8),
            FadeFrom = 0,
        };
        // Configure tints edge, ball and light for each lantern; only the flame keeps its colour.
        // The edge sits 2.2 lower than the ball of the same size, so that a darker rim shows
        // below.
        glow.Edge = ui.Form(Color.White, 2 * Radius, 2 * Radius, Radius).At(0, -2.2f);
        glow.Ball = ui.Form(Color.White, 2 * Radius, 2 * Radius, Radius);
        glow.Light = ui.Form(Color.White, 16, 16, 8).At(0, 0.5f);
        ui.Form(Flame, 8, 8, 4).At(0, 1);
    });

    public static readonly Template<EndGameFirework> Firework = new("Firework", static (firework, ui) =>
    {
        // The last number is the delay in seconds. The last blossom opens at 1.1 s and lives 1.1
        // s, so the show is over after 2.2 s, well before the 5 s after which the celebration
        // takes the firework back.
        firework.AddBlossom(ui, new(26, -112), 84, Hue.Persimmon, 0);
        firework.AddBlossom(ui, new(-105, -84), 46, Hue.Lagoon, 0.35);
        firework.AddBlossom(ui, new(118, -70), 40, Hue.Saffron, 0.75);
        firework.AddBlossom(ui, new(-62, -150), 60, Hue.Cranberry, 1.1);
    });

    /// <summary>A few rays, so that many at once do not hide what is below.</summary>
    public static readonly Template<HighlightFlash> Flash = new("Flash", static (flash, ui) =>
    {
        flash.Image = ui.Add<Picture>("Rays");
        flash.Image.Source = Resources.Load<VectorPicture>("pictures/level-end/burst");
        // HighlightFlash scales this from 0.5 to 1.2, so the rays measure from 60 to 144.
        flash.Image.Transform.SizeDelta = new Vector2(120);
    });

    public static readonly Template<EndGameParticleView> Sky = new("Sky", static (view, ui) =>
    {
        view.Transform.Fill();
        // Fireworks keep to the upper edge, where the sky is.
        view.FireworksHolder = ui.Inside("Fireworks").Parent.Transform.Pin(new(0.5f, 1), new(0, 56), Vector2.Zero);
        view.GlowsHolder = ui.Inside("Glows").Parent.Transform;
        // The group lies on the lanterns' holder alone, so HideGlows leaves the fireworks as they
        // are.
        view.Glows = view.GlowsHolder.Object.Add<Group>();
    });

    /// <summary>A ring of long rays, a shorter one between them, and a few crumbs in the middle.</summary>
    static void AddBlossom(this EndGameFirework firework, Ui ui, Vector2 middle, float radius, Hue hue, double delay)
    {
        // All lengths follow the radius. At 84 the long rays reach 84 and measure 55.4, those
        // between reach 62.2 and measure 42, and the crumbs reach 25.2 and measure 4.7. The turn
        // of 22.5 degrees is half the 45 between two of eight rays.
        AddRing("Rays", 8, 0, radius, 0.66f * radius, hue.Face);
        AddRing("Between", 8, 22.5f, 0.74f * radius, 0.5f * radius, Palette.Card);
        AddRing("Crumbs", 8, 0, 0.3f * radius, 3 + 0.02f * radius, hue.Edge);

        void AddRing(string name, int count, float turn, float reach, float size, Color color)
        {
            var ring = ui.Add<Particles>(name).At(middle.X, middle.Y);
            ring.Transform.SizeDelta = Vector2.Zero;
            // The reach is meant for the tip, so half the size is taken off the way. A ray of 55.4
            // that reaches 84 starts at a speed of 281, covers about 56 and has its tip 28 further
            // on. Sizes up to 10, such as the crumbs, are dots, and so is a ray whose picture is
            // not found.
            ring.Style = new ParticleStyle
            {
                Sprite = size > 10 && Resources.Load<VectorPicture>("pictures/level-end/ray") is { } ray ? ParticleSprite.Of(ray) : ParticleSprite.Dot,
                Most = count,
                IsRegular = true,
                PointsAhead = true,
                Life = 1.1f,
                // Slowing down like this, a particle covers about a fifth of its speed.
                Speed = 5 * (reach - size / 2),
                Drag = 0.993f,
                Angle = new(turn, turn + 360),
                Size = size,
                Gravity = new(0, -40),
                FadeFrom = 0.55f,
                Colors = [color],
            };
            firework.Add(ring, count, delay);
        }
    }
}
