using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Overlay.Admin;

/// <summary>The colours of the makers' tool, which say what a button does.</summary>
/// <param name="Words">What stands on the button.</param>
/// <param name="ChosenFace">The button while it is chosen.</param>
/// <param name="ChosenWords">What stands on it then.</param>
/// <param name="ChosenLine">Its edge then; none for a face without one.</param>
sealed record AdminInk(Color Words, Color ChosenFace, Color ChosenWords, Color? ChosenLine = null)
{
    public static readonly Color Ground = Color.Hex("E3EAEE");
    public static readonly Color Sheet = Color.Hex("F6F9FA");
    public static readonly Color Line = Color.Hex("AEBDC6");
    public static readonly Color Pressed = Color.Hex("CFDAE0");
    public static readonly Color Soft = Color.Hex("3E5260");
    public static readonly Color Hint = Color.Hex("5F727E");
    public static readonly Color Asleep = Color.Hex("7F909B");
    public static readonly Color Pin = Color.Hex("FFEB04");
    public static readonly Color Blue = Color.Hex("1F2BD6");
    public static readonly Color Red = Color.Hex("A3162F");

    /// <summary>Does something.</summary>
    public static readonly AdminInk Act = new(Blue, Palette.Ink, Color.White);

    /// <summary>Does something that cannot be undone.</summary>
    public static readonly AdminInk Undoing = new(Red, Palette.Ink, Color.White);

    /// <summary>Is one of several.</summary>
    public static readonly AdminInk Choice = new(Palette.Ink, Palette.Ink, Color.White);

    /// <summary>Does something, and can be pinned.</summary>
    public static readonly AdminInk Pinnable = new(Blue, Pin, Palette.Ink);

    /// <summary>Leads to something that is shown now or not.</summary>
    public static readonly AdminInk Way = new(Blue, Sheet, Blue, Palette.Ink);
}
