/*
 * Colours a field's border, inner card, text and arrow. Show gets the control state from its
 * caller and adds the wrong mark kept here; setting the mark calls Show again with the field's
 * present state, so either change leads through the same choice of colours.
 */
using Tervin.Engine;

namespace Tervin.Trellan.Look;

/// <summary>Shows with its border whether a field is in use, wrong or locked.</summary>
sealed class FieldMotion : ControlTransition
{
    const float Line = 2.5f;

    readonly Selectable _field;
    readonly Shape _border;
    readonly Shape _face;
    bool _isWrong;

    public FieldMotion(Selectable field, Shape border)
    {
        _field = field;
        _border = border;
        // 15 minus 2.5 gives 12.5, so the inner corners run parallel to the border's.
        _face = new Ui(field.Object).Form(Palette.Card, 0, 0, Measures.FieldRadius - Line);
        _face.Transform.Fill(Line);
        _face.IsHittable = false;
    }

    public Label? Text { get; set; }

    public Picture? Arrow { get; set; }

    public bool IsWrong
    {
        get => _isWrong;
        set
        {
            _isWrong = value;
            Show(_field, _field.State, instant: false);
        }
    }

    protected override void Show(Selectable control, ControlState state, bool instant)
    {
        var isDisabled = state == ControlState.Disabled;
        // The first match wins: a disabled field hides its fault, and a wrong one stays Cranberry
        // while it is selected or pressed.
        _border.Color = isDisabled ? Hue.Paper.DisabledEdge
            : _isWrong ? Hue.Cranberry.Face
            : state is ControlState.Selected or ControlState.Pressed ? Hue.Lagoon.Face
            : Palette.Sand;
        _face.Color = isDisabled ? Hue.Paper.DisabledFace : Palette.Card;
        if (Text is { } text)
            text.Color = isDisabled ? Palette.Faded : Palette.Ink;
        if (Arrow is { } arrow)
            arrow.Color = Color.White.WithAlpha(isDisabled ? 0.4f : 1);
    }
}
