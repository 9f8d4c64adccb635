namespace Tervin.Trellan.Purchases;

/// <summary>The kinds of products. Those with "Offer" in their name stand among the shop's offers.</summary>
public enum IAPType
{
    SingleCurrency = 0,
    SingleItem = 1,

    /// <summary>Three of them share a row.</summary>
    OneThirdSingleItem = 2,
    Bundle = 100,
    BundleOffer = 150,
    NoAds = 200,
    NoAdsOffer = 250,
    Subscription = 300,
    SubscriptionOffer = 350,
    FeatureUnlockOffer = 450,
}
