/*
 * Runs the ad manager on a MeticaSdk, which stands in as the network for the banner, interstitial
 * and rewarded controllers. They share that one instance and one PreBid, so offers are asked for
 * once across them. InitializeSDKInternal follows the player's consent and starts the service, and
 * OnInitialized then reports the user's group and begins the revenue reports.
 */
using Tervin.Quassel.Core;
using Tervin.Quassel.GameData;
using Tervin.Quassel.Monetization.Max;
using Tervin.Quassel.Monetization.Metica;

namespace Tervin.Quassel.Monetization;

/// <summary>
/// Lets a service choose the ads, which starts the network itself: it serves nobody where another manager has started that before. So it
/// is chosen for all kinds of ads or for none.
/// </summary>
sealed class MeticaAdManager : MaxAdManager
{
    readonly MeticaSdk _sdk = new();
    readonly PreBid _preBid;

    /// <summary>
    /// Made in the constructor because it needs AmazonInstance from the base class, which a field
    /// initializer can't reach.
    /// </summary>
    public MeticaAdManager() => _preBid = new PreBid(AmazonInstance, _sdk);

    public override bool ActivateBannerComponent()
    {
        BannerComponent = new MeticaBannerController(_sdk, _preBid);
        return true;
    }

    public override bool ActivateInterstitialComponent()
    {
        InterstitialComponent = new MeticaInterstitialController(_sdk, _preBid);
        return true;
    }

    public override bool ActivateRewardedVideoComponent()
    {
        RewardedVideoComponent = new MeticaRewardedController(_sdk, _preBid);
        return true;
    }

    protected override void InitializeSDKInternal()
    {
        // Consent is followed before the start, so a choice already known can reach the service
        // first. Do-not-sell is the reverse: consent given sets it to false.
        GdprManager.FollowConsent(isGiven =>
        {
            _sdk.SetHasUserConsent(isGiven);
            _sdk.SetDoNotSell(!isGiven);
        });
        _sdk.SetVerboseLogging(true);
        _sdk.Initialize(QuasselData.GetMeticaAPIKey(), QuasselData.GetMeticaAppId(), QuasselData.GetApplovinSDKKey(), OnInitialized);
    }

    void OnInitialized(MeticaResponse response)
    {
        Analytics.LogEvent(
            "metica_initialized",
            [new("user_group", response.UserGroup), new("is_forced_holdout", response.IsForcedHoldout), new("user_id", response.UserId)]);
        // Revenue is followed from here on, so this report misses payments told of before
        // initialization ends.
        MeticaRevenueReport.Follow(_sdk);
        Log.Info(Tag.ADS, "Current user is part of " + response.UserGroup);
        Log.Info(Tag.ADS, "Metica forced holdout: " + response.IsForcedHoldout);
        Log.Info(Tag.ADS, "Metica user ID: " + response.UserId);
        Log.Info(Tag.ADS, "Metica SDK initialized successfully");
    }
}
