using System.Numerics;
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The roles that a text can play.</summary>
public static class Lettering
{
    public static readonly TextStyle LevelNumber = Of(25, 900, Palette.Ink);
    public static readonly TextStyle WordList = Of(15.5f, 800, Palette.Ink, 0.8f);
    public static readonly TextStyle ListTitle = Of(16.5f, 900, Palette.Ink);
    public static readonly TextStyle PlateTitle = Of(22, 900, Palette.Paper, 0.3f);
    public static readonly TextStyle LargeButton = Of(26, 900, Color.White);
    public static readonly TextStyle Button = Of(19, 900, Color.White);
    public static readonly TextStyle Counter = Of(15.5f, 900, Palette.Ink);
    public static readonly TextStyle Label = Of(14.5f, 800, Palette.Ink);
    /// <summary>What stands beside an icon in a list.</summary>
    public static readonly TextStyle Row = Of(16, 800, Palette.Ink) with { Align = TextAlign.Left };

    public static readonly TextStyle Body = Of(14.5f, 700, Palette.SoftInk);
    public static readonly TextStyle Note = Of(11, 800, Palette.Ink);
    public static readonly TextStyle Badge = Of(11.5f, 900, Color.White);

    public static readonly TextStyle Link = Of(13, 800, Palette.SoftInk);

    /// <summary>For capitals, like the foot line of a poster.</summary>
    public static readonly TextStyle PlaceName = Of(13.5f, 800, Palette.Ink, 3);

    public static TextStyle BoardLetter(float cell) => Of(0.65f * cell, 800, Palette.Ink) with { HasTags = false, StandsAlone = true };

    /// <summary>White on a capsule, readable on every colour: a rim darkens the capsule's own hue around the letter.</summary>
    public static TextStyle OnCapsule(float size) => Of(size, 900, Color.White) with
    {
        Outline = new TextOutline(Color.Black.WithAlpha(0.38f), 0.075f * size, new Vector2(0, -0.9f)),
        HasTags = false,
    };

    /// <summary>Lets a text that has a width and a height be set smaller where another language needs more words.</summary>
    public static TextStyle DownTo(this TextStyle style, float size) => style with { AutoSize = new SizeRange(size, style.Size) };

    static TextStyle Of(float size, int weight, Color color, float tracking = 0) =>
        new() { Size = size, Weight = weight, Color = color, Tracking = tracking };
}
