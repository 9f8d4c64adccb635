/*
 * Builds the input controls as extension methods on Ui, already sized, styled and wired. The text
 * field and the drop-down share a box from Border, labels from Line and a FieldMotion that
 * recolours them with the control's state. ShowFault later reaches that motion through the text
 * field's Transition. The drop-down also makes its panel, closed at first, with a list whose rows
 * come from the shared Row template.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using Tervin.Engine;
using Tervin.Trellan.Texts;

namespace Tervin.Trellan.Look;

/// <summary>What the player sets: switches, texts, choices.</summary>
public static class Fields
{
    const float Height = 46;
    const float Margin = 16;
    const float RowHeight = 40;
    const int MostRows = 6;

    static readonly TextStyle Typed = new() { Size = 17, Weight = 700, Color = Palette.Ink, Align = TextAlign.Left };

    static readonly Template<DropDownRow> Row = new("Choice", static (row, ui) =>
    {
        var chosen = ui.Form(Palette.Well, 0, 0, 10);
        chosen.Transform.Fill(2);
        row.Mark = chosen.Object;
        row.Add<HitArea>();
        row.Label = ui.Add<Label>();
        row.Label.Style = Typed with { Size = 15.5f };
        row.Label.Transform.Fill().OffsetMin = new Vector2(12, 0);
        row.Transition = new ColorTransition(row.Label) { Normal = Palette.Ink, Pressed = Hue.Lagoon.Pressed, Disabled = Palette.Faded };
    });

    public static Toggle Toggle(this Ui ui, bool isOn = false)
    {
        var edge = ui.Form(Palette.TrackEdge, 62, 32, 16);
        var toggle = edge.Add<Toggle>();
        toggle.SetWithoutNotify(isOn);
        toggle.Transition = new SwitchMotion(toggle, edge);
        return toggle;
    }

    /// <summary>A field to type into, with a hint that is seen while it is empty.</summary>
    public static TextField TextField(this Ui ui, string hint = "", float width = 240) => ui.Build<TextField>("TextField", (field, inner) =>
    {
        var motion = new FieldMotion(field, Border(field, width));
        // ShowFault casts this Transition to FieldMotion, so a text field given another kind of
        // transition would make it throw.
        field.Transition = motion;
        field.MarkColor = Hue.Lagoon.Face;
        field.Placeholder = Line(inner, hint, Typed with { Color = Color.Hex("8A8F89") }).Object;
        field.Label = motion.Text = Line(inner, "", Typed);
        field.Draws = field.Label.DrawInOwnScript;
    });

    /// <summary>Marks what was typed as wrong, or as right again.</summary>
    public static void ShowFault(this TextField field, bool isWrong) => ((FieldMotion)field.Transition!).IsWrong = isWrong;

    /// <summary>A field that shows one of several choices, and opens a list of them.</summary>
    public static DropDown DropDown(this Ui ui, IReadOnlyList<string> choices, float width = 240) => ui.Build<DropDown>("DropDown", (field, inner) =>
    {
        var motion = new FieldMotion(field, Border(field, width));
        field.Transition = motion;
        field.Caption = motion.Text = Line(inner, "", Typed);
        // Line leaves 16 free at the right; here it becomes 2 * 16 + 6 = 38, so that a long choice
        // ends before the arrow.
        field.Caption.Transform.OffsetMax = new Vector2(-2 * Margin - 6, 0);
        motion.Arrow = inner.Icon(Icons.ArrowRight, 18).At(Corner.Right, -Margin - 3);
        // There is no icon that points down, so the right arrow is given a quarter turn clockwise.
        motion.Arrow.Transform.Angles = new Vector3(0, 0, -90);

        // Three choices give 3 * 40 + 12 = 132; from six on it stays at 252 and the list scrolls.
        // The 12 is the inset of 6 that the list keeps above and below. The count is read only
        // here, so choices set later do not resize the panel.
        var height = Math.Min(choices.Count, MostRows) * RowHeight + 12;
        var card = Block.Add(inner, "Choices", new Vector2(width, height), Measures.TileRadius, Palette.Paper, Palette.PaperEdge, 5, blur: 8);
        // With the pivot in the middle of its top edge, the card hangs down from the field's lower
        // edge, 4 below it, whatever its height.
        card.Transform.Pivot = new Vector2(0.5f, 1);
        card.At(Corner.Bottom, 0, -4);
        card.Object.Active = false;
        field.Panel = card.Object;
        field.List = inner.In(card).Add<ScrollList>();
        field.List.Transform.Fill(6);
        field.List.RowHeight = RowHeight;
        field.Row = Row;
        field.Choices = choices;
    });

    /// <summary>A list for any number of rows, which fills what it lies in, such as a well.</summary>
    public static ScrollList ScrollList(this Ui ui, float rowHeight, float spacing = 4)
    {
        const float margin = 6;

        var list = ui.Add<ScrollList>();
        list.Transform.Turns = true;
        list.Transform.Fill(margin);
        // The well's corner of 20 less the inset of 6 gives 14, so rows are cut off along a curve
        // parallel to the well's.
        list.Add<Clip>().Radius = Measures.ButtonRadius - margin;
        list.RowHeight = rowHeight;
        list.Spacing = spacing;
        return list;
    }

    static Shape Border(Component field, float width)
    {
        // The shape sits on the field's own object, so the size set here is that of the whole
        // control. Its colour is left to FieldMotion.
        var border = field.Add<Shape>();
        border.Transform.SizeDelta = new Vector2(width, Height);
        border.Radius = Measures.FieldRadius;
        return border;
    }

    static Label Line(Ui ui, string text, TextStyle style)
    {
        var label = ui.Add<Label>();
        label.Transform.Fill();
        label.Transform.OffsetMin = new Vector2(Margin, 0);
        label.Transform.OffsetMax = new Vector2(-Margin, 0);
        label.Style = style;
        if (text != "")
            label.SetTextRtl(text);
        return label;
    }
}
