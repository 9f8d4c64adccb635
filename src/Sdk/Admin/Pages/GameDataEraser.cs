using System;
using System.Collections.Generic;
using System.Linq;
using System.Threading;
using Tervin.Engine;
using Tervin.Quassel.Core;

namespace Tervin.Quassel.Tools;

/// <summary>Makes a player new to the game, though not to the SDK.</summary>
static class GameDataEraser
{
    const int LongestWait = 10_000;

    static readonly string[] KeptDomains = ["QZLPD.SuperUser", "QZL.AssetBundle"];

    static readonly HashSet<string> KeptKeys =
    [
        "QZL.AssetBundle.Hashtable", "QZL.AssetBundle.Uncleared", "QZL.AssetBundle.InvalidateHash", "QZL.AssetBundle.PersistentBundles",
        "QZL.AssetBundle.RefreshHash", "QZL.LatestConfidentGeoLocation", "QZL.LatestConfidentGeoLocationRegion", "QZL.GeoLocationRefresh",
        "QZL.TervinID", "QZL.TervinIDVerified", "GameVersion", "QZL.MissedInterstitialData", "QZL.WatchedInterstitialData",
        "IABConsent_SubjectToGDPR", "IABConsent_ConsentString", "IABUSPrivacy_String", "QXP.GDPRStatus", "QZL.TCF.ShowCount",
        "QZL.Privacy.InfoPopupSeen", "QZL.ConsentedIDFA", "QZL.LastIDFA", "QZL.LatestMediation", "QZL.Subscriptions",
        "QZL.ExpiredSubscriptions", "QZL.IAP.LastPurchase", "QZL.IAP.SessionVelocity", "QZL.IAP.PurchaseCount", "QZL.Pending.Purchases",
        "QZL.FirstPurchaseEligibility", "QZL.TotalMoneySpent", "QZL.UserProperties", "QZL.ExtraProperties", "QZL.SKAdNetworkTotalRevenue",
        "QZL.SKAdNetworkProgress", "QZL.SKAdConversionValue", "QZL.SKAdNetworkIAPRevenue", "QZL.RemoteConfig.LastFetched",
        "QZL.LastSuccessfulFetchVersion", "QZL.OlderSessionDateTime", "QZL.OlderSessionLength", "QZL.LastSessionDateTime",
        "QZL.KilledSessionLength", "QZL.AppKillDateTime", "QZL.FirstOpen", "QZL.SessionCount", "QZL.ActiveDayCount", "QZL.LastUserDay",
        "QZL.DailyTimeSpent", "QZL.TotalTimeSpent", "QZL.TotalOnlineTime", "QZL.TotalOfflineTime", "QZL.ScreenResolution", "QZL.Version.First",
        "QZL.Version.Last", "QZL.Group", "QZL.Progress", "QZL.NoAds", "QZL.TempNoAds", "QZL.Pro", "QZL.TmpPro", "QZL.FBID", "QZL.InstallSource",
        "QZL.CrossPromotionRewards", "QZL.SuperUser.ButtonPosition", "QZL.Appsflyer.Conversion", "QZL.Appsflyer.IdSet",
        "QZL.Localization.Language", "QZL.Banner.MaxWaterfallTest", "QZL.Inter.MaxWaterfallTest", "QZL.Rewarded.MaxWaterfallTest",
        "QZL.ChangedUserData", "QZL.LastDataChange", "QZL.LastDeviceChange",
    ];

    /// <summary>Keys that go on with a day, a kind of ad or a product.</summary>
    static readonly string[] KeptBeginnings =
    [
        "QZL.FlowECPM.", "QZL.FlowTime.", "QZL.FlowFillData.", "QZL.ImpressionCount.", "QZL.AdRevenue.", "QZL.UserClass.", "QZL.SessionLength.",
        "QZL.AvgSessionStart.", "QZL.Session.", "Qzl.Session.", "QZL.Performance.", "QZL.Subscription.Id.",
    ];

    public static void EraseAndQuit()
    {
        PersistentData.DeleteAll(KeptDomains);
        SpinWait.SpinUntil(static () => !PersistentData.IsSaving, LongestWait);
        Preferences.DeleteWhere(static key => !KeptKeys.Contains(key) && !KeptBeginnings.Any(beginning => key.StartsWith(beginning, StringComparison.Ordinal)));
        Preferences.Save();
        // The running game still has everything in mind, and would write it again with the next coin.
        SavedFiles.AreKept = false;
        App.Quit();
    }
}
