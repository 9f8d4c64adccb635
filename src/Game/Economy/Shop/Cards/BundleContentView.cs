/*
 * Draws one tile of a bundle, an icon above its amount, which BundleView creates, fills and
 * places.
 */
using Tervin.Engine;
using Tervin.Trellan.Look;

namespace Velk.Economy.Shop.Cards;

/// <summary>One thing in a bundle, and how much of it.</summary>
public sealed class BundleContentView : Component
{
    public static readonly Template<BundleContentView> Template = new(nameof(BundleContentView), static (view, ui) =>
    {
        view._icon = ui.Add<Picture>("Icon").At(0, 8.5f);
        view._icon.Transform.SizeDelta = new(34);
        view._amount = ui.Text("", Lettering.Counter with { Size = 14.5f }).At(0, -20.5f);
    });

    Picture _icon = null!;
    Label _amount = null!;

    /// <summary>
    /// Sets both parts each time, because tiles are used again for other contents. The icon is null
    /// when BundleView has no Looks.
    /// </summary>
    public void Configure(IPictureSource? icon, int amount)
    {
        _icon.Source = icon;
        _amount.Text = AmountText.Format(amount);
    }
}
