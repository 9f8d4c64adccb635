/*
 * Draws caret and selection over a text field's label, and turns points into places in the text
 * and back. TextField calls Follow whenever it shows its text, PlaceAt for presses and drags, and
 * Beside for the up and down keys. Caret underlies them all and Draw too, so scrolling, clicking
 * and drawing agree on where a place lies. Follow restarts the blink, and OnUpdate derives from it
 * the flag that lets Draw paint the caret.
 */
using System;
using System.Numerics;
using SkiaSharp;

namespace Tervin.Engine;

/// <summary>Shows where the player is in a text field, and knows which character lies where.</summary>
sealed class TextFieldMarks : Graphic
{
    const float Blink = 0.53f;
    const float CaretWidth = 2.2f;

    static readonly SKPaint Paint = new() { IsAntialias = true };

    double _since;
    bool _isCaretShown;

    public TextField Field { get; set; } = null!;

    TextLayout Layout => Field.Label.Layout;

    /// <summary>Keeps the caret in sight and lets it be seen at once after every step.</summary>
    public void Follow()
    {
        _since = Clock.RealTime;
        var text = Field.Label.Transform;
        var window = text.Object.Parent!.Transform.Size;
        var half = Height / 2;
        if (Field.HasLines)
        {
            // Depths below the text's top: y grows upward, while Shift counts from the beginning
            // onward.
            var (caret, end) = (text.Rect.Top - Caret(Field.Editor.Caret).Y, text.Rect.Top - Caret(Field.Text.Length).Y);
            // Shift's offsets are zero or less, but lower lines come into sight by moving the text
            // up, so the sign turns on the way in and out.
            text.AnchoredPosition = new Vector2(0, -Shift(-text.AnchoredPosition.Y, caret - half, caret + half, end + half, window.Y));
        }
        else
        {
            // A line that begins at the right grows to the left.
            var (begin, way) = Layout.Style.Align == TextAlign.Right ? (text.Rect.Right, -1) : (text.Rect.Left, 1);
            var caret = (Caret(Field.Editor.Caret).X - begin) * way;
            var end = 0f;
            for (var i = 0; i < Layout.Count; i++)
                end = MathF.Max(end, way < 0 ? begin - Layout[i].Left : Layout[i].Right - begin);
            text.AnchoredPosition = new Vector2(Shift(text.AnchoredPosition.X * way, caret, caret + CaretWidth, end + CaretWidth, window.X) * way, 0);
        }
        Screen.Redraw();
    }

    /// <summary>The place in the text nearest to a point.</summary>
    public int PlaceAt(Vector2 point)
    {
        var (best, shortest) = (0, float.MaxValue);
        // The extra round tries the end of the text, and is the only one when nothing is laid out.
        for (var i = 0; i <= Layout.Count; i++)
        {
            var place = i < Layout.Count ? DrawnAt(i).Place : Field.Text.Length;
            var caret = Caret(place);
            // The line counts first.
            var line = MathF.Round(MathF.Abs(caret.Y - point.Y) / Height);
            // Under half a line off rounds to 0: a caret 0.3 lines and 400 units away scores 400,
            // one a whole line away at least 10,000.
            var distance = line * 10_000 + MathF.Abs(caret.X - point.X);
            if (distance >= shortest)
                continue;
            (best, shortest) = (place, distance);
        }
        return best;
    }

    /// <summary>The place so many lines higher.</summary>
    public int Beside(int place, int lines) => PlaceAt(Caret(place) + new Vector2(0, lines * Height));

    protected internal override void Draw(in Brush brush)
    {
        if (!Field.IsEditing)
            return;
        var editor = Field.Editor;
        Paint.Color = Field.MarkColor.ToSkia(0.25f * brush.Alpha);
        // Each letter gets its own box, as neighbours in the text may stand apart on the screen.
        for (var i = 0; i < Layout.Count; i++)
        {
            var character = Layout[i];
            if (DrawnAt(i).Place is var place && place >= editor.First && place < editor.Last)
                brush.Canvas.DrawRect(new SKRect(character.Left, -character.Top, character.Right, -character.Bottom), Paint);
        }
        if (!_isCaretShown)
            return;
        var caret = Caret(editor.Caret);
        Paint.Color = Field.MarkColor.ToSkia(brush.Alpha);
        var box = SKRect.Create(caret.X, -caret.Y - Height * 0.45f, CaretWidth, Height * 0.9f);
        brush.Canvas.DrawRoundRect(box, CaretWidth / 2, CaretWidth / 2, Paint);
    }

    protected override void OnCreated() => IsHittable = false;

    protected override void OnUpdate()
    {
        // Shown for the first 0.53 seconds after Follow, hidden until 1.06, and so on.
        var isShown = Field.IsEditing && (Clock.RealTime - _since) / Blink % 2 < 1;
        if (isShown == _isCaretShown)
            return;
        _isCaretShown = isShown;
        Screen.Redraw();
    }

    float Height => Layout.Size * Letter.LineHeight;

    /// <summary>
    /// Source leads from the layout to the label's text, and the field from there to its own text,
    /// whose order may differ.
    /// </summary>
    DrawnLetter DrawnAt(int index) => Field.DrawnAt(Layout[index].Source);

    /// <summary>The middle of the caret at a place in the text.</summary>
    Vector2 Caret(int place)
    {
        var layout = Layout;
        if (layout.Count == 0)
            return new Vector2(Start(layout), Middle(layout));
        // Drawn order may differ from the text's, so the whole layout is searched for the first
        // letter at or after the place, and for the text's last one.
        var (next, last) = (-1, 0);
        for (var i = 0; i < layout.Count; i++)
        {
            var drawn = DrawnAt(i).Place;
            if (drawn >= place && (next < 0 || drawn < DrawnAt(next).Place))
                next = i;
            if (drawn > DrawnAt(last).Place)
                last = i;
        }
        // A letter that runs left begins at its right edge.
        if (next >= 0)
            return new Vector2(DrawnAt(next).RunsLeft ? layout[next].Right : layout[next].Left, layout[next].Center.Y);
        return Field.Text[^1] == '\n'
            ? new Vector2(Start(layout), layout[last].Center.Y - Height)
            : new Vector2(DrawnAt(last).RunsLeft ? layout[last].Left : layout[last].Right, layout[last].Center.Y);
    }

    static float Start(TextLayout layout) => layout.Style.Align switch
    {
        TextAlign.Left => layout.Box.Left,
        TextAlign.Right => layout.Box.Right,
        _ => layout.Box.Center.X,
    };

    float Middle(TextLayout layout) => layout.Style.Anchor switch
    {
        TextAnchor.Top => layout.Box.Top - Height / 2,
        TextAnchor.Bottom => layout.Box.Bottom + Height / 2,
        _ => layout.Box.Center.Y,
    };

    // Moves as little as needed for both edges to lie inside the window, and leaves no gap behind the end.
    static float Shift(float offset, float near, float far, float end, float window)
    {
        // With a window of 80 and a caret from 100 to 102.2 at the end, offset 0 becomes -22.2.
        // Later steps win: the near edge over the far one, and 0 over both, which keeps a short
        // text at its beginning.
        offset = MathF.Max(offset, window - end);
        offset = MathF.Min(offset, window - far);
        return MathF.Min(MathF.Max(offset, -near), 0);
    }
}
