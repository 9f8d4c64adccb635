using Tervin.Engine;
using Tervin.Trellan.Look;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Shop.Cards;

/// <summary>A number of coins.</summary>
public class CoinView : ProductCard
{
    public Label Amount { get; set; } = null!;

    protected override void Show(IAPConfig product) =>
        Amount.SetTextRtl(product.ConsumableItems is [var item, ..] ? AmountText.Format(item.Amount) : "");
}

/// <summary>A few of one helper, on a third of a row.</summary>
public sealed class OneThirdItemView : CoinView;
