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
