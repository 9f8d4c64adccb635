using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The sun-bleached inks of the travel poster.</summary>
public static class Palette
{
    public static readonly Color Paper = Color.Hex("FFF9EC");
    public static readonly Color PaperEdge = Color.Hex("D3BC90");

    /// <summary>The paper of stamps and text fields, a little whiter.</summary>
    public static readonly Color Card = Color.Hex("FFFDF6");

    public static readonly Color Well = Color.Hex("F1E2C3");
    public static readonly Color Sand = Color.Hex("E6D5B2");
    public static readonly Color Track = Color.Hex("D8C69E");
    public static readonly Color TrackEdge = Color.Hex("B9A679");

    public static readonly Color Ink = Color.Hex("24394A");
    public static readonly Color InkEdge = Color.Hex("13222D");
    public static readonly Color SoftInk = Color.Hex("5B6D78");
    public static readonly Color Faded = Color.Hex("A4A7A4");

    public static readonly Color News = Color.Hex("C23A50");
    public static readonly Color Saffron = Color.Hex("F8BC42");

    public static readonly Color Shade = Color.Hex("1B2F3E42");

    /// <summary>Lies over everything behind a popup.</summary>
    public static readonly Color Dim = Color.Hex("172A38AD");
}

/// <summary>The colours of one kind of control in all its states.</summary>
public sealed record Hue(Color Face, Color Edge, Color Pressed, Color DisabledFace, Color DisabledEdge, Color Label)
{
    public static readonly Hue Persimmon = Of("E25A33", "9C3A20", "C94A27", "EBCDB8", "D9B59C", "FFFFFF");
    public static readonly Hue Paper = Of("FFF9EC", "D3BC90", "F5EAD3", "F3EBDB", "E3D8C2", "24394A");
    public static readonly Hue Lagoon = Of("2C8F8C", "1A6264", "247A79", "BFD6CD", "A5C1B8", "FFFFFF") with { Light = Color.Hex("86D0C4") };
    public static readonly Hue Fern = Of("5B9E45", "3A6C32", "4C893A", "CBD9B8", "B3C49E", "FFFFFF") with { Light = Color.Hex("ADD67F") };
    public static readonly Hue Saffron = Of("F8BC42", "B9771F", "E9A931", "F3E2B8", "DFCB9B", "24394A") with { Light = Color.Hex("FFE08C") };
    public static readonly Hue Cranberry = Of("CF4459", "8C273F", "B83850", "EBC7C5", "D6ABAB", "FFFFFF");

    public Color DisabledLabel { get; } = Color.Lerp(DisabledFace, Palette.Ink, 0.38f);

    /// <summary>The streak of light on a bar.</summary>
    public Color Light { get; init; } = Color.Lerp(Face, Color.White, 0.4f);

    static Hue Of(string face, string edge, string pressed, string disabledFace, string disabledEdge, string label) =>
        new(Color.Hex(face), Color.Hex(edge), Color.Hex(pressed), Color.Hex(disabledFace), Color.Hex(disabledEdge), Color.Hex(label));
}
