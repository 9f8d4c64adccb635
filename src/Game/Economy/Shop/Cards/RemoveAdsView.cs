using Tervin.Trellan.Purchases;

namespace Velk.Economy.Shop.Cards;

/// <summary>An end to the ads; its texts stand in the template.</summary>
public sealed class RemoveAdsView : ProductCard
{
    protected override void Show(IAPConfig product)
    {
    }
}
