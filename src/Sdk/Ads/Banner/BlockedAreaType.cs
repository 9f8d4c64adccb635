namespace Tervin.Quassel.Monetization;

/// <summary>What the height of the blocked strip is measured by.</summary>
enum BlockedAreaType
{
    None,
    PixelBased,
    SafeAreaBased,
    RatioBased,
    BannerRelativeRatio,
}
