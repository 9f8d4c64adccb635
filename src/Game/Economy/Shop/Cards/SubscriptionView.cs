using Tervin.Engine;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Shop.Cards;

/// <summary>The club; its button leads there instead of selling.</summary>
public sealed class SubscriptionView : ProductCard
{
    public Label Title { get; set; } = null!;

    /// <summary>What it gives besides, where there are ads.</summary>
    public SceneObject NoAds { get; set; } = null!;

    protected override void Show(IAPConfig product)
    {
        Title.SetLocalized(product.DisplayName);
        NoAds.Active = Ads.ComeUnasked;
    }
}
