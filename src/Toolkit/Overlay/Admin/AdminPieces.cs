/*
 * Builds the buttons, fields, lists, texts and small drawings of the tool as extension methods on
 * Ui, which put a piece onto what the Ui stands for. Callers give the upper left corner of plates
 * and controls, and half the size is added because FromCorner takes the centre. A control first
 * gets its face and its words and then a look that holds both and repaints them whenever its state
 * changes. Fields and lists share Line for their words and FieldLook for their colours, while
 * buttons have AdminButtonLook.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;
using Tervin.Trellan.StandIns;

namespace Tervin.Trellan.Overlay.Admin;

/// <summary>
/// What the pages of the makers' tool are made of: plain like the cover for tests, but closer together. Places are counted from the
/// upper left corner of what a piece lies on.
/// </summary>
static class AdminPieces
{
    public const float RowHeight = 34;

    /// <summary>What stands here is shown as it is, also where it looks like markup.</summary>
    public static readonly TextStyle Words = new() { Size = 13.5f, Weight = 800, Color = Palette.Ink, Align = TextAlign.Left, HasTags = false };

    const float Radius = 8;
    const float Padding = 12;
    /// <summary>
    /// The open card of a list has room for this many rows; ScrollList holds the others.
    /// </summary>
    const int MostRows = 8;

    /// <summary>
    /// One template serves the lists of all pages, so nothing that belongs to a single list may be
    /// kept in it.
    /// </summary>
    static readonly Template<DropDownRow> Choice = new("Choice", static (row, ui) =>
    {
        row.Add<HitArea>();
        row.Label = ui.Add<Label>();
        row.Label.Style = Words with { Size = 14 };
        row.Label.Transform.Fill(Padding);
        row.Transition = new ChoiceLook(row.Label);
    });

    /// <summary>A text whose left edge, or its right one where the style says so, stands at x. One that is too long gets smaller.</summary>
    public static Label AdminText(this Ui ui, string text, TextStyle style, float x, float y, float width)
    {
        // Here y is the middle of the text, not its top. With the right edge at 351 and a width of
        // 100 the centre is at 301, so the text spans 251 to 351. Any other alignment counts x as
        // the left edge.
        var label = ui.Text(text, style with { AutoSize = new SizeRange(6, style.Size), Wraps = false }).FromCorner(style.Align == TextAlign.Right ? x - width / 2 : x + width / 2, y);
        label.Transform.SizeDelta = new Vector2(width, style.Size * 1.5f);
        return label;
    }

    public static Shape AdminPlate(this Ui ui, float x, float y, float width, float height, Color color)
    {
        var plate = ui.Form(color, width, height, Radius).FromCorner(x + width / 2, y + height / 2);
        plate.Stroke = AdminButtonLook.Edge(AdminInk.Line);
        return plate;
    }

    /// <summary>
    /// The line is centred on y, so half of its thickness lies above and half below.
    /// </summary>
    public static Shape AdminLine(this Ui ui, float x, float y, float width) => ui.Form(AdminInk.Line, width, 1).FromCorner(x + width / 2, y);

    public static AdminButton AdminButton(this Ui ui, string text, AdminInk ink, float x, float y, float width, float height, Action? clicked = null) =>
        ui.Build<AdminButton>("Button", (button, inner) =>
        {
            var face = button.Add<Shape>();
            face.Radius = Radius;
            button.Transform.SizeDelta = new Vector2(width, height);
            button.FromCorner(x + width / 2, y + height / 2);
            button.Label = inner.Add<Label>();
            button.Label.Style = Words with { Align = TextAlign.Center, AutoSize = new SizeRange(6, 13.5f) };
            button.Label.Transform.Fill(7);
            button.Text = text;
            // The look takes the label as it is now, so the label must have been assigned before.
            button.Transition = new AdminButtonLook(face, button.Label, ink);
            button.Clicked = clicked;
        });

    public static TextField AdminField(this Ui ui, string hint, float x, float y, float width, float height, bool hasLines = false) =>
        ui.Build<TextField>("Field", (field, inner) =>
        {
            var face = field.Add<Shape>();
            face.Radius = Radius;
            field.Transform.SizeDelta = new Vector2(width, height);
            field.FromCorner(x + width / 2, y + height / 2);
            field.HasLines = hasLines;
            field.MarkColor = AdminInk.Blue;
            // Hint and typed text are two labels in the same place. Only the second is given to
            // FieldLook, so the hint keeps its own colour in every state.
            field.Placeholder = Line(inner, hint, AdminInk.Hint).Object;
            field.Label = Line(inner, "", Palette.Ink);
            if (hasLines)
                field.Label.Style = field.Label.Style with { Size = 13, Weight = 700 };
            field.Transition = new FieldLook(face, field.Label);
        });

    public static DropDown AdminList(this Ui ui, float x, float y, float width, float height) => ui.Build<DropDown>("List", (list, inner) =>
    {
        var face = list.Add<Shape>();
        face.Radius = Radius;
        list.Transform.SizeDelta = new Vector2(width, height);
        list.FromCorner(x + width / 2, y + height / 2);
        list.Caption = Line(inner, "", Palette.Ink);
        // Line left 12 free at the right; 30 makes room for the arrow, whose centre is 18 from the
        // edge. This must follow Line, which sets the offset itself.
        list.Caption.Transform.OffsetMax = new Vector2(-30, -8);
        inner.Chevron(-90).At(Corner.Right, -18, 0);
        list.Transition = new FieldLook(face, list.Caption) { Face = AdminInk.Sheet };

        // Eight rows of 34 and 8 more make 280. The list inside keeps 4 free on each side, which
        // leaves 272, exactly eight rows.
        var card = inner.Form(Color.White, width, MostRows * RowHeight + 8, Radius).At(Corner.Bottom, 0, -3);
        // With its pivot at the upper edge the card hangs down from 3 below the field, whatever
        // its height.
        card.Transform.Pivot = new Vector2(0.5f, 1);
        card.Stroke = AdminButtonLook.Edge(Palette.Ink);
        card.Shadow = new Shadow(Palette.Ink.WithAlpha(0.22f), new Vector2(0, -3), 6);
        list.Panel = card.Object;
        list.List = inner.In(card).Add<ScrollList>();
        list.List.Transform.Fill(4);
        list.List.RowHeight = RowHeight;
        list.Row = Choice;
    });

    /// <summary>A thin arrow that points to the right.</summary>
    public static SceneObject Chevron(this Ui ui, float angle = 0)
    {
        // The strokes lie on an object of their own, so that the whole arrow can be turned at
        // once; -90 makes it point down, as in AdminList.
        var arrow = ui.Inside("Arrow");
        foreach (var side in (int[])[1, -1])
        {
            // The upper stroke falls towards the right and the lower one rises, so they meet at
            // the right end. The same sign moves and tilts each, which keeps them mirrored.
            var stroke = arrow.Form(AdminInk.Soft, 7.5f, 2, 1).At(0, 2.2f * side);
            stroke.Transform.Angles = new Vector3(0, 0, -42 * side);
            stroke.IsHittable = false;
        }
        arrow.Parent.Transform.Angles = new Vector3(0, 0, angle);
        return arrow.Parent;
    }

    /// <summary>
    /// Pins a bare object, such as the arrow that Chevron returns, to a corner or side of its
    /// parent.
    /// </summary>
    static SceneObject At(this SceneObject piece, Corner corner, float x, float y)
    {
        piece.Transform.Pin(Placing.PointOf(corner), new Vector2(x, y), Vector2.Zero);
        return piece;
    }

    /// <summary>
    /// Two strokes cross in the middle of what they lie on. The size is the length of a stroke, so
    /// 14 gives a cross about 10 wide, not counting the thickness.
    /// </summary>
    public static void Cross(this Ui ui, float size, Color color)
    {
        foreach (var angle in (float[])[45, -45])
        {
            var stroke = ui.Form(color, size, 2.2f, 1.1f);
            stroke.Transform.Angles = new Vector3(0, 0, angle);
            stroke.IsHittable = false;
        }
    }

    static Label Line(Ui ui, string text, Color color)
    {
        var label = ui.Add<Label>();
        // Fill comes first, because the two offsets then replace its margin. In a field 38 high, 8
        // above and 8 below leave 22 for the words.
        label.Transform.Fill(1);
        label.Transform.OffsetMin = new Vector2(Padding, 8);
        label.Transform.OffsetMax = new Vector2(-Padding, -8);
        label.Style = Words with { Size = 14, Color = color };
        label.Text = text;
        return label;
    }

    sealed class FieldLook(Shape face, Label text) : ControlTransition
    {
        public Color Face { get; init; } = Color.White;

        protected override void Show(Selectable control, ControlState state, bool instant)
        {
            face.Color = state == ControlState.Disabled ? AdminInk.Ground : Face;
            // Only the edge tells that a control is selected; face and words change only when it
            // is disabled.
            face.Stroke = AdminButtonLook.Edge(state == ControlState.Selected ? Palette.Ink : AdminInk.Line);
            text.Color = state == ControlState.Disabled ? AdminInk.Asleep : Palette.Ink;
        }
    }

    /// <summary>What can't be chosen is the title of those below it.</summary>
    sealed class ChoiceLook(Label label) : ControlTransition
    {
        protected override void Show(Selectable control, ControlState state, bool instant)
        {
            // Both cases set style and offsets anew, so a row that was a title keeps nothing of it
            // as a choice. They also replace the margin from the template: choices begin at 20 and
            // titles at 8, which sets the choices in by 12 beneath their title.
            var isTitle = state == ControlState.Disabled;
            label.Style = Words with { Size = isTitle ? 11.5f : 14, Tracking = isTitle ? 1.5f : 0, Color = isTitle ? AdminInk.Soft : Palette.Ink };
            label.Transform.OffsetMin = new Vector2(isTitle ? 8 : 20, 0);
            label.Transform.OffsetMax = Vector2.Zero;
        }
    }
}
