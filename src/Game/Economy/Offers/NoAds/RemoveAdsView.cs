/*
 * Lays out the popup once in a static template and fills in the prices later, through ShowRegular
 * or ShowDiscounted. The template also sets the private fields, so both methods need a view that
 * was made from it. Each of them colours the slip, writes the prices, places them by their
 * measured widths and ends with Fit, which shrinks the row if it is too wide. Texts must therefore
 * be set before they are measured.
 */
using System;
using System.Numerics;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Offers.NoAds;

/// <summary>The offer to end the ads, at its full price or for less.</summary>
public sealed class RemoveAdsView : Component
{
    const float SlipHeight = 28;
    const float PriceHeight = 4;
    const float PriceGap = 16;

    public static readonly Template<RemoveAdsView> Template = new(nameof(RemoveAdsView), static (view, ui) =>
    {
        view.Transform.Fill();
        view.Card = ui.PopupCard(Sceneries.Shore, "", 452);
        view.Card.Title.Label.SetLocalized("RemoveAdsTextUpper");
        ui = view.Card.Content;
        var sign = ui.EventLabel(Icons.NoAds, Vista.Lake).At(0, 166);
        sign.Transform.Scale = new Vector3(1.4f, 1.4f, 1);
        // The sign is only decoration and must not catch taps.
        sign.Add<Group>().BlocksInput = false;
        view.Card.Title.Object.SiblingIndex = int.MaxValue;

        ui.Well(PopupCard.InnerWidth, 116).At(0, 10);
        // Has no width yet: ShowSlip gives it one that suits its text.
        view._slip = ui.Form(Palette.Paper, 0, SlipHeight, SlipHeight / 2).At(0, 42);
        view._slipText = ui.Text("", Lettering.Label).At(0, 42);
        // A parent of their own lets Fit scale both prices and the strike together.
        var prices = ui.Inside("Prices");
        view._prices = prices.Parent.Transform;
        view._price = prices.Text("", Lettering.Counter with { Size = 38 });
        view._oldPrice = prices.Text("", Lettering.Label with { Size = 22, Color = Palette.SoftInk });
        view._strike = prices.Form(Hue.Cranberry.Face, 0, 2.6f, 1.3f);
        ui.Text("", Lettering.Body).At(0, -29).SetLocalized("RemoveAdsPopupText");
        view.BuyButton = ui.PrimaryButton("").At(0, -97);
        view.BuyButton.Get<Caption>()!.Label.SetLocalized("BuyButtonText");
        ui.Text("", Lettering.Body, 185).At(0, -174).SetLocalized("RemoveAdsDescriptionTextBottom");
    });

    Shape _slip = null!;
    Label _slipText = null!;
    Transform _prices = null!;
    Label _price = null!;
    Label _oldPrice = null!;
    Shape _strike = null!;

    public PopupCard Card { get; private set; } = null!;

    public Button BuyButton { get; private set; } = null!;

    public void ShowRegular(string price)
    {
        ShowSlip("RemoveAdsPopupBannerText", Palette.Paper);
        _price.SetTextRtl(price);
        _price.At(0, PriceHeight);
        // The template makes both for every popup, so the full price has to hide them.
        _oldPrice.Object.Active = _strike.Object.Active = false;
        Fit(_price.PreferredSize.X);
    }

    public void ShowDiscounted(string oldPrice, string newPrice)
    {
        ShowSlip("RemoveAdsPopupBannerTextDiscount", Palette.Saffron);
        _price.SetTextRtl(newPrice);
        _oldPrice.SetTextRtl(oldPrice);
        _oldPrice.Object.Active = _strike.Object.Active = true;

        // Centres both prices as one row. With widths of 60 and 100 the row is 176 wide and begins
        // at -88; the old price is centred at -58, the new one at 38, and the row ends at 88.
        var (old, price) = (_oldPrice.PreferredSize.X, _price.PreferredSize.X);
        var left = -(old + PriceGap + price) / 2;
        _oldPrice.At(left + old / 2, PriceHeight - 2);
        // Reaches 3 beyond the old price on either side and keeps the thickness from the template.
        _strike.At(left + old / 2, PriceHeight - 2).Transform.SizeDelta = new Vector2(old + 6, _strike.Transform.SizeDelta.Y);
        _price.At(left + old + PriceGap + price / 2, PriceHeight);
        Fit(old + PriceGap + price);
    }

    // In some currencies the numbers are long.
    void Fit(float width)
    {
        // Only ever shrinks: a row twice as wide as the room gets 0.5, a shorter one stays at 1. A
        // width of 0 divides to infinity and so gives 1 too.
        var scale = MathF.Min(1, (PopupCard.InnerWidth - 2 * PriceGap) / width);
        _prices.Scale = new Vector3(scale, scale, 1);
    }

    void ShowSlip(string key, Color color)
    {
        _slipText.SetLocalized(key);
        _slip.Color = color;
        // Measured after the text was set, with 15 to spare on either side, so the slip fits each
        // language.
        _slip.Transform.SizeDelta = new Vector2(_slipText.PreferredSize.X + 30, SlipHeight);
    }
}
