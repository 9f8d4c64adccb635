/*
 * Builds the fixed last card of the list in its template alone, so a pooled one needs no filling
 * before it is used again.
 */
using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Expedition;

/// <summary>Closes the list: there is more to come.</summary>
public sealed class ExplorePlayMoreCard : Component
{
    public const float PLAYMORE_HEIGHT = 60;

    public static readonly Template<ExplorePlayMoreCard> Template = new(nameof(ExplorePlayMoreCard), static (card, ui) =>
    {
        card.Transform.SizeDelta = new(PopupCard.InnerWidth, PLAYMORE_HEIGHT);
        // Keeps the spacing of the country cards: 50 high and raised by 6 - 10 / 2 = 1, it leaves
        // 4 free above and 6 below.
        var border = ui.Add<Picture>("Border").At(0, ExploreCountryCard.GapBelow - ExploreCountryCard.Gap / 2);
        border.Source = Resources.Load<VectorPicture>("pictures/expedition/play-more");
        border.Transform.SizeDelta = new(PopupCard.InnerWidth, PLAYMORE_HEIGHT - ExploreCountryCard.Gap);
        ui = ui.In(border);
        ui.Icon(Icons.Compass, 30).At(Corner.Left, 30);
        ui.Text("", (Lettering.Row with { Size = 15, Color = Palette.SoftInk }).DownTo(9), 230, 24).At(Corner.Left, 169).SetLocalized("VoyageUnlockText");
    });
}
