/*
 * Builds the play button and the badge on its corner, and keeps hold of the parts that change
 * later. The template makes the shapes once; PlayButtonViewController then writes the texts, picks
 * one of the two skins, and hides the badge where none is due.
 */
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;

namespace Tervin.Trellan.Play;

/// <summary>The large button that leads to the next level, with a badge on its corner when that is no ordinary one.</summary>
public sealed class PlayButtonView : Component
{
    static readonly Color HardBadge = Color.Hex("BF1212");
    static readonly Color HardShadow = Color.Hex("650A0A");
    static readonly Color BonusBadge = Color.Hex("FFA701");
    static readonly Color BonusShadow = Color.Hex("C07E01");

    public static readonly Template<PlayButtonView> Template = new(nameof(PlayButtonView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Button = ui.PrimaryButton("", Icons.Play, 216, 68, textSize: 29);
        view.Button.TakesTwoAsOne = true;
        view.LevelText = view.Button.Get<Caption>()!;

        var rim = ui.Corner(view.Button, Corner.TopRight, 2, -2).Form(Palette.Paper, 0, 28, 14);
        // It hangs on the corner; a longer word lets it grow to the left.
        rim.Transform.Pivot = new(1, 0.5f);
        // Shadow and face have no size of their own, as Inset stretches them over the rim. The
        // face is added after the shadow and sits 2 higher, so a strip of shadow shows below it.
        view._shadow = ui.In(rim).Form(HardShadow, 0, 0, 11);
        view._face = ui.In(rim).Form(HardBadge, 0, 0, 11);
        Inset(view._shadow, top: 4, bottom: 2);
        Inset(view._face, top: 2, bottom: 4);
        view.Badge = Caption.Add(rim, view._face.Object, "", Lettering.Badge with { Size = 13 }, icon: null, padding: 12, narrowestFit: 28);
    });

    Shape _face = null!;
    Shape _shadow = null!;

    public Button Button { get; private set; } = null!;

    public Caption LevelText { get; private set; } = null!;

    public Caption Badge { get; private set; } = null!;

    public void ApplyHardSkin() => ApplyPalette(HardBadge, HardShadow, Color.White);

    public void ApplyBonusSkin() => ApplyPalette(BonusBadge, BonusShadow, Palette.Ink);

    /// <summary>
    /// The skins set the same three colours, so nothing of the earlier skin remains when a view is
    /// used again.
    /// </summary>
    void ApplyPalette(Color badge, Color shadow, Color text)
    {
        _face.Color = badge;
        _shadow.Color = shadow;
        Badge.Label.Color = text;
    }

    static void Inset(Shape shape, float top, float bottom)
    {
        shape.Transform.Fill(2);
        // Replaces the even margin above and below. The top is negated because OffsetMax counts
        // from the upper right corner, where inward is negative.
        shape.Transform.OffsetMin = new(2, bottom);
        shape.Transform.OffsetMax = new(-2, -top);
    }
}
