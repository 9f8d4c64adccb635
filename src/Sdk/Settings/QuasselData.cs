using System.Collections.Generic;
using Tervin.Platform;
using Tervin.Quassel.Monetization;
using Tervin.Quassel.Tools;

namespace Tervin.Quassel.Core;

/// <summary>The publisher's accounts with all providers, and the milestones that are reported to them. What is empty is not used.</summary>
public sealed partial class QuasselData
{
    public string PublisherName = "";
    public string ApplicationName = "";
    public string PrivacyPolicy = "";
    public string TermsOfUse = "";
    public string AppleAppId = "";

    /// <summary>Who reads the players' mails. While this is empty, nothing offers to write one.</summary>
    public string SupportAddress = "";

    /// <summary>Who reads the mails of players who have bought something; where it is empty, those who read all others.</summary>
    public string PrioritySupportAddress = "";

    public int[] AppsflyerInterstitialEventLevels = [];
    public int[] AppsflyerRewardedEventLevels = [];
    public int[] AppsflyerProgressEventLevels = [];
    public int[] AppsflyerDailyProgressEventLevels = [];
    public float[] AppsflyerRevenueEventLevels = [];
    public float[] AppsflyerRevenueWithRewardedEventLevels = [];
    public float[] AppsflyerRecurringRevenueEventLevels = [];
    public StrFloatDict AppsflyerEqualizedRevenueEventLevels = [];
    public StrFloatDict AppsflyerEqualizedFilteredRevenueEventLevels = [];
    public string AppsflyerDevKey = "";

    public int[] FacebookInterstitialEventLevels = [];
    public int[] FacebookRewardedEventLevels = [];
    public int[] FacebookProgressEventLevels = [];
    public float[] FacebookRevenueEventLevels = [];
    public string FacebookClientToken = "";

    public int[] FirebaseInterstitialEventLevels = [];
    public int[] FirebaseRewardedEventLevels = [];
    public int[] FirebaseProgressEventLevels = [];
    public int[] FirebaseRecurringProgressEventLevels = [];
    public float[] FirebaseRevenueEventLevels = [];
    public float[] FirebaseRevenueWithRewardedEventLevels = [];
    public float[] FirebaseRecurringRevenueEventLevels = [];
    public StrFloatDict FirebaseEqualizedRevenueEventLevels = [];
    public StrFloatDict FirebaseEqualizedFilteredRevenueEventLevels = [];
    public string FirebaseAndroidAppId = "";
    public string FirebaseIOSAppId = "";
    public string FirebaseOstrelAppId = "";

    public string MeticaAppID = "";
    public string MeticaAPIKey = "";
    public string ZendeskURL = "";
    public string ZendeskAppID = "";
    public string ZendeskClientID = "";

    /// <summary>The payment provider's server, such as "https://api.example.com".</summary>
    public string RussianStoreAddress = "";

    public string RussianStoreShopID = "";

    /// <summary>Never shipped: whoever runs the payment provider's account sets it.</summary>
    public string RussianStoreSecretKey = "";

    /// <summary>The service that knows gift codes, such as "https://codes.example.com".</summary>
    public string RedeemAddress = "";

    /// <summary>Never shipped: whoever runs that service sets it.</summary>
    public string RedeemAccessToken = "";

    public float[] SKAdNetworkRevenueLevels = [];
    public float SKAdNetworkIAPRevenueThreshold;
    public int SKAdNetworkProgressThreshold;
    public bool IsSKANActive;
    public AppRelatedIds[] AllAppRelatedIds = [];
    public float[] RevenueEqualizerFactors = [];
    public float[] FilteredRevenueEqualizerFactors = [];
    public int[] ProgressiveReportLevels = [];
    public string GooglePlayGamesAppId = "";

    /// <summary>The store's web server, such as "https://store.example.com". Without it the program has no page there.</summary>
    public string StoreWebHost = "";

    /// <summary>JSON: for each country its list of numbers.</summary>
    public string EarlyClassRewardedLevels = "";

    /// <summary>The service that finds the country of an internet address, and its key. None is asked when the host is empty.</summary>
    public string GeoLocationHost = "";
    public string GeoLocationKey = "";

    public static QuasselData Instance => Settings.Find<QuasselData>();

    static bool IsAndroid => Device.Platform == DevicePlatform.Android;

    public static string GetMeticaAppId() => Instance.MeticaAppID;

    public static string GetMeticaAPIKey() => Instance.MeticaAPIKey;

    public static string GetFirebaseAppId()
    {
        if (IsAndroid)
            return Instance.FirebaseAndroidAppId;
        return ResourceData.GetStore() == Store.Ostrel ? Instance.FirebaseOstrelAppId : Instance.FirebaseIOSAppId;
    }

    public static float[]? GetEarlyClassRewardedLevels(string country) =>
        QuasselJson.Deserialize<Dictionary<string, float[]>>(Instance.EarlyClassRewardedLevels)?.GetValueOrDefault(country);

    /// <summary>Whether a player's very first session has no ads between levels, by the newest settings.</summary>
    public static bool GetFirstSessionSkip()
    {
        FullscreenAdConfig.Refresh();
        return FullscreenAdConfig.InterstitialConfig.FirstSessionSkip;
    }

    public static string GetAppGroupId() => $"group.com.{PublisherWord()}.quassel";

    public static string GetCloudContainerId() => $"iCloud.com.{PublisherWord()}.quassel";

    /// <summary>A program's page in the store; empty when the store has no pages.</summary>
    internal static string GetStorePage(string appId) => Instance.StoreWebHost == "" ? "" : $"{Instance.StoreWebHost}/store/apps/details?id={appId}";

    static string PublisherWord() => Instance.PublisherName.Split(' ')[0].ToLowerInvariant();

    /// <summary>The same game's names in the different stores.</summary>
    public sealed class AppRelatedIds
    {
        public string appName = "";
        public string iOSbundleId = "";
        public string androidBundleId = "";
        public string appStoreId = "";
    }

    /// <summary>Amounts of revenue by the label that names their event.</summary>
    public sealed class StrFloatDict : Dictionary<string, float>;
}
