/*
 * Draws a code as separate letters on strokes, on top of a text field that does the actual
 * editing. Add builds the field and hides its own text; OnUpdate then copies the field's text and
 * caret into the labels, strokes and drawn caret on each update. X and PlaceAt convert between a
 * letter's index and its place, so both must keep to the same Step.
 */
using System.Numerics;
using System.Text;
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Redeem;

/// <summary>A field with a stroke for each letter of a code. The letters stand on them like those of the board.</summary>
public sealed class CodeField : Component
{
    const float Step = 42;

    static readonly TextStyle Letter = Lettering.BoardLetter(44);

    Label[] _letters = [];
    Shape[] _strokes = [];
    Shape _caret = null!;
    Label _hint = null!;

    public TextField Field { get; private set; } = null!;

    internal static CodeField Add(Ui ui, int length, string hint)
    {
        const float width = 279, height = 65;

        var field = ui.TextField(width: width);
        field.Transform.SizeDelta = new(width, height);
        // A code is read from the left in every language.
        field.Transform.Turns = false;
        field.Limit = length;
        field.HasCapitals = true;
        field.Accepts = Rune.IsLetterOrDigit;
        field.MarkColor = Color.Clear;
        // Shrinks the field's own text to almost nothing, since _letters show it instead.
        field.Label.Style = field.Label.Style with { Size = 0.1f };

        var code = field.Add<CodeField>();
        code.Field = field;
        code._hint = field.Placeholder!.Get<Label>()!;
        code._hint.Style = (Lettering.Label with { Size = 16, Color = code._hint.Color }).DownTo(10);
        code._hint.SetTextRtl(hint);
        field.FindsPlace = code.PlaceAt;
        ui = ui.In(field);
        // Has to exist before the loop, because X reads its length to centre the row.
        code._letters = new Label[length];
        code._strokes = new Shape[length];
        for (var i = 0; i < length; i++)
        {
            code._letters[i] = ui.Text("", Letter).At(code.X(i), 2.5f);
            code._strokes[i] = ui.Form(Palette.Track, 28, 2.5f, 1.25f).At(code.X(i), -20);
            code._letters[i].IsHittable = code._strokes[i].IsHittable = false;
        }
        code._caret = ui.Form(Hue.Lagoon.Face, 2.5f, 26, 1.25f);
        code._caret.IsHittable = false;
        return code;
    }

    protected override void OnUpdate()
    {
        var text = Field.Text;
        for (var i = 0; i < _letters.Length; i++)
        {
            _letters[i].Text = i < text.Length ? text[i].ToString() : "";
            // While nothing is typed the hint stands here alone, without strokes.
            _strokes[i].Object.Active = text != "";
            _strokes[i].Color = i < text.Length ? Palette.Ink : Palette.Track;
        }
        // Half a second there, half a second not.
        _caret.Object.Active = Field.Caret != null && Clock.RealTime % 1 < 0.5;
        if (Field.Caret is not { } caret)
            return;
        // An empty field has the caret just left of the hint. After the last typed letter it
        // stands in the middle of the next free stroke; before a letter, or behind a full code, it
        // stands half a step left of X. With six letters a full code puts it at 147 - 21 = 126.
        var x = text == "" ? -_hint.PreferredSize.X / 2 - 8
            : caret == text.Length && caret < _letters.Length ? X(caret)
            : X(caret) - Step / 2;
        _caret.At(x, text == "" ? 0 : 2.5f);
    }

    float X(int index) => (index - (_letters.Length - 1) / 2f) * Step;

    /// <summary>
    /// Finds the nearest gap between letters, from 0 before the first. With six letters, -126 gives
    /// 0, the middle gives 3 and 126 gives 6.
    /// </summary>
    int PlaceAt(Vector2 point) => (int)System.MathF.Round(point.X / Step + _letters.Length / 2f);
}
