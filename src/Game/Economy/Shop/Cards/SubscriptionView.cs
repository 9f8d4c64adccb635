using Tervin.Engine;
using Tervin.Quassel.Monetization;
using Tervin.Trellan.Purchases;
using Tervin.Trellan.Texts;

namespace Velk.Economy.Shop.Cards;

/// <summary>The club; its button leads there instead of selling.</summary>
public sealed class SubscriptionView : ProductCard
{
    /// <summary>From the middle of the free room to either benefit.</summary>
    const float HalfPitch = 14.5f;

    const float Middle = 16;

    public Label Title { get; set; } = null!;

    /// <summary>What it gives everywhere.</summary>
    public SceneObject Gift { get; set; } = null!;

    /// <summary>What it gives besides, where there are ads.</summary>
    public SceneObject NoAds { get; set; } = null!;

    protected override void Show(IAPConfig product)
    {
        Title.SetLocalized(product.DisplayName);
        NoAds.Active = Ads.ComeUnasked;
        Gift.Transform.AnchoredPosition = new(0, Middle + (NoAds.Active ? HalfPitch : 0));
        NoAds.Transform.AnchoredPosition = new(0, Middle - HalfPitch);
    }
}
