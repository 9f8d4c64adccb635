using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;

namespace Tervin.Trellan.Look;

/// <summary>Everything that is pressed. Texts and icons can be changed later through <c>Get&lt;Caption&gt;()</c>.</summary>
public static class Buttons
{
    /// <summary>The room between a button's caption and its sides.</summary>
    const float Padding = 14;

    const float LargeHeight = 60;

    /// <summary>The one button of a screen that leads on.</summary>
    public static Button PrimaryButton(this Ui ui, string text, string? icon = null, float width = 220, float height = 62, float? textSize = null) =>
        ui.Button(text, Hue.Persimmon, icon, width, height, textSize);

    public static Button SecondaryButton(this Ui ui, string text, string? icon = null, float width = 142, float height = 50) =>
        ui.Button(text, Hue.Paper, icon, width, height);

    /// <summary>A button with a text, an icon or both.</summary>
    public static Button Button(
        this Ui ui, string text, Hue hue, string? icon = null, float width = 142, float height = 50, float? textSize = null, float? radius = null)
    {
        var size = new Vector2(width, height);
        radius ??= height > LargeHeight ? Measures.BoardRadius : Measures.ButtonRadius;
        var block = Block.Add(ui, "Button", size, MathF.Min(height / 2, radius.Value), hue.Face, hue.Edge, height < 45 ? 4 : 5);
        var style = height >= LargeHeight ? Lettering.LargeButton : Lettering.Button;
        style = style with { Size = textSize ?? style.Size, Color = hue.Label };
        var caption = Caption.Add(block, block.Face.Object, text, style, icon, Padding);
        var button = block.Pressable(new PressMotion(block, hue, caption, hasKeyline: height >= 50));
        // Fern is for what waits to be collected.
        button.IsMain = hue == Hue.Persimmon || hue == Hue.Fern;
        return button;
    }

    /// <summary>A round button of 32, 48 or 54.</summary>
    public static Button RoundButton(this Ui ui, string icon, float size = 48, float? iconSize = null)
    {
        var depth = MathF.Max(3, size / 2 * 0.13f);
        var block = Block.Add(ui, "RoundButton", new Vector2(size), size / 2, Hue.Paper.Face, Hue.Paper.Edge, depth);
        // An arrow back points along the line of reading, wherever its button stands.
        block.Face.Transform.Turns = true;
        var picture = new Ui(block.Face.Object).Icon(icon, iconSize ?? size * (Icons.IsSign(icon) ? 0.61f : 0.66f));
        return block.Pressable(new PressMotion(block, Hue.Paper, dim: isDim => picture.Color = Color.White.WithAlpha(isDim ? 0.38f : 1)));
    }

    /// <summary>The way out of a popup. In every language it stays at the right, as on full screens: the other corner is where the coins are.</summary>
    public static Button CloseButton(this Ui ui) => ui.Unturned().RoundButton(Icons.Close, 36, 20).At(Look.Corner.TopRight, -12, -12);

    /// <summary>A line of a card that leads on: a picture, what it is, an arrow. It lies flat; pressed, it sinks in.</summary>
    public static Button RowButton(this Ui ui, string icon, string text = "")
    {
        var flat = Palette.Well.WithAlpha(0);
        var row = ui.Form(flat, Look.PopupCard.InnerWidth, 40, 14);
        ui = ui.In(row);
        RowEnd.Add(ui);
        ui.Icon(icon, 29).At(Look.Corner.Left, 27);
        ui.RowText(text, end: 36);
        var button = row.Add<Button>();
        button.Transition = new ColorTransition(row) { Normal = flat, Pressed = Palette.Well };
        return button;
    }

    /// <summary>What a line of a card says beside its picture, with the end of the line kept free.</summary>
    internal static Label RowText(this Ui ui, string text, float end)
    {
        const float begin = 52;
        var width = Look.PopupCard.InnerWidth - begin - end;
        return ui.Text(text, Lettering.Row.DownTo(10), width, 24).At(Look.Corner.Left, begin + width / 2);
    }

    /// <summary>Small print that can be pressed: words over a thin line.</summary>
    public static Button LinkButton(this Ui ui, string text)
    {
        var reach = ui.Form(Color.Clear, 0, 40);
        ui = ui.In(reach);
        var width = ui.Text(text, Lettering.Link).PreferredSize.X;
        reach.Transform.SizeDelta = new(width, 40);
        ui.Form(Palette.Track, width, 1.5f, 0.75f).At(0, -9);
        return reach.Add<Button>();
    }

    /// <summary>The player's own picture in its frame, which shows on <see cref="Look.MemberFrame"/>.</summary>
    public static Button ProfileButton(this Ui ui)
    {
        const float size = 36;

        // The frame brings its own edge; only its shadow is the button's.
        var block = Block.Add(ui, "ProfileButton", new Vector2(size), size / 2, Color.Clear, Color.Clear, 3);
        var frame = new Ui(block.Face.Object).MemberFrame();
        frame.Transform.Scale = new Vector3(size / Look.MemberFrame.Size);
        return block.Pressable(new PressMotion(block, Hue.Unseen, dim: block.Fade));
    }

    /// <summary>An event of the menu: a round luggage label with an icon in its landscape. Disabled, it shows a lock.</summary>
    public static EventLabel EventLabel(this Ui ui, string icon, Vista vista, string note = "") => Look.EventLabel.Add(ui, icon, vista, note);

    /// <summary>A strip of which one part is chosen at a time.</summary>
    public static Tabs Tabs(this Ui ui, ReadOnlySpan<string> texts, float width) => Look.Tabs.Add(ui, texts, width);

    /// <summary>How much the player has of something, with a sign that more can be bought.</summary>
    public static Counter Counter(this Ui ui, string icon, string amount = "", bool sells = true) => Look.Counter.Add(ui, icon, amount, sells);

    /// <summary>Makes a block a button, which keeps its size for the finger while the face moves.</summary>
    internal static Button Pressable(this Block block, ControlTransition transition, SceneObject? holder = null)
    {
        holder ??= block.Object;
        var reach = holder.Add<Shape>();
        reach.Color = Color.Clear;
        reach.Radius = block.Face.Radius;
        var button = holder.Add<Button>();
        button.Transition = transition;
        return button;
    }
}
