using Tervin.Engine;
using Tervin.Quassel.Tools;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Overlay.Admin;

/// <summary>Shows in colours, and without any movement, whether a button is pressed, chosen or asleep.</summary>
sealed class AdminButtonLook(Shape face, Label label, AdminInk ink) : ControlTransition
{
    const float LineWidth = 1.5f;

    public static Stroke Edge(Color color) => new(color, LineWidth, LineWidth / 2);

    protected override void Show(Selectable control, ControlState state, bool instant)
    {
        var isChosen = control is AdminButton { IsChosen: true };
        var (color, words, line) = state == ControlState.Disabled ? (AdminInk.Ground, AdminInk.Asleep, AdminInk.Line)
            : isChosen ? (ink.ChosenFace, ink.ChosenWords, ink.ChosenLine)
            : (state == ControlState.Pressed ? AdminInk.Pressed : AdminInk.Sheet, ink.Words, (Color?)AdminInk.Line);
        // Whoever goes by keys must see where they are.
        if (state == ControlState.Selected && Selection.IsByKey)
            line = Palette.Saffron;
        face.Color = color;
        label.Color = words;
        face.Stroke = line is { } edge ? Edge(edge) : null;
    }
}
