using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.FortuneWheel;

/// <summary>The two inks of a slice or a blade: its sky and its land.</summary>
readonly record struct SliceInk(Color Sky, Color Land)
{
    public static readonly SliceInk Golden = new(Color.Hex("FFE08C"), Color.Hex("F3B53D"));

    static readonly SliceInk[] Regular =
    [
        Print(43, 212, 146), Print(88, 101, 211), Print(77, 200, 245), Print(135, 43, 212),
        Print(184, 30, 39), Print(245, 215, 43), Print(246, 42, 229), Print(238, 122, 43),
    ];

    static readonly SliceInk[] Gold = [new(Color.Hex("FFF3D6"), Color.Hex("F3D08A")), new(Color.Hex("F9D27A"), Color.Hex("E9A93A"))];

    public static SliceInk Of(int index) => Regular[index % Regular.Length];

    public static SliceInk OfGolden(int index) => Gold[index % Gold.Length];

    /// <summary>A strong colour, printed pale on warm paper.</summary>
    static SliceInk Print(int red, int green, int blue)
    {
        var ink = new Color(red / 255f, green / 255f, blue / 255f);
        return new(Color.Lerp(Color.Hex("FFF3DC"), ink, 0.27f), Color.Lerp(Color.Hex("FBE0B0"), ink, 0.42f));
    }
}

/// <summary>The drawings of the wheel, each around its middle.</summary>
static class WheelPictures
{
    /// <summary>Where the rim and the disc end.</summary>
    public const float Radius = 168, DiscRadius = 139;

    static readonly Color Sky = Color.Hex("FFFFFF"), Land = Color.Hex("C0C0C0");

    public static VectorPicture? Load(string name) => Resources.Load<VectorPicture>($"pictures/wheel/{name}");

    /// <summary>A slice or a blade in its own inks.</summary>
    public static VectorPicture? Load(string name, SliceInk ink) => Load(name)?.Recolour((Sky, ink.Sky), (Land, ink.Land));

    public static Picture WheelPicture(this Ui ui, string name) => ui.WheelPicture(Load(name));

    public static Picture WheelPicture(this Ui ui, VectorPicture? source)
    {
        var picture = ui.Add<Picture>("Picture");
        picture.IsHittable = false;
        picture.Source = source;
        picture.Transform.SizeDelta = source?.Size ?? Vector2.Zero;
        return picture;
    }

    /// <summary>A rim with its soft shadow, and rings of light around it.</summary>
    public static void Frame(this Ui ui, string name, Color light)
    {
        ReadOnlySpan<(float Radius, float Alpha)> rings = [(330, 0.035f), (262, 0.045f), (208, 0.06f)];
        foreach (var (radius, alpha) in rings)
            ui.Circle(light.WithAlpha(alpha), radius);
        ui.Circle(Color.Hex("0B182280"), Radius - 1).At(0, -10).Shadow = new Shadow(Color.Hex("0B182280"), Vector2.Zero, 8);
        ui.WheelPicture(name);
    }

    /// <summary>A ring of lamps, upright all around. What is given back are their lights, clockwise from the top.</summary>
    public static Graphic[] Lamps(this Ui ui, string name, int count, float radius, float scale = 1)
    {
        var lights = new Graphic[count];
        for (var i = 0; i < count; i++)
        {
            Lamp(name, i);
            lights[i] = Lamp(name + "-lit", i);
        }
        return lights;

        Picture Lamp(string name, int index)
        {
            var lamp = ui.WheelPicture(name);
            lamp.Transform.SizeDelta *= scale;
            var (sin, cos) = MathF.SinCos(MathF.Tau * index / count);
            // The lamp's middle lies a little above that of its picture, whose foot is the lower edge.
            return lamp.At(radius * sin, radius * cos - scale);
        }
    }

    public static Shape Circle(this Ui ui, Color color, float radius)
    {
        var circle = ui.Form(color, 2 * radius, 2 * radius, radius);
        circle.IsHittable = false;
        return circle;
    }

    /// <summary>Anticlockwise, as everything turns.</summary>
    public static T Turned<T>(this T piece, float degrees) where T : Component
    {
        piece.Transform.Angles = new(0, 0, degrees);
        return piece;
    }
}
