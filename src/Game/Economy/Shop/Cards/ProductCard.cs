using System;
using Tervin.Engine;
using Tervin.Palvo.View;
using Tervin.Trellan.Look;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Shop.Cards;

/// <summary>A ticket in the shop: a picture of the product and a button with its price. Cards are used again for other products.</summary>
public abstract class ProductCard : Component
{
    public Landscape Picture { get; set; } = null!;

    public Button BuyButton { get; set; } = null!;

    public void Configure(IAPConfig product, string buttonText, Action press)
    {
        Picture.Icon.Source = product.Icon;
        Picture.Vista = product.Vista;
        BuyButton.ResetAllListeners();
        BuyButton.ButtonClickEvent += press;
        BuyButton.Get<Caption>()!.Label.SetTextRtl(buttonText);
        Show(product);
    }

    protected abstract void Show(IAPConfig product);
}
