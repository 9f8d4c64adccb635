using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.StandIns;

/// <summary>
/// What a cover is made of. It shares only ink and typeface with the game: no paper, no lower edge, no icon, no movement, so
/// that nobody takes it for a part of the game. Places are counted from the sheet's upper left corner.
/// </summary>
public static class CoverPieces
{
    internal static readonly Color Line = Color.Hex("AEBDC6");
    internal static readonly Color SoftText = Color.Hex("3E5260");

    const float Margin = 24;
    const float Width = 327;
    const float LineWidth = 1.5f;

    internal static readonly Color Ground = Color.Hex("E3EAEE");
    static readonly Color Field = Color.Hex("F6F9FA");
    static readonly Color Bright = Color.Hex("DCE5EA");
    static readonly TextStyle Left = new() { Color = Palette.Ink, Align = TextAlign.Left };

    /// <summary>The ground, which fills every window, and the column in its middle for everything else.</summary>
    public static Ui CoverSheet(this Ui ui)
    {
        ui.Form(Ground, 0, 0).Transform.Fill();
        var column = ui.Inside("Sheet");
        column.Parent.Transform.Pivot = new Vector2(0.5f, 1);
        column.Parent.Transform.Pin(new Vector2(0.5f, 1), Vector2.Zero, Screen.Reference);
        column.Parent.Transform.Turns = true;
        return column;
    }

    /// <summary>Says in capitals what this is: the first thing on every cover. Returns where it ends.</summary>
    public static float CoverTag(this Ui ui, string text, float x = Margin, float y = 44)
    {
        var label = ui.Text(text, Left with { Size = 13.5f, Weight = 800, Tracking = 2, Align = TextAlign.Center });
        var width = label.PreferredSize.X + 22;
        label.FromCorner(x + width / 2, y);
        var frame = ui.Form(Color.Clear, width, 28, 4).FromCorner(x + width / 2, y);
        frame.Stroke = new Stroke(Palette.Ink, LineWidth, LineWidth / 2);
        frame.IsHittable = false;
        return x + width;
    }

    /// <summary>The thing in question, and what it costs.</summary>
    public static void CoverTitle(this Ui ui, string title, float y, string price = "")
    {
        var sum = ui.Text(price, Left with { Size = 26, Weight = 800, Align = TextAlign.Right }).FromCorner(Margin + Width, y);
        var room = Width - sum.PreferredSize.X - (price == "" ? 0 : 16);
        ui.CoverText(title, Left with { Weight = 800, AutoSize = new SizeRange(14, price == "" ? 22 : 26) }, y, room, 34);
    }

    public static void CoverLine(this Ui ui, float y) => ui.Form(Line, Width, LineWidth).FromCorner(Margin + Width / 2, y);

    /// <summary>A few quiet words; y is the middle of their first line.</summary>
    public static void CoverNote(this Ui ui, string text, float y)
    {
        var style = Left with { Size = 15.5f, Color = SoftText, Anchor = TextAnchor.Top, Wraps = true, LineSpacing = 1.09f };
        ui.CoverText(text, style, y + 40 - 11.5f, Width, 80);
    }

    /// <summary>An answer, and what it leads to.</summary>
    public static Button CoverChoice(this Ui ui, string text, string note, float y, bool isChief = false)
    {
        var button = ui.Flat(Margin + Width / 2, y + 31, Width, 62, isChief ? Palette.Ink : Field, isChief ? null : Line);
        var inner = new Ui(button.Object);
        var room = Width - 36;
        inner.CoverText(text, Left with { Weight = 800, AutoSize = new SizeRange(11, 17), Color = isChief ? Color.White : Palette.Ink }, 22, room, 24, 18);
        inner.CoverText(note, Left with { AutoSize = new SizeRange(9, 13), Color = isChief ? Bright : SoftText }, 43, room, 20, 18);
        return button;
    }

    /// <summary>A way out that nobody is pushed to.</summary>
    public static Button CoverButton(this Ui ui, string text, float y)
    {
        var button = ui.Flat(Margin + Width / 2, y + 25, Width, 50, Ground, Line);
        new Ui(button.Object).Text(text, Left with { AutoSize = new SizeRange(10, 15.5f), Weight = 800, Align = TextAlign.Center }, Width - 24, 30);
        return button;
    }

    /// <summary>The way out, in the upper right corner.</summary>
    public static Button CoverClose(this Ui ui)
    {
        var button = ui.Flat(329, 44, 44, 44, Palette.Ink, null);
        foreach (var angle in (float[])[45, -45])
        {
            var stroke = new Ui(button.Object).Form(Color.White, 26, 3, 1.5f);
            stroke.Transform.Angles = new Vector3(0, 0, angle);
            stroke.IsHittable = false;
        }
        return button;
    }

    /// <summary>The place where an ad would be.</summary>
    public static void CoverPicture(this Ui ui, string text)
    {
        const float middle = 96 + Width / 2;
        var frame = ui.Form(Field, Width, Width, 8).FromCorner(Margin + Width / 2, middle);
        frame.Stroke = new Stroke(Line, LineWidth, LineWidth / 2);
        foreach (var angle in (float[])[45, -45])
            new Ui(frame.Object).Form(Line, 454, LineWidth).Transform.Angles = new Vector3(0, 0, angle);
        new Ui(frame.Object).Form(Field, 183, 52);
        new Ui(frame.Object).Text(text, Left with { Size = 15.5f, Color = SoftText, Align = TextAlign.Center, LineSpacing = 1.04f }, 200, 52);
    }

    internal static T FromCorner<T>(this T piece, float x, float y) where T : Component => piece.At(Corner.TopLeft, x, -y);

    static void CoverText(this Ui ui, string text, TextStyle style, float y, float width, float height, float x = Margin) =>
        ui.Text(text, style, width, height).FromCorner(x + width / 2, y);

    static Button Flat(this Ui ui, float x, float y, float width, float height, Color color, Color? line)
    {
        var face = ui.Form(color, width, height, 8).FromCorner(x, y);
        if (line is { } edge)
            face.Stroke = new Stroke(edge, LineWidth, LineWidth / 2);
        var button = face.Add<Button>();
        var touched = Color.Lerp(color, Line, 0.35f);
        button.Transition = new ColorTransition(face) { Normal = color, Highlighted = Color.Lerp(color, Line, 0.15f), Selected = touched, Pressed = touched };
        return button;
    }
}
