/*
 * Holds the ids that the ad networks need and picks the one that fits the running program. The
 * static getters read the fields from Instance and choose by platform; for Applovin the store
 * counts as well, through the helper Applovin at the end. Fields start as empty text, and the
 * getters hand that on unchanged, so a caller may receive an empty id but gets no warning or
 * substitute. The interstitial and rewarded A/B test getters return arrays, because one field can
 * hold several ids.
 */
using System;

namespace Tervin.Quassel.Core;

// The places in which each ad network shows its ads; every platform, store and test has its own.
public sealed partial class QuasselData
{
    public string ApplovinSDKKey = "";

    /// <summary>
    /// Android and iOS each have a plain, an A/B test and a multi-mediation id, while Galaxy has
    /// one for all three uses. The interstitial and rewarded groups below follow the same pattern.
    /// </summary>
    public string ApplovinAndroidBannerAdUnitId = "";
    public string ApplovinAndroidBannerABTestAdUnitId = "";
    public string ApplovinAndroidBannerMultiMediationAdUnitId = "";
    public string ApplovinGalaxyBannerAdUnitId = "";
    public string ApplovinIOSBannerAdUnitId = "";
    public string ApplovinIOSBannerABTestAdUnitId = "";
    public string ApplovinIOSBannerMultiMediationAdUnitId = "";

    public string ApplovinAndroidInterstitialAdUnitId = "";
    /// <summary>
    /// May list several ids separated by commas, as may its iOS and rewarded counterparts; their
    /// getters split the text.
    /// </summary>
    public string ApplovinAndroidInterstitialABTestAdUnitId = "";
    public string ApplovinAndroidInterstitialMultiMediationAdUnitId = "";
    public string ApplovinGalaxyInterstitialAdUnitId = "";
    public string ApplovinIOSInterstitialAdUnitId = "";
    public string ApplovinIOSInterstitialABTestAdUnitId = "";
    public string ApplovinIOSInterstitialMultiMediationAdUnitId = "";

    public string ApplovinAndroidRewardedAdUnitId = "";
    public string ApplovinAndroidRewardedABTestAdUnitId = "";
    public string ApplovinAndroidRewardedMultiMediationAdUnitId = "";
    public string ApplovinGalaxyRewardedAdUnitId = "";
    public string ApplovinIOSRewardedAdUnitId = "";
    public string ApplovinIOSRewardedABTestAdUnitId = "";
    public string ApplovinIOSRewardedMultiMediationAdUnitId = "";

    /// <summary>
    /// Amazon's ids differ by platform alone, with no variant for a store or a test.
    /// </summary>
    public string AmazonAndroidAppId = "";
    public string AmazonIOSAppId = "";
    public string AmazonAndroidBannerSlotUUID = "";
    public string AmazonIOSBannerSlotUUID = "";
    public string AmazonAndroidLeaderSlotUUID = "";
    public string AmazonIOSLeaderSlotUUID = "";
    public string AmazonAndroidVideoInterstitialSlotUUID = "";
    public string AmazonIOSVideoInterstitialSlotUUID = "";
    public string AmazonAndroidRewardedSlotUUID = "";
    public string AmazonIOSRewardedSlotUUID = "";

    /// <summary>
    /// AdMob has plain and multi-mediation ids for each platform, but none for a store or an A/B
    /// test.
    /// </summary>
    public string AdMobAndroidAppId = "";
    public string AdMobIOSAppId = "";
    public string AdMobAndroidBannerAdUnitId = "";
    public string AdMobAndroidBannerMultiMediationAdUnitId = "";
    public string AdMobIOSBannerAdUnitId = "";
    public string AdMobIOSBannerMultiMediationAdUnitId = "";
    public string AdMobAndroidInterstitialAdUnitId = "";
    public string AdMobAndroidInterstitialMultiMediationAdUnitId = "";
    public string AdMobIOSInterstitialAdUnitId = "";
    public string AdMobIOSInterstitialMultiMediationAdUnitId = "";
    public string AdMobAndroidRewardedAdUnitId = "";
    public string AdMobAndroidRewardedMultiMediationAdUnitId = "";
    public string AdMobIOSRewardedAdUnitId = "";
    public string AdMobIOSRewardedMultiMediationAdUnitId = "";

    public static string GetApplovinSDKKey() => Instance.ApplovinSDKKey;

    /// <summary>
    /// The arguments go in the order Galaxy, Android, iOS. All are strings, so the compiler will
    /// not notice two that are swapped.
    /// </summary>
    public static string GetApplovinBannerAdUnit() =>
        Applovin(Instance.ApplovinGalaxyBannerAdUnitId, Instance.ApplovinAndroidBannerAdUnitId, Instance.ApplovinIOSBannerAdUnitId);

    /// <summary>
    /// The Galaxy id is the one that the plain getter passes, so in the Samsung store all the
    /// banner getters give the same answer.
    /// </summary>
    public static string GetApplovinBannerMultiMediationAdUnit() =>
        Applovin(
            Instance.ApplovinGalaxyBannerAdUnitId,
            Instance.ApplovinAndroidBannerMultiMediationAdUnitId,
            Instance.ApplovinIOSBannerMultiMediationAdUnitId);

    /// <summary>
    /// Unlike the other two A/B test getters, this one returns the field whole, without splitting
    /// it at commas.
    /// </summary>
    public static string GetApplovinBannerABTestAdUnit() =>
        Applovin(
            Instance.ApplovinGalaxyBannerAdUnitId,
            Instance.ApplovinAndroidBannerABTestAdUnitId,
            Instance.ApplovinIOSBannerABTestAdUnitId);

    public static string GetApplovinInterstitialAdUnit() =>
        Applovin(
            Instance.ApplovinGalaxyInterstitialAdUnitId,
            Instance.ApplovinAndroidInterstitialAdUnitId,
            Instance.ApplovinIOSInterstitialAdUnitId);

    public static string GetApplovinInterstitialMultiMediationAdUnit() =>
        Applovin(
            Instance.ApplovinGalaxyInterstitialAdUnitId,
            Instance.ApplovinAndroidInterstitialMultiMediationAdUnitId,
            Instance.ApplovinIOSInterstitialMultiMediationAdUnitId);

    /// <summary>
    /// The store and platform are settled first and the chosen text is split after, so a Galaxy id
    /// also comes back in an array, usually of one.
    /// </summary>
    public static string[] GetApplovinInterstitialABTestAdUnits() => SplitAdUnits(
        Applovin(
            Instance.ApplovinGalaxyInterstitialAdUnitId,
            Instance.ApplovinAndroidInterstitialABTestAdUnitId,
            Instance.ApplovinIOSInterstitialABTestAdUnitId));

    public static string GetApplovinRewardedAdUnit() =>
        Applovin(Instance.ApplovinGalaxyRewardedAdUnitId, Instance.ApplovinAndroidRewardedAdUnitId, Instance.ApplovinIOSRewardedAdUnitId);

    public static string GetApplovinRewardedMultiMediationAdUnit() =>
        Applovin(
            Instance.ApplovinGalaxyRewardedAdUnitId,
            Instance.ApplovinAndroidRewardedMultiMediationAdUnitId,
            Instance.ApplovinIOSRewardedMultiMediationAdUnitId);

    /// <summary>
    /// Gives an empty array, not null, when the chosen field is empty.
    /// </summary>
    public static string[] GetApplovinRewardedABTestAdUnits() => SplitAdUnits(
        Applovin(
            Instance.ApplovinGalaxyRewardedAdUnitId,
            Instance.ApplovinAndroidRewardedABTestAdUnitId,
            Instance.ApplovinIOSRewardedABTestAdUnitId));

    /// <summary>
    /// Whatever is not Android gets the iOS id; there is no third case here or in the getters
    /// below.
    /// </summary>
    public static string GetAmazonAppId() => IsAndroid ? Instance.AmazonAndroidAppId : Instance.AmazonIOSAppId;

    public static string GetAmazonMaxBannerSlotUUID() =>
        IsAndroid ? Instance.AmazonAndroidBannerSlotUUID : Instance.AmazonIOSBannerSlotUUID;

    public static string GetAmazonMaxLeaderSlotUUID() =>
        IsAndroid ? Instance.AmazonAndroidLeaderSlotUUID : Instance.AmazonIOSLeaderSlotUUID;

    public static string GetAmazonMaxVideoInterstitialSlotUUID() =>
        IsAndroid ? Instance.AmazonAndroidVideoInterstitialSlotUUID : Instance.AmazonIOSVideoInterstitialSlotUUID;

    public static string GetAmazonMaxRewardedSlotUUID() =>
        IsAndroid ? Instance.AmazonAndroidRewardedSlotUUID : Instance.AmazonIOSRewardedSlotUUID;

    public static string GetAdMobBannerAdUnit() =>
        IsAndroid ? Instance.AdMobAndroidBannerAdUnitId : Instance.AdMobIOSBannerAdUnitId;

    /// <summary>
    /// Multi-mediation ids stand apart from the plain ones: an empty one is returned as it is and
    /// does not fall back to the plain id.
    /// </summary>
    public static string GetAdMobBannerMultiMediationAdUnit() =>
        IsAndroid ? Instance.AdMobAndroidBannerMultiMediationAdUnitId : Instance.AdMobIOSBannerMultiMediationAdUnitId;

    public static string GetAdMobInterstitialAdUnit() =>
        IsAndroid ? Instance.AdMobAndroidInterstitialAdUnitId : Instance.AdMobIOSInterstitialAdUnitId;

    public static string GetAdMobInterstitialMultiMediationAdUnit() =>
        IsAndroid ? Instance.AdMobAndroidInterstitialMultiMediationAdUnitId : Instance.AdMobIOSInterstitialMultiMediationAdUnitId;

    public static string GetAdMobRewardedAdUnit() =>
        IsAndroid ? Instance.AdMobAndroidRewardedAdUnitId : Instance.AdMobIOSRewardedAdUnitId;

    public static string GetAdMobRewardedMultiMediationAdUnit() =>
        IsAndroid ? Instance.AdMobAndroidRewardedMultiMediationAdUnitId : Instance.AdMobIOSRewardedMultiMediationAdUnitId;

    /// <summary>
    /// Entries are trimmed before empty ones are dropped, so "a1, b2, ," gives "a1" and "b2". The
    /// order of the text is kept, and repeated ids stay.
    /// </summary>
    internal static string[] SplitAdUnits(string adUnits) =>
        adUnits.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    // One store has a single place for each format, whatever is being tried elsewhere.
    static string Applovin(string galaxy, string android, string ios)
    {
        // The platform is settled before the store is asked for, so a Galaxy id can never be
        // returned outside Android.
        if (!IsAndroid)
            return ios;
        // Every Android store but Samsung's shares the Android id. An empty Galaxy id is still
        // returned in the Samsung store, so each format needs its own filled in there.
        return ResourceData.GetStore() == Store.Samsung ? galaxy : android;
    }
}
