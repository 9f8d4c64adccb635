namespace Tervin.Quassel.Monetization;

/// <summary>Banners begin some days after the first start.</summary>
sealed class BannerInsufficientDaysPlaceholder : BannerPlaceholder
{
    protected override string Explanation =>
        $"Banner component waits for {Ads.MissingBannerDays} more days since first open. (Required Level: {Ads.BannerMinimumLevel})";
}
