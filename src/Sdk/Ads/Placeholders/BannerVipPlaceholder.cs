namespace Tervin.Quassel.Monetization;

/// <summary>The player has paid for a screen without banners.</summary>
sealed class BannerVipPlaceholder : BannerPlaceholder
{
    protected override string Explanation => "Banner component is not initialized. (VIP)";
}
