/*
 * Holds the colours a control takes in its states, with a set of ready-made hues parsed from hex
 * codes. Callers pass a whole Hue around, or derive one by a with expression, which copies the
 * stored values and replaces only what is named. DisabledLabel and Light start out as mixtures of
 * the other colours.
 */
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>The colours of one kind of control in all its states.</summary>
public sealed record Hue(Color Face, Color Edge, Color Pressed, Color DisabledFace, Color DisabledEdge, Color Label)
{
    public static readonly Hue Persimmon = Of("E25A33", "9C3A20", "C94A27", "EBCDB8", "D9B59C", "FFFFFF");
    public static readonly Hue Paper = Of("FFF9EC", "D3BC90", "F5EAD3", "F3EBDB", "E3D8C2", "24394A");
    public static readonly Hue Lagoon = Of("2C8F8C", "1A6264", "247A79", "BFD6CD", "A5C1B8", "FFFFFF") with { Light = Color.Hex("86D0C4") };
    public static readonly Hue Fern = Of("5B9E45", "3A6C32", "4C893A", "CBD9B8", "B3C49E", "FFFFFF") with { Light = Color.Hex("ADD67F") };
    public static readonly Hue Saffron = Of("F8BC42", "B9771F", "E9A931", "F3E2B8", "DFCB9B", "24394A") with { Light = Color.Hex("FFE08C") };
    public static readonly Hue Cranberry = Of("CF4459", "8C273F", "B83850", "EBC7C5", "D6ABAB", "FFFFFF");

    /// <summary>For what is pressed and brings its own picture.</summary>
    public static readonly Hue Unseen = new(Color.Clear, Color.Clear, Color.Clear, Color.Clear, Color.Clear, Color.Clear);

    /// <summary>
    /// Computed in the constructor only: a copy that changes DisabledFace by a with expression
    /// keeps the label colour of the hue it was copied from.
    /// </summary>
    public Color DisabledLabel { get; } = Color.Lerp(DisabledFace, Palette.Ink, 0.38f);

    /// <summary>The streak of light on a bar.</summary>
    public Color Light { get; init; } = Color.Lerp(Face, Color.White, 0.4f);

    static Hue Of(string face, string edge, string pressed, string disabledFace, string disabledEdge, string label) =>
        new(Color.Hex(face), Color.Hex(edge), Color.Hex(pressed), Color.Hex(disabledFace), Color.Hex(disabledEdge), Color.Hex(label));
}
