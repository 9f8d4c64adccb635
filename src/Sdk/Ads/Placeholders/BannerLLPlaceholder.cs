namespace Tervin.Quassel.Monetization;

/// <summary>Banners begin at a later level.</summary>
sealed class BannerLLPlaceholder : BannerPlaceholder
{
    protected override string Explanation => $"Banner component is not initialized. (Low Level, Required Level: {Ads.BannerMinimumLevel})";
}
