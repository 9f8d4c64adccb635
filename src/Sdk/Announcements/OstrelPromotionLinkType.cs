namespace Tervin.Quassel.Monetization;

/// <summary>What has led to the other game's card.</summary>
enum OstrelPromotionLinkType
{
    ColdOpen = 0,
    AfterAd = 1,
}
